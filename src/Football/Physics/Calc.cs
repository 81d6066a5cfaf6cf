using System.Numerics;

namespace Football;

/// <summary>
/// Plane geometry from basic arithmetic only, so that a match repeats bit by bit on every machine.
/// </summary>
internal static class Calc
{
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

    public static Vector2 Direction(float angle) => new(Maths.Cos(angle), Maths.Sin(angle));

    public static Vector2 Rotate(Vector2 v, float angle)
    {
        var (s, c) = Maths.SinCos(angle);
        return new(v.X * c - v.Y * s, v.X * s + v.Y * c);
    }

    public static float Angle(Vector2 v) => Maths.Atan2(v.Y, v.X);

    /// <summary>The natural logarithm of a positive number, by Halley's steps on the exponential.</summary>
    public static float Log(float x)
    {
        float y = 0;
        for (var i = 0; i < 12; i++)
        {
            var e = Maths.Exp(y);
            y += 2 * (x - e) / (x + e);
        }
        return y;
    }

    /// <summary>The S-curve from 0 to 1 with its middle at 0.</summary>
    public static float Logistic(float x) => 1 / (1 + Maths.Exp(-x));

    /// <summary>How far a point lies from the stretch between two others, and where along it (0 to 1) the nearest point is.</summary>
    public static float DistanceToStretch(Vector2 point, Vector2 from, Vector2 to, out float along)
    {
        var way = to - from;
        var square = Dot(way, way);
        along = square < 1e-6f ? 0 : Clamp01(Dot(point - from, way) / square);
        return Distance(point, from + way * along);
    }
}
