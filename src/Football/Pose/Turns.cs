using System.Numerics;

namespace Football;

/// <summary>
/// Rotations for poses in engine axes, where a resting man faces +y. Written out number by number,
/// because the library may fuse or reorder the sums on some machines. Angles are degrees.
/// </summary>
internal static class Turns
{
    private const float HalfRadian = Maths.Pi / 360;

    /// <summary>Forwards and down.</summary>
    public static Quaternion Bow(float angle)
    {
        var (sin, cos) = Maths.SinCos(angle * HalfRadian);
        return new Quaternion(-sin, 0, 0, cos);
    }

    /// <summary>To his right and down.</summary>
    public static Quaternion Tilt(float angle)
    {
        var (sin, cos) = Maths.SinCos(angle * HalfRadian);
        return new Quaternion(0, sin, 0, cos);
    }

    /// <summary>Round to his left.</summary>
    public static Quaternion Yaw(float angle)
    {
        var (sin, cos) = Maths.SinCos(angle * HalfRadian);
        return new Quaternion(0, 0, sin, cos);
    }

    /// <summary>Turns by b first, then by a.</summary>
    public static Quaternion Join(in Quaternion a, in Quaternion b) => new(
        a.W * b.X + a.X * b.W + a.Y * b.Z - a.Z * b.Y,
        a.W * b.Y + a.Y * b.W + a.Z * b.X - a.X * b.Z,
        a.W * b.Z + a.Z * b.W + a.X * b.Y - a.Y * b.X,
        a.W * b.W - a.X * b.X - a.Y * b.Y - a.Z * b.Z);

    public static Quaternion Back(in Quaternion a) => new(-a.X, -a.Y, -a.Z, a.W);

    public static Vector3 Apply(in Quaternion q, Vector3 v)
    {
        var t = Cross(q, v) * 2;
        return v + t * q.W + Cross(q, t);
    }

    /// <summary>The shortest turn that brings one direction to the other.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        var scale = MathF.Sqrt(Dot(from, from) * Dot(to, to));
        var axis = Cross(from, to);
        var w = scale + Dot(from, to);
        return w < 1e-6f * scale ? new Quaternion(1, 0, 0, 0) : Unit(new Quaternion(axis.X, axis.Y, axis.Z, w));
    }

    /// <summary>A turn between two, the short way.</summary>
    public static Quaternion Mix(in Quaternion a, in Quaternion b, float share)
    {
        var own = a.X * b.X + a.Y * b.Y + a.Z * b.Z + a.W * b.W < 0 ? share - 1 : 1 - share;
        return Unit(new Quaternion(a.X * own + b.X * share, a.Y * own + b.Y * share, a.Z * own + b.Z * share, a.W * own + b.W * share));
    }

    public static Quaternion Unit(in Quaternion q)
    {
        var scale = 1 / MathF.Sqrt(q.X * q.X + q.Y * q.Y + q.Z * q.Z + q.W * q.W);
        return new Quaternion(q.X * scale, q.Y * scale, q.Z * scale, q.W * scale);
    }

    /// <summary>The turn as its axis times its angle in radians, the short way round.</summary>
    public static Vector3 ToVector(in Quaternion q)
    {
        var sin = MathF.Sqrt(q.X * q.X + q.Y * q.Y + q.Z * q.Z);
        if (sin < 1e-6f) return Vector3.Zero;
        var angle = 2 * (q.W < 0 ? Maths.Atan2(-sin, -q.W) : Maths.Atan2(sin, q.W));
        return new Vector3(q.X, q.Y, q.Z) * (angle / sin);
    }

    public static Quaternion FromVector(Vector3 v)
    {
        var angle = Calc.Length(v);
        if (angle < 1e-6f) return Quaternion.Identity;
        var (sin, cos) = Maths.SinCos(angle / 2);
        var scale = sin / angle;
        return new Quaternion(v.X * scale, v.Y * scale, v.Z * scale, cos);
    }

    public static float Dot(Vector3 a, Vector3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    private static Vector3 Cross(in Quaternion a, Vector3 b) => Cross(new Vector3(a.X, a.Y, a.Z), b);

    public static Vector3 Cross(Vector3 a, Vector3 b) =>
        new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);
}
