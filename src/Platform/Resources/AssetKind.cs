namespace Platform;

/// <summary>How assets of one type are found and read.</summary>
/// <param name="Find">The file, or the folder of an atlas, that holds the asset of a path; null when there is none.</param>
/// <param name="Read">Makes the asset from its path and what was found.</param>
/// <param name="Kept">Every call gives the same asset; texts and bytes are read anew.</param>
internal sealed record AssetKind(Func<string, string?> Find, Func<string, string, object?> Read, bool Kept = true)
{
    private static readonly Dictionary<Type, AssetKind> ByType = new()
    {
        [typeof(SceneObject)] = new(static path => ContentFiles.Find($"{Template.PlainPath(path)}.xml"), Template.Load),
        [typeof(string)] = new(ContentFiles.Find, static (_, file) => File.ReadAllText(file), Kept: false),
        [typeof(byte[])] = new(ContentFiles.Find, static (_, file) => File.ReadAllBytes(file), Kept: false),
        [typeof(Texture2D)] = new(Pictures.Find, Pictures.Read),
        [typeof(SpriteAtlas)] = new(AtlasFolder.Find, AtlasFolder.Read),
        [typeof(Sprite)] = new(Pictures.FindSprite, Pictures.ReadSprite),
        [typeof(Material)] = new(static path => WithEnding(path, ".mat"), MaterialFile.Read),
        [typeof(Mesh)] = new(static path => WithEnding(path, ".mesh"), static (_, file) => MeshFile.Read(File.ReadAllBytes(file))),
        [typeof(AnimationClip)] = new(static path => WithEnding(path, ".clip") ?? WithEnding(path, ".anim"), ReadClip),
        [typeof(AudioClip)] = new(static path => WithEnding(path, ".wav"), ReadSound),
    };

    private static readonly Dictionary<string, Type> ByEnding = new(StringComparer.Ordinal)
    {
        [".png"] = typeof(Texture2D),
        [".jpg"] = typeof(Texture2D),
        [".tga"] = typeof(Texture2D),
        [".spriteatlas"] = typeof(SpriteAtlas),
        [".mat"] = typeof(Material),
        [".mesh"] = typeof(Mesh),
        [".clip"] = typeof(AnimationClip),
        [".anim"] = typeof(AnimationClip),
        [".wav"] = typeof(AudioClip),
    };

    public static AssetKind? Of(Type type) => ByType.GetValueOrDefault(type == typeof(Texture) ? typeof(Texture2D) : type);

    /// <summary>What a path most likely holds: a template unless its ending says otherwise.</summary>
    public static Type TypeOf(string path) => ByEnding.GetValueOrDefault(Path.GetExtension(path), typeof(SceneObject));

    private static AnimationClip ReadClip(string path, string file)
    {
        var clip = file.EndsWith(".anim", StringComparison.Ordinal) ? PropertyClipFile.Read(File.ReadAllText(file)) : ClipFile.Read(File.ReadAllBytes(file));
        clip.Name = Path.GetFileNameWithoutExtension(path);
        return clip;
    }

    private static AudioClip ReadSound(string path, string file)
    {
        var clip = AudioClip.Open(file);
        clip.Name = Path.GetFileNameWithoutExtension(path);
        return clip;
    }

    private static string? WithEnding(string path, string ending) => ContentFiles.Find(path) ?? ContentFiles.Find(path + ending);
}
