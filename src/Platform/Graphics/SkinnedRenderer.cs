namespace Platform;

/// <summary>A mesh that follows bones and changes its form by blend shapes.</summary>
public sealed partial class SkinnedRenderer : Renderer
{
    private Matrix4x4[] pose = [];

    public Mesh? mesh { get; set; }

    /// <summary>In the order of the mesh's bind poses.</summary>
    public SceneObject[] bones { get; set; } = [];

    public SceneObject? rootBone { get; set; }

    public override Matrix4x4 World => HasBones ? Matrix4x4.Identity : Transform.World;

    public override Bounds Bounds
    {
        get
        {
            if (!HasBones || Formed() is not { Vertices.Length: > 0 } form) return base.Bounds;
            Bounds? whole = null;
            foreach (var (bone, skin) in form.BoneBounds)
            {
                var box = skin.Transformed(bones[bone].Transform.World);
                whole = whole?.With(box) ?? box;
            }
            return whole!.Value;
        }
    }

    protected internal override Mesh? Shape => Formed();

    protected internal override Matrix4x4[]? Pose
    {
        get
        {
            if (!HasBones) return null;
            var rest = mesh!.BindPoses!;
            if (pose.Length != rest.Length) pose = new Matrix4x4[rest.Length];
            for (var i = 0; i < pose.Length; i++) pose[i] = rest[i] * bones[i].Transform.World;
            return pose;
        }
    }

    private bool HasBones => mesh is { BindPoses: { } rest, Weights: not null } && rest.Length <= bones.Length;

    /// <summary>Writes the present pose into a plain mesh in this object's space.</summary>
    public void Bake(Mesh into)
    {
        if (Formed() is not { } from) return;
        var count = from.Vertices.Length;
        if (into.Vertices.Length != count) (into.Vertices, into.Normals) = (new Vector3[count], new Vector3[count]);
        (into.Uv, into.Colors, into.Subs) = (from.Uv, from.Colors, from.Subs);
        if (Pose is { } moves && Matrix4x4.Invert(Transform.World, out var back)) Bake(from, into, moves, back);
        else
        {
            from.Vertices.CopyTo(into.Vertices, 0);
            from.Normals.CopyTo(into.Normals, 0);
        }
        into.Changed();
    }

    private static void Bake(Mesh from, Mesh into, Matrix4x4[] moves, in Matrix4x4 back)
    {
        var local = new Matrix4x4[moves.Length];
        for (var i = 0; i < local.Length; i++) local[i] = moves[i] * back;
        for (var i = 0; i < from.Vertices.Length; i++)
        {
            var w = from.Weights![i];
            var m = local[w.Bone0] * w.Weight0;
            if (w.Weight1 > 0) m += local[w.Bone1] * w.Weight1;
            if (w.Weight2 > 0) m += local[w.Bone2] * w.Weight2;
            if (w.Weight3 > 0) m += local[w.Bone3] * w.Weight3;
            into.Vertices[i] = Vector3.Transform(from.Vertices[i], m);
            if (i < from.Normals.Length) into.Normals[i] = Vector3.Normalize(Vector3.TransformNormal(from.Normals[i], m));
        }
    }
}
