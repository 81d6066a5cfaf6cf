namespace Platform;

/// <summary>Small pictures by name.</summary>
public sealed class SpriteAtlas
{
    private readonly Dictionary<string, Func<Sprite?>> byName;

    private SpriteAtlas(string name, Dictionary<string, Func<Sprite?>> byName) => (Name, this.byName) = (name, byName);

    public string Name { get; }

    public Sprite? Get(string sprite) => byName.GetValueOrDefault(sprite)?.Invoke();

    /// <summary>Packs pictures (with the widths of their unstretched borders) onto as few textures as they need.</summary>
    public static SpriteAtlas Pack(string name, IEnumerable<(string Name, Texture2D Picture, Vector4 Border)> pictures) =>
        new(name, SpritePacker.Pack(name, pictures).ToDictionary(static s => s.Name, static s => (Func<Sprite?>)(() => s), StringComparer.Ordinal));

    /// <summary>Reads each picture when somebody asks for it, and keeps it only as long as somebody holds it.</summary>
    internal static SpriteAtlas OfFiles(string name, IEnumerable<string> paths) =>
        new(name, paths.ToDictionary(static p => Path.GetFileNameWithoutExtension(p)!, Loader, StringComparer.Ordinal));

    private static Func<Sprite?> Loader(string path) => () => Assets.Load<Sprite>(path);
}
