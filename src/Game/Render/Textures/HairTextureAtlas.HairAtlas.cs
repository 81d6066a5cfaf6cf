namespace HV;

public partial class HairTextureAtlas
{
    /// <summary>A cell: a mesh's texture coordinate lies at itself times scale plus offset.</summary>
    public readonly record struct HairAtlas(Texture texture, Vector2 scale, Vector2 offset);
}
