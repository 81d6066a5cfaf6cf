using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>Eyeballs behind the lids; the far head has flat almonds in front of its face instead.</summary>
public static class Eyes
{
    private const int Segments = 16;
    private const int Rings = 5;

    /// <summary>Half the width that the eye texture shows, in millimetres.</summary>
    public const float HalfTexture = HeadField.EyeRadius / .98f;

    public static Surface Near()
    {
        var surface = new Surface();
        foreach (var side in (int[])[1, -1])
        {
            var first = surface.Points.Count;
            for (var r = 0; r <= Rings; r++)
            {
                for (var k = 0; k < Segments; k++) AddVertex(surface, side, r / (float)Rings * 82 * MathF.PI / 180, k * 2 * MathF.PI / Segments);
            }
            for (var r = 0; r < Rings; r++)
            {
                for (var k = 0; k < Segments; k++)
                {
                    var (a, b) = (first + r * Segments + k, first + r * Segments + (k + 1) % Segments);
                    surface.Quad(a, a + Segments, b + Segments, b);
                }
            }
        }
        return surface;
    }

    private static void AddVertex(Surface surface, int side, float off, float turn)
    {
        var (sin, cos) = MathF.SinCos(off);
        Vector3 d = new(sin * MathF.Cos(turn), sin * MathF.Sin(turn), cos);
        var cornea = .8f * Ramp.Step(.55f, .2f, sin);
        var p = HeadField.Eye * new Vector3(side, 1, 1) + d * (HeadField.EyeRadius + cornea);
        surface.Add(HeadField.ToWorld(p), d, new(.5f + .49f * d.X, .5f - .49f * d.Y), BoneWeights.OfHead);
    }

    public static Surface Far(HeadField field)
    {
        var surface = new Surface();
        foreach (var side in (int[])[1, -1])
        {
            var first = surface.Points.Count;
            for (var k = 0; k <= 4; k++) AddCorner(surface, side, field.Lid(k / 4f, 1));
            for (var k = 3; k >= 1; k--) AddCorner(surface, side, field.Lid(k / 4f, -1));
            for (var k = 1; k + 1 < 8; k++)
            {
                if (side > 0) surface.Triangle(first, first + k + 1, first + k);
                else surface.Triangle(first, first + k, first + k + 1);
            }
        }
        return surface;
    }

    private static void AddCorner(Surface surface, int side, Vector2 q)
    {
        var z = HeadField.Eye.Z + HeadField.EyeRadius + 5.2f - MathF.Pow(MathF.Abs(q.X - 29) / 18, 2) * 3.5f;
        Vector2 uv = new(.5f + (q.X - HeadField.Eye.X) * side / (2 * HalfTexture), .5f - q.Y / (2 * HalfTexture));
        surface.Add(HeadField.ToWorld(new(q.X * side, q.Y, z)), Vector3.Normalize(new(side * (q.X - 30) * .02f, 0, 1)), uv, BoneWeights.OfHead);
    }
}
