using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>
/// The place on a surface that each texel of its texture shows, so that paint can work in space.
/// It reaches a little beyond the triangles' edges, so that no seam shows.
/// </summary>
public sealed class SurfaceMap
{
    private readonly int width;
    private readonly Vector3[] points;
    private readonly Vector3[] normals;
    private readonly float[] depths;

    public SurfaceMap(Surface surface, int width, int height)
    {
        this.width = width;
        points = new Vector3[width * height];
        normals = new Vector3[width * height];
        depths = new float[width * height];
        Array.Fill(depths, float.MinValue);
        for (var i = 0; i < surface.Triangles.Count; i += 3) Add(surface, i, new(width, height));
    }

    public bool TryGet(int x, int y, out Vector3 point, out Vector3 normal)
    {
        var i = y * width + x;
        (point, normal) = (points[i], normals[i]);
        return depths[i] > float.MinValue;
    }

    private void Add(Surface s, int first, Vector2 size)
    {
        var (i, j, k) = (s.Triangles[first], s.Triangles[first + 1], s.Triangles[first + 2]);
        Vector2 a = s.Uv[i] * size, b = s.Uv[j] * size, c = s.Uv[k] * size;
        var area = Cross(b - a, c - a);
        if (MathF.Abs(area) < 1e-6f) return;

        var margin = 1.5f * MathF.Max((b - a).Length(), MathF.Max((c - a).Length(), (c - b).Length())) / MathF.Abs(area);
        var low = Vector2.Max(Vector2.Min(a, Vector2.Min(b, c)) - new Vector2(2), Vector2.Zero);
        var high = Vector2.Min(Vector2.Max(a, Vector2.Max(b, c)) + new Vector2(2), size - Vector2.One);
        for (var y = (int)low.Y; y <= (int)high.Y; y++)
        {
            for (var x = (int)low.X; x <= (int)high.X; x++)
            {
                var q = new Vector2(x + .5f, y + .5f) - a;
                var (v, w) = (Cross(q, c - a) / area, Cross(b - a, q) / area);
                var u = 1 - v - w;
                // where triangles meet, the one that truly holds the texel wins
                var depth = MathF.Min(0, MathF.Min(u, MathF.Min(v, w)) / margin);
                var at = y * width + x;
                if (depth < -1 || depth <= depths[at]) continue;
                depths[at] = depth;
                points[at] = s.Points[i] * u + s.Points[j] * v + s.Points[k] * w;
                normals[at] = Vector3.Normalize(s.Normals[i] * u + s.Normals[j] * v + s.Normals[k] * w);
            }
        }
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
