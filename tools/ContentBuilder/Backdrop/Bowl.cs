using System.Numerics;

namespace ContentBuilder.Backdrop;

/// <summary>The shape of a stadium around the origin, in metres: rings that follow the pitch, counted from 1 at the first row.</summary>
internal static class Bowl
{
    public const float Terrace = 1.42f, Rim = 1.5f, Back = 2.05f, RoofHeight = 33;

    private const float HalfLength = 66, HalfWidth = 46;

    /// <summary>Which ring a place lies on.</summary>
    public static float Ring(float x, float z)
    {
        var (a, b) = (x / HalfLength, z / HalfWidth);
        (a, b) = (a * a, b * b);
        return MathF.Sqrt(MathF.Sqrt(a * a + b * b));
    }

    /// <summary>Where along its ring, in metres of the first row.</summary>
    public static float Along(Vector3 p) => MathF.Atan2(p.Z / HalfWidth, p.X / HalfLength) * 57;

    /// <summary>Two tiers with a wall between them.</summary>
    public static float SeatHeight(float ring) => ring < 1 ? 0 : 1.2f + (ring - 1) * 27 + (ring > Terrace ? 5 : 0);

    public static float RoofAt(float ring) => RoofHeight + (ring - Rim) * 9;
}
