namespace Platform;

/// <summary>Triangles with clockwise fronts. Lists of one vertex each have the length of <see cref="Vertices"/> or are empty.</summary>
public sealed class Mesh : Twinned
{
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

    /// <summary>Call after changing any of the lists.</summary>
    public void Changed()
    {
        Version++;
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
}
