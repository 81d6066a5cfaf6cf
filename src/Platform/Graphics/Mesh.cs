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
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Changed()
    {
        Version++;
        boneBounds = null;
        if (Vertices.Length == 0) return;
        var box = new Bounds(Vertices[0], Vertices[0]);
        foreach (var v in Vertices) Widen(ref box, v);
        Bounds = box;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private List<(int, Bounds)> MeasureBones()
    {
        var boxes = new Bounds[BindPoses!.Length];
        Array.Fill(boxes, new Bounds(new(float.MaxValue), new(float.MinValue)));
        for (var i = 0; i < Vertices.Length; i++)
        {
            var w = Weights![i];
            if (w.Weight0 > 0) Widen(ref boxes[w.Bone0], Vector3.Transform(Vertices[i], BindPoses[w.Bone0]));
            if (w.Weight1 > 0) Widen(ref boxes[w.Bone1], Vector3.Transform(Vertices[i], BindPoses[w.Bone1]));
            if (w.Weight2 > 0) Widen(ref boxes[w.Bone2], Vector3.Transform(Vertices[i], BindPoses[w.Bone2]));
            if (w.Weight3 > 0) Widen(ref boxes[w.Bone3], Vector3.Transform(Vertices[i], BindPoses[w.Bone3]));
        }
        List<(int, Bounds)> moving = [];
        for (var bone = 0; bone < boxes.Length; bone++)
            if (boxes[bone].Min.X <= boxes[bone].Max.X) moving.Add((bone, boxes[bone]));
        return moving;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Widen(ref Bounds box, Vector3 to) => box = new(Vector3.MinNative(box.Min, to), Vector3.MaxNative(box.Max, to));
}
