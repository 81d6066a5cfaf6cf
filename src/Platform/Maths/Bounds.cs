/*
 * Keeps a box as its lowest and highest corner; growing or transforming it gives a new box and
 * leaves this one as it was. Hit narrows a stretch of the ray axis by axis.
 */
namespace Platform;

/// <summary>A box along the axes.</summary>
public record struct Bounds(Vector3 Min, Vector3 Max)
{
    public readonly Vector3 Center => (Min + Max) / 2;
    public readonly Vector3 Size => Max - Min;

    public readonly Bounds With(Vector3 p) => new(Vector3.Min(Min, p), Vector3.Max(Max, p));
    public readonly Bounds With(Bounds b) => new(Vector3.Min(Min, b.Min), Vector3.Max(Max, b.Max));

    /// <summary>The box round this one after a transformation.</summary>
    public readonly Bounds Transformed(in Matrix4x4 m)
    {
        var half = Size / 2;
        var c = Vector3.Transform(Center, m);
        // Each matrix row is where an axis lands; absolute values add up the farthest reach of the
        // corners. Turned 45 degrees about z, a unit cube's half width grows from .5 to about
        // .707.
        var h = Vector3.Abs(new Vector3(m.M11, m.M12, m.M13)) * half.X
            + Vector3.Abs(new Vector3(m.M21, m.M22, m.M23)) * half.Y
            + Vector3.Abs(new Vector3(m.M31, m.M32, m.M33)) * half.Z;
        return new(c - h, c + h);
    }

    /// <summary>Distance along the ray to the box, null when it misses.</summary>
    public readonly float? Hit(Ray ray)
    {
        // Starting at 0 makes an origin inside the box give 0, and a box behind the ray a miss.
        float near = 0, far = float.MaxValue;
        for (var i = 0; i < 3; i++)
        {
            float o = ray.Origin[i], d = ray.Direction[i];
            // A ray parallel to these two sides can't be divided by d; it misses unless it starts
            // between them.
            if (d == 0)
            {
                if (o < Min[i] || o > Max[i]) return null;
                continue;
            }
            float a = (Min[i] - o) / d, b = (Max[i] - o) / d;
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }
        return near <= far ? near : null;
    }
}
