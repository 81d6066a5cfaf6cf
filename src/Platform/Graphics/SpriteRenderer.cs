namespace Platform;

/// <summary>A picture that stands in the scene, 100 pixels a metre.</summary>
public sealed class SpriteRenderer : Renderer
{
    private const float PixelsPerMetre = 100;

    private Mesh? quad;

    public Sprite? sprite
    {
        get;
        set => (field, quad) = (value, null);
    }

    public Color color
    {
        get;
        set
        {
            field = value;
            Block.Set("_Color", value);
        }
    } = Color.White;

    protected internal override Mesh? Shape => sprite == null ? null : quad ??= Quad(sprite);

    protected internal override void Awake()
    {
        if (shared.Length == 0) shared = [new Material("Sprites/Default")];
    }

    private Mesh Quad(Sprite s)
    {
        Block.Set("_MainTex", s.Texture);
        var half = s.Rect.Size / PixelsPerMetre / 2;
        var (min, max) = (s.Rect.Min / s.Texture.Size, s.Rect.Max / s.Texture.Size);
        var mesh = new Mesh
        {
            Vertices = [new(-half.X, -half.Y, 0), new(-half.X, half.Y, 0), new(half.X, half.Y, 0), new(half.X, -half.Y, 0)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Uv = [min, new(min.X, max.Y), max, new(max.X, min.Y)],
            Subs = [[0, 1, 2, 0, 2, 3]],
        };
        mesh.Changed();
        return mesh;
    }
}
