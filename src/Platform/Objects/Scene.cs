namespace Platform;

/// <summary>A set of objects that come and go together, with their light.</summary>
public sealed class Scene(string path)
{
    internal List<SceneObject> RootList { get; } = [];

    public string Path { get; } = path;
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>False before it is loaded and after it was unloaded.</summary>
    public bool IsValid { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => RootList;

    public bool Fog { get; set; }
    public Color Ambient { get; set; } = new(.5f, .5f, .5f);
    public Color FogColor { get; set; } = new(.5f, .5f, .5f);
}
