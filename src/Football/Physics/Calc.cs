using System.Numerics;

namespace Football;

/// <summary>
/// Plane geometry and curves made of + - * / and square roots only, so that a match runs alike on every processor.
/// </summary>
internal static class Calc
{
    public const float Pi = 3.14159265f;

    public static float Length(Vector2 v) => MathF.Sqrt(v.X * v.X + v.Y * v.Y);

    public static float Length(Vector3 v) => MathF.Sqrt(v.X * v.X + v.Y * v.Y + v.Z * v.Z);

    public static float Distance(Vector2 a, Vector2 b) => Length(a - b);

    public static float Dot(Vector2 a, Vector2 b) => a.X * b.X + a.Y * b.Y;

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>The direction of a vector, or the fallback when it has none.</summary>
    public static Vector2 Unit(Vector2 v, Vector2 fallback = default)
    {
        var length = Length(v);
        return length > 1e-4f ? v * (1 / length) : fallback;
    }

    public static Vector2 Flat(Vector3 v) => new(v.X, v.Y);

    public static Vector2 Left(Vector2 v) => new(-v.Y, v.X);

    public static float Mix(float a, float b, float t) => a + (b - a) * t;

    public static Vector2 Mix(Vector2 a, Vector2 b, float t) => a + (b - a) * t;

    public static float Clamp01(float x) => x < 0 ? 0 : x > 1 ? 1 : x;

    public static float Clamp(float x, float low, float high) => x < low ? low : x > high ? high : x;

    public static Vector2 Limit(Vector2 v, float length)
    {
        var now = Length(v);
        return now > length ? v * (length / now) : v;
    }

    public static Vector2 Direction(float angle) => new(Cos(angle), Sin(angle));

    public static Vector2 Rotate(Vector2 v, float angle)
    {
        float s = Sin(angle), c = Cos(angle);
        return new(v.X * c - v.Y * s, v.X * s + v.Y * c);
    }

    /// <summary>An angle brought into -pi to pi.</summary>
    public static float Wrap(float angle)
    {
        while (angle > Pi) angle -= 2 * Pi;
        while (angle < -Pi) angle += 2 * Pi;
        return angle;
    }

    public static float Sin(float x)
    {
        x = Wrap(x);
        if (x > Pi / 2) x = Pi - x;
        if (x < -Pi / 2) x = -Pi - x;
        var q = x * x;
        return x * (1 + q * (-1 / 6f + q * (1 / 120f + q * (-1 / 5040f + q / 362880f))));
    }

    public static float Cos(float x) => Sin(x + Pi / 2);

    public static float Angle(Vector2 v)
    {
        float x = v.X < 0 ? -v.X : v.X, y = v.Y < 0 ? -v.Y : v.Y;
        if (x + y < 1e-9f) return 0;
        var t = x > y ? y / x : x / y;
        var q = t * t;
        var a = t * (0.99997726f + q * (-0.33262347f + q * (0.19354346f + q * (-0.11643287f + q * (0.05265332f - q * 0.01172120f)))));
        if (y > x) a = Pi / 2 - a;
        if (v.X < 0) a = Pi - a;
        return v.Y < 0 ? -a : a;
    }

    public static float Exp(float x)
    {
        x = Clamp(x, -60, 60) * (1 / 64f);
        var e = 1 + x * (1 + x * (0.5f + x * (1 / 6f + x * (1 / 24f))));
        e *= e; e *= e; e *= e; e *= e; e *= e;
        return e * e;
    }

    /// <summary>The S-curve from 0 to 1 with its middle at 0.</summary>
    public static float Logistic(float x) => 1 / (1 + Exp(-x));

    /// <summary>How far a point lies from the stretch between two others, and where along it (0 to 1) the nearest point is.</summary>
    public static float DistanceToStretch(Vector2 point, Vector2 from, Vector2 to, out float along)
    {
        var way = to - from;
        var square = Dot(way, way);
        along = square < 1e-6f ? 0 : Clamp01(Dot(point - from, way) / square);
        return Distance(point, from + way * along);
    }
}
