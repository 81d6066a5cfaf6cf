namespace Platform;

/// <summary>Picture files as textures, and sprites from atlases ("Atlas/name") or from whole pictures.</summary>
internal static class Pictures
{
    private const string Atlases = "Assets/GameData/SpriteAtlas/";

    public static string? Find(string path) =>
        ContentFiles.Find(path)
        ?? (path.EndsWith(".tga", StringComparison.Ordinal) ? ContentFiles.Find($"{path[..^4]}.png") : null)
        ?? ContentFiles.Find($"{path}.png");

    public static Texture2D Read(string path, string file)
    {
        var texture = Texture2D.Decode(File.ReadAllBytes(file)) ?? throw new InvalidDataException("it is no picture");
        texture.Name = Path.GetFileNameWithoutExtension(path);
        return texture;
    }

    public static string? FindSprite(string path) =>
        IsWhole(path) ? Find(path) : AtlasFolder.Find(AtlasOf(path)) is { } folder ? $"{folder}{path[path.IndexOf('/')..]}" : null;

    public static object? ReadSprite(string path, string found) =>
        IsWhole(path) ? Whole(Assets.Load<Texture2D>(path)!) : Assets.Load<SpriteAtlas>(AtlasOf(path))?.Get(path[(path.IndexOf('/') + 1)..]);

    public static Sprite Whole(Texture texture) => new(texture.Name, texture, new RectF(0, 0, texture.Width, texture.Height));

    private static bool IsWhole(string path) => path.StartsWith("Assets/", StringComparison.Ordinal) || !path.Contains('/');

    private static string AtlasOf(string path) => $"{Atlases}{path[..path.IndexOf('/')]}.spriteatlas";
}
