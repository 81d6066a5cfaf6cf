namespace Platform;

/// <summary>How assets of one type are found and read.</summary>
/// <param name="Files">The files that may hold the asset of a path; the first that exists does.</param>
/// <param name="Read">Makes the asset from its path and its file.</param>
internal sealed record AssetKind(Func<string, IEnumerable<string>> Files, Func<string, string, object?> Read)
{
    private static readonly Dictionary<Type, AssetKind> ByType = new()
    {
        [typeof(SceneObject)] = new(static path => [$"{Template.PlainPath(path)}.xml"], Template.Load),
        [typeof(string)] = new(static path => [path], static (_, file) => File.ReadAllText(file)),
        [typeof(byte[])] = new(static path => [path], static (_, file) => File.ReadAllBytes(file)),
        [typeof(Texture2D)] = new(Pictures, static (path, file) => ReadTexture(path, file)),
    };

    public static AssetKind? Of(Type type) => ByType.GetValueOrDefault(type == typeof(Texture) ? typeof(Texture2D) : type);

    public string? Find(string path) => Files(path).Select(ContentFiles.Find).FirstOrDefault(static f => f != null);

    private static IEnumerable<string> Pictures(string path) =>
        [path, path.EndsWith(".tga", StringComparison.Ordinal) ? $"{path[..^4]}.png" : $"{path}.png"];

    private static Texture2D? ReadTexture(string path, string file)
    {
        var texture = Texture2D.Decode(File.ReadAllBytes(file)) ?? throw new InvalidDataException("This is no picture.");
        texture.Name = Path.GetFileNameWithoutExtension(path);
        return texture;
    }
}
