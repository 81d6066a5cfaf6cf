using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>Where a shirt's collar lies round the neck.</summary>
public static class Collar
{
    /// <summary>How high the band stands, and how close its upper edge comes to the neck.</summary>
    public const float Stands = .015f, Close = .0045f;

    /// <summary>
    /// Its lower edge: half an oval in front (1), half a wider one behind (-1), each clear of the neck all round.
    /// The angle counts from the middle.
    /// </summary>
    public static Vector3 Edge(HeadField head, float angle, int facing)
    {
        var (wide, deep) = (Reach(head, 1, 0), Reach(head, 0, facing));
        float clear = 1;
        for (var a = .2f; a < 1.5f; a += .2f)
        {
            var (x, z) = (MathF.Sin(a), facing * MathF.Cos(a));
            clear = MathF.Max(clear, Reach(head, x, z) * MathF.Sqrt(x * x / (wide * wide) + z * z / (deep * deep)));
        }
        var (sin, cos) = MathF.SinCos(angle);
        // both halves meet at the sides
        var across = wide * Lerp(clear, 1, MathF.Abs(sin));
        return Axis(Height(facing * cos)) + new Vector3(sin * across, 0, facing * cos * deep * clear);
    }

    /// <summary>The band above a point of the lower edge: 0 lies over the shirt, 1 leans in to the neck, 2 closes the gap to it.</summary>
    public static Vector3 Band(HeadField head, Vector3 lower, int row)
    {
        var inwards = Vector3.Normalize(Axis(lower.Y) - lower);
        if (row == 0) return lower - inwards * .002f - new Vector3(0, .002f, 0);
        var p = lower + new Vector3(0, Stands, 0);
        var room = head.World(p);
        return row == 1
            ? p + inwards * Math.Clamp(room - Close, -.004f, .028f)
            : p + inwards * Math.Clamp(room + .004f, 0, .036f) - new Vector3(0, .002f, 0);
    }

    /// <summary>How far the neck reaches in a direction where the collar lies, and a little room.</summary>
    private static float Reach(HeadField head, float x, float z)
    {
        float reach = 0;
        foreach (var above in (float[])[0, .008f, .017f])
        {
            var axis = Axis(Height(z) + above);
            reach = MathF.Max(reach, (Fields.Cast(head.World, axis, new(x, 0, z), .2f, 1e-5f) - axis).Length());
        }
        return reach + .0075f;
    }

    private static Vector3 Axis(float height) => new(0, height, -.026f);

    /// <summary>Height of the collar's lower edge in front (1) or behind (-1).</summary>
    public static float Height(float facing) => 1.608f - .014f * facing;

    /// <summary>The same beside a point of the neck.</summary>
    public static float HeightAt(Vector3 p) => Height(Math.Clamp((p.Z + .026f) / .06f, -1, 1));
}
