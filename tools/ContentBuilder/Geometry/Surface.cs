using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>
/// A mesh in the making, in right-handed axes. Texture coordinates count from the top left.
/// Shade goes into the vertex colour: occlusion, gloss and two free channels.
/// </summary>
public sealed class Surface
{
    public List<Vector3> Points { get; init; } = [];
    public List<Vector3> Normals { get; init; } = [];
    public List<Vector2> Uv { get; init; } = [];
    public List<float[]> Weights { get; init; } = [];
    public List<Vector4> Shade { get; init; } = [];
    public List<int> Triangles { get; init; } = [];

    public int Add(Vector3 point, Vector3 normal, Vector2 uv, float[] weights, Vector4? shade = null)
    {
        Points.Add(point);
        Normals.Add(normal);
        Uv.Add(uv);
        Weights.Add(weights);
        Shade.Add(shade ?? Vector4.One);
        return Points.Count - 1;
    }

    public void Triangle(int a, int b, int c) => Triangles.AddRange([a, b, c]);

    public void Quad(int a, int b, int c, int d) => Triangles.AddRange([a, b, c, a, c, d]);

    public void Append(Surface other, Func<Vector2, Vector2>? moveUv = null)
    {
        var first = Points.Count;
        for (var i = 0; i < other.Points.Count; i++)
        {
            Add(other.Points[i], other.Normals[i], moveUv?.Invoke(other.Uv[i]) ?? other.Uv[i], other.Weights[i], other.Shade[i]);
        }
        foreach (var i in other.Triangles) Triangles.Add(i + first);
    }

    /// <summary>Splits the edges whose middle is <paramref name="chosen"/>, and puts each new vertex where <paramref name="settle"/> says.</summary>
    public void Refine(Predicate<Vector3> chosen, Func<Vector3, (Vector3 Point, Vector3 Normal)> settle)
    {
        var middles = new Dictionary<(int, int), int>();
        int[] old = [.. Triangles];
        var vertices = Points.Count;
        Triangles.Clear();
        for (var i = 0; i < old.Length; i += 3)
        {
            // the outline with its new vertices
            var outline = new List<int>();
            for (var k = 0; k < 3; k++)
            {
                var (a, b) = (old[i + k], old[i + (k + 1) % 3]);
                outline.Add(a);
                if (chosen((Points[a] + Points[b]) / 2)) outline.Add(Middle(a, b));
            }
            // a fan from a new vertex has no flat triangle
            var first = Math.Max(outline.FindIndex(v => v >= vertices), 0);
            for (var k = 1; k + 1 < outline.Count; k++)
                Triangle(outline[first], outline[(first + k) % outline.Count], outline[(first + k + 1) % outline.Count]);
        }

        int Middle(int a, int b)
        {
            var edge = (Math.Min(a, b), Math.Max(a, b));
            if (middles.TryGetValue(edge, out var known)) return known;
            var (point, normal) = settle((Points[a] + Points[b]) / 2);
            float[] weights = [.. Weights[a].Zip(Weights[b], static (x, y) => (x + y) / 2)];
            return middles[edge] = Add(point, normal, (Uv[a] + Uv[b]) / 2, weights, (Shade[a] + Shade[b]) / 2);
        }
    }

    /// <summary>Adds the other half of a symmetric body.</summary>
    public void Mirror(Func<float[], float[]> swapSides, Func<Vector2, Vector2>? moveUv = null)
    {
        var flip = new Vector3(-1, 1, 1);
        var (vertices, corners) = (Points.Count, Triangles.Count);
        for (var i = 0; i < vertices; i++)
        {
            Add(Points[i] * flip, Normals[i] * flip, moveUv?.Invoke(Uv[i]) ?? Uv[i], swapSides(Weights[i]), Shade[i]);
        }
        for (var i = 0; i < corners; i += 3)
        {
            Triangle(Triangles[i] + vertices, Triangles[i + 2] + vertices, Triangles[i + 1] + vertices);
        }
    }
}
