namespace HV;

/// <summary>The two forms of somebody's hair: fine strands with their own picture from near, a light mesh for play.</summary>
internal sealed class HairLooks
{
    /// <summary>Made smaller than it is worn, and too large for a cell of the atlas.</summary>
    public const string Enlarged = "hair_long_permed_08";

    private readonly MeshRenderer renderer;
    private readonly Mesh? near, far;
    private readonly Material own, shared;

    public HairLooks(MeshRenderer renderer, HairDye dye, Texture? texture, bool useAtlas)
    {
        this.renderer = renderer;
        near = renderer.mesh;
        far = Assets.Load<Mesh>($"Assets/Models/player2021/hair/{renderer.Owner.Name}_far.mesh") ?? near;
        own = shared = renderer.shared[0].Copy();
        dye.Apply(own);
        if (texture == null) return;
        own.Set("_MainTex", texture);
        if (!useAtlas || renderer.Owner.Name == Enlarged) return;
        var cell = HairTextureAtlas.Instance.AllocTexture(dye.Main, dye.Dark, dye.Shine, dye.Cutoff, texture);
        shared = HairTextureAtlas.Instance.HairMaterial;
        far = far == null ? null : InCell(far, cell);
    }

    public void Show(bool isNear)
    {
        renderer.mesh = isNear ? near : far;
        renderer.shared = [isNear ? own : shared];
    }

    private static Mesh InCell(Mesh hair, HairTextureAtlas.HairAtlas cell)
    {
        var mesh = new Mesh
        {
            Name = hair.Name,
            Vertices = hair.Vertices,
            Normals = hair.Normals,
            Colors = hair.Colors,
            Subs = hair.Subs,
            Weights = hair.Weights,
            BindPoses = hair.BindPoses,
            Uv = Array.ConvertAll(hair.Uv, uv => uv * cell.scale + cell.offset),
        };
        mesh.Changed();
        return mesh;
    }
}
