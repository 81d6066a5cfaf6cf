using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>Building blocks of distance fields.</summary>
public static class Fields
{
    /// <summary>Joins two bodies; the joint is rounded over <paramref name="width"/>.</summary>
    public static float Union(float a, float b, float width)
    {
        var h = MathF.Max(width - MathF.Abs(a - b), 0) / width;
        return MathF.Min(a, b) - h * h * width * .25f;
    }

    public static float Intersect(float a, float b, float width) => -Union(-a, -b, width);

    public static float Sphere(Vector3 p, Vector3 centre, float radius) => (p - centre).Length() - radius;

    public static float Ellipsoid(Vector3 p, Vector3 centre, Vector3 radii)
    {
        p -= centre;
        var near = (p / radii).Length();
        var steep = (p / (radii * radii)).Length();
        return steep < 1e-6f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : near * (near - 1) / steep;
    }

    /// <summary>A cone with round ends: radius <paramref name="r1"/> at a, <paramref name="r2"/> at b.</summary>
    public static float Cone(Vector3 p, Vector3 a, Vector3 b, float r1, float r2)
    {
        var axis = b - a;
        var length2 = axis.LengthSquared();
        var narrowing = r1 - r2;
        var side2 = length2 - narrowing * narrowing;
        var fromA = p - a;
        var y = Vector3.Dot(fromA, axis);
        var z = y - length2;
        var x2 = (fromA * length2 - axis * y).LengthSquared();
        var y2 = y * y * length2;
        var z2 = z * z * length2;
        var k = MathF.Sign(narrowing) * narrowing * narrowing * x2;
        if (MathF.Sign(z) * side2 * z2 > k) return MathF.Sqrt(x2 + z2) / length2 - r2;
        if (MathF.Sign(y) * side2 * y2 < k) return MathF.Sqrt(x2 + y2) / length2 - r1;
        return (MathF.Sqrt(x2 * side2 / length2) + y * narrowing) / length2 - r1;
    }

    /// <summary>The field's outward direction, taken over twice <paramref name="reach"/>: a wide reach smooths small relief away.</summary>
    public static Vector3 Normal(Field field, Vector3 p, float reach)
    {
        Vector3 x = new(reach, 0, 0), y = new(0, reach, 0), z = new(0, 0, reach);
        Vector3 slope = new(field(p + x) - field(p - x), field(p + y) - field(p - y), field(p + z) - field(p - z));
        var length = slope.Length();
        return length < 1e-9f ? Vector3.UnitY : slope / length;
    }

    /// <summary>Moves a point that lies near the surface onto it.</summary>
    public static Vector3 Project(Field field, Vector3 p, float reach, int steps = 2)
    {
        for (var i = 0; i < steps; i++) p -= Normal(field, p, reach) * (field(p) * .9f);
        return p;
    }

    /// <summary>Keeps a point at least <paramref name="gap"/> below another surface.</summary>
    public static Vector3 PushUnder(Field over, Vector3 p, float gap, float reach)
    {
        var excess = over(p) + gap;
        return excess > 0 ? p - Normal(over, p, reach) * excess : p;
    }

    /// <summary>Comes from far outside along a ray and stops at the first surface; the ray's start when there is none.</summary>
    public static Vector3 Cast(Field field, Vector3 from, Vector3 direction, float far, float precision)
    {
        var t = far;
        for (var i = 0; i < 90; i++)
        {
            var d = field(from + direction * t);
            if (d < precision) break;
            t -= d * .8f;
            if (t < 0) return from;
        }
        return from + direction * t;
    }
}
