namespace Platform;

/// <summary>Small pictures on one texture, by name.</summary>
public sealed class SpriteAtlas(string name, IEnumerable<Sprite> sprites)
{
    private readonly Dictionary<string, Sprite> byName = sprites.ToDictionary(static s => s.Name, StringComparer.Ordinal);

    public string Name { get; } = name;
    public IReadOnlyCollection<Sprite> Sprites => byName.Values;

    public Sprite? Get(string sprite) => byName.GetValueOrDefault(sprite);

    /// <summary>Packs pictures (with the widths of their unstretched borders) onto as few textures as they need.</summary>
    public static SpriteAtlas Pack(string name, IEnumerable<(string Name, Texture2D Picture, Vector4 Border)> pictures) =>
        new(name, SpritePacker.Pack(name, pictures));
}
