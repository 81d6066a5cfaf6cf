using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>Curves from a number to a number, for shapes and paint.</summary>
public static class Ramp
{
    public static float Lerp(float a, float b, float t) => a + (b - a) * t;

    /// <summary>Rises smoothly from 0 at <paramref name="from"/> to 1 at <paramref name="to"/>; falls when they are swapped.</summary>
    public static float Step(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>1 at 0, about a third at 1, nothing beyond 2.</summary>
    public static float Bell(float x) => MathF.Exp(-x * x);

    /// <summary>The same in space, round a centre and with a reach along each axis.</summary>
    public static float Bell(Vector3 p, Vector3 centre, Vector3 reach) => MathF.Exp(-((p - centre) / reach).LengthSquared());

    /// <summary>Coverage of a pixel whose centre lies <paramref name="distance"/> pixels outside an edge.</summary>
    public static float Edge(float distance) => Math.Clamp(.5f - distance, 0, 1);

    /// <summary>A smooth curve through points given as x, y, x, y...</summary>
    public static float Through(float x, params ReadOnlySpan<float> points)
    {
        if (x <= points[0]) return points[1];
        for (var i = 0; i + 3 < points.Length; i += 2)
        {
            if (x < points[i + 2]) return Lerp(points[i + 1], points[i + 3], Step(points[i], points[i + 2], x));
        }
        return points[^1];
    }
}
