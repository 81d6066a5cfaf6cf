using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Ball;

/// <summary>Twelve dark pentagons between twenty white hexagons, with their seams.</summary>
internal static class BallPaint
{
    /// <summary>How far the two kinds of faces lie from the middle of the ball.</summary>
    private const float PentagonDistance = .9393f, HexagonDistance = .9149f;

    private const float SeamWidth = .014f;

    private static readonly Vector4 White = new(.95f, .96f, .98f, 1), Dark = new(.06f, .08f, .14f, 1), Seam = new(.5f, .53f, .6f, 1);
    private static readonly Vector3[] Pentagons = Corners(), Hexagons = Faces(Pentagons);

    public static Picture Paint(int width, int height) =>
        Picture.Paint(width, height, (x, y) => At(BallMesh.Direction(new Vector2((x + .5f) / width, (y + .5f) / height))));

    internal static Vector4 At(Vector3 direction)
    {
        var (best, next, pentagon) = (0f, 0f, false);
        foreach (var (faces, distance) in new[] { (Pentagons, PentagonDistance), (Hexagons, HexagonDistance) })
            foreach (var face in faces)
            {
                // the face that a ray from the middle meets first
                var near = Vector3.Dot(direction, face) / distance;
                if (near > best) (next, best, pentagon) = (best, near, faces == Pentagons);
                else if (near > next) next = near;
            }
        var seam = Math.Clamp(1.5f - (best - next) / SeamWidth, 0, 1);
        return Vector4.Lerp(pentagon ? Dark : White, Seam, pentagon ? seam * .4f : seam);
    }

    /// <summary>The corners of an icosahedron.</summary>
    private static Vector3[] Corners()
    {
        var golden = (1 + MathF.Sqrt(5)) / 2;
        float[] signs = [-1, 1];
        return [.. from a in signs from b in signs
            from corner in new Vector3[] { new(0, a, b * golden), new(a, b * golden, 0), new(b * golden, 0, a) }
            select Vector3.Normalize(corner)];
    }

    /// <summary>The middles of its faces: three corners that are neighbours.</summary>
    private static Vector3[] Faces(Vector3[] corners) =>
        [.. from a in Enumerable.Range(0, 12) from b in Enumerable.Range(a + 1, 11 - a) from c in Enumerable.Range(b + 1, 11 - b)
            where Near(corners[a], corners[b]) && Near(corners[b], corners[c]) && Near(corners[a], corners[c])
            select Vector3.Normalize(corners[a] + corners[b] + corners[c])];

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Dot(a, b) > .4f;
}
