using System.Runtime.CompilerServices;

namespace Platform;

/// <summary>Triangles with clockwise fronts. Lists of one vertex each have the length of <see cref="Vertices"/> or are empty.</summary>
public sealed class Mesh : Twinned
{
    private List<(int, Bounds)>? boneBounds;

    public string Name { get; set; } = "";
    public Vector3[] Vertices { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    public Vector2[] Uv { get; set; } = [];
    public Color32[]? Colors { get; set; }

    /// <summary>Indices of each part that has a material of its own.</summary>
    public ushort[][] Subs { get; set; } = [];

    public BoneWeight[]? Weights { get; set; }
    public Matrix4x4[]? BindPoses { get; set; }
    public BlendShape[] Shapes { get; set; } = [];

    public int Version { get; private set; }

    public Bounds Bounds { get; private set; }

    /// <summary>For each bone that moves anything, the box round that in the bone's own space. Together they hold every pose.</summary>
    internal List<(int Bone, Bounds Box)> BoneBounds => boneBounds ??= MeasureBones();

    /// <summary>Call after changing any of the lists.</summary>
    public void Changed()
    {
        Version++;
        boneBounds = null;
        if (Vertices.Length == 0) return;
        var box = new Bounds(Vertices[0], Vertices[0]);
        foreach (var v in Vertices) box = box.With(v);
        Bounds = box;
    }

    public void RecalcNormals()
    {
        var sums = new Vector3[Vertices.Length];
        foreach (var sub in Subs)
        {
            for (var i = 0; i + 2 < sub.Length; i += 3)
            {
                var n = Vector3.Cross(Vertices[sub[i + 1]] - Vertices[sub[i]], Vertices[sub[i + 2]] - Vertices[sub[i]]);
                for (var k = 0; k < 3; k++) sums[sub[i + k]] += n;
            }
        }
        Normals = Array.ConvertAll(sums, static n => n == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(n));
        Version++;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private List<(int, Bounds)> MeasureBones()
    {
        var boxes = new Bounds?[BindPoses!.Length];
        for (var i = 0; i < Vertices.Length; i++)
        {
            var w = Weights![i];
            Measure(w.Bone0, w.Weight0);
            Measure(w.Bone1, w.Weight1);
            Measure(w.Bone2, w.Weight2);
            Measure(w.Bone3, w.Weight3);

            void Measure(int bone, float weight)
            {
                if (weight <= 0) return;
                var at = Vector3.Transform(Vertices[i], BindPoses[bone]);
                boxes[bone] = boxes[bone]?.With(at) ?? new Bounds(at, at);
            }
        }
        return [.. boxes.Index().Where(static b => b.Item != null).Select(static b => (b.Index, b.Item!.Value))];
    }
}
