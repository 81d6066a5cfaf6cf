using System.Numerics;

namespace Bench.Pictures;

/// <summary>Collects quads and tubes into a mesh.</summary>
internal sealed class Shapes
{
    private readonly List<Vector3> places = [], normals = [];
    private readonly List<Vector2> uv = [];
    private readonly List<Color32> colors = [];
    private readonly List<BoneWeight> weights = [];
    private readonly List<ushort> corners = [];

    /// <summary>Corners clockwise as seen from the front.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector2 uvA, Vector2 uvC, Color32 low, Color32 high)
    {
        var first = places.Count;
        places.AddRange([a, b, c, d]);
        uv.AddRange([uvA, new(uvA.X, uvC.Y), uvC, new(uvC.X, uvA.Y)]);
        colors.AddRange([low, high, high, low]);
        var n = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        normals.AddRange([n, n, n, n]);
        weights.AddRange([default, default, default, default]);
        foreach (var i in new[] { 0, 1, 2, 0, 2, 3 }) corners.Add((ushort)(first + i));
    }

    /// <summary>A point that the lamp shader opens to a square of this size.</summary>
    public void Lamp(Vector3 at, float size, Color32 color)
    {
        var first = places.Count;
        foreach (var (x, y) in new[] { (-1, -1), (-1, 1), (1, 1), (1, -1) })
        {
            places.Add(at);
            normals.Add(new Vector3(x * size, y * size, 0));
            uv.Add(new Vector2((x + 1) / 2f, (y + 1) / 2f));
            colors.Add(color);
            weights.Add(default);
        }
        foreach (var i in new[] { 0, 1, 2, 0, 2, 3 }) corners.Add((ushort)(first + i));
    }

    /// <summary>A limb that follows its bone, and at its beginning the bone before.</summary>
    public void Tube(Vector3 from, Vector3 to, float radiusFrom, float radiusTo, int bone, int before, int around, int rings, Color32 color, float flat = 1)
    {
        var axis = Vector3.Normalize(to - from);
        var side = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Z) < .9f ? Vector3.UnitZ : Vector3.UnitX));
        var top = Vector3.Cross(axis, side);
        var first = places.Count;
        for (var ring = 0; ring <= rings; ring++)
        {
            var h = ring / (float)rings;
            var own = Math.Clamp(.5f + h * 3, 0, 1);
            for (var k = 0; k <= around; k++)
            {
                var angle = k * MathF.Tau / around;
                var away = side * MathF.Cos(angle) + top * MathF.Sin(angle) * flat;
                var cap = ring == 0 || ring == rings ? .55f : 1;
                places.Add(Vector3.Lerp(from, to, h) + away * float.Lerp(radiusFrom, radiusTo, h) * cap);
                normals.Add(Vector3.Normalize(away + axis * (ring == 0 ? -.8f : ring == rings ? .8f : 0)));
                uv.Add(new Vector2(k / (float)around, h));
                colors.Add(color);
                weights.Add(new BoneWeight((byte)bone, (byte)before, 0, 0, own, 1 - own, 0, 0));
            }
        }
        for (var ring = 0; ring < rings; ring++)
        {
            for (var k = 0; k < around; k++)
            {
                var a = first + ring * (around + 1) + k;
                foreach (var i in new[] { a, a + 1, a + around + 1, a + 1, a + around + 2, a + around + 1 }) corners.Add((ushort)i);
            }
        }
    }

    public Mesh Mesh(Matrix4x4[]? bindPoses = null)
    {
        var mesh = new Mesh { Vertices = [.. places], Normals = [.. normals], Uv = [.. uv], Colors = [.. colors], Subs = [[.. corners]] };
        if (bindPoses != null) (mesh.Weights, mesh.BindPoses) = ([.. weights], bindPoses);
        mesh.Changed();
        return mesh;
    }
}
