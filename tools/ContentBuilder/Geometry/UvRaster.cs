using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>Finds the place on a surface that each texel of its texture shows, so that paint can work in space.</summary>
public static class UvRaster
{
    /// <summary>Calls back with texel, point and normal, a little beyond the triangles' edges too, so that no seam shows.</summary>
    public static void Visit(Surface surface, int width, int height, Action<int, int, Vector3, Vector3> texel) =>
        Parallel.For(0, surface.Triangles.Count / 3, t => VisitTriangle(surface, t * 3, new(width, height), texel));

    private static void VisitTriangle(Surface s, int first, Vector2 size, Action<int, int, Vector3, Vector3> texel)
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
                if (u < -margin || v < -margin || w < -margin) continue;
                texel(x, y, s.Points[i] * u + s.Points[j] * v + s.Points[k] * w,
                    Vector3.Normalize(s.Normals[i] * u + s.Normals[j] * v + s.Normals[k] * w));
            }
        }
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
