namespace Football;

/// <summary>
/// Sine, cosine, arc tangent and exponential from basic arithmetic, so that a match repeats bit by bit on every machine.
/// </summary>
public static class Maths
{
    public const float Pi = (float)Math.PI;

    private const double QuarterPi = Math.PI / 4, HalfPi = Math.PI / 2, Ln2 = 0.693147180559945309;

    /// <summary>Where the arc tangent's series is replaced by that of the angle less an eighth of a turn.</summary>
    private const double TanEighthPi = 0.41421356237309505;

    public static float Sin(float angle) => SinCos(angle).Sin;

    public static float Cos(float angle) => SinCos(angle).Cos;

    public static (float Sin, float Cos) SinCos(float angle)
    {
        var quarter = Math.Floor(angle / HalfPi + 0.5);
        var x = angle - quarter * HalfPi;
        var z = x * x;
        var sin = x * (1 + z * (-1 / 6.0 + z * (1 / 120.0 + z * (-1 / 5040.0 + z * (1 / 362880.0)))));
        var cos = 1 + z * (-1 / 2.0 + z * (1 / 24.0 + z * (-1 / 720.0 + z * (1 / 40320.0 - z * (1 / 3628800.0)))));
        return ((long)quarter & 3) switch
        {
            0 => ((float)sin, (float)cos),
            1 => ((float)cos, (float)-sin),
            2 => ((float)-sin, (float)-cos),
            _ => ((float)-cos, (float)sin),
        };
    }

    /// <summary>The direction of (x, y) from +x towards +y, above -pi up to pi; 0 for the zero vector.</summary>
    public static float Atan2(float y, float x)
    {
        double ax = Math.Abs(x), ay = Math.Abs(y);
        if (ax == 0 && ay == 0) return 0;
        var angle = ay > ax ? HalfPi - AtanOfUnit(ax / ay) : AtanOfUnit(ay / ax);
        if (x < 0) angle = Math.PI - angle;
        return (float)(y < 0 ? -angle : angle);
    }

    public static float Exp(float x)
    {
        var power = Math.Floor(Math.Clamp(x, -700.0, 700.0) / Ln2 + 0.5);
        var r = Math.Clamp(x, -700.0, 700.0) - power * Ln2;
        var small = 1 + r * (1 + r / 2 * (1 + r / 3 * (1 + r / 4 * (1 + r / 5 * (1 + r / 6 * (1 + r / 7 * (1 + r / 8)))))));
        return (float)(small * BitConverter.Int64BitsToDouble(((long)power + 1023) << 52));
    }

    /// <summary>The same angle between -pi and pi.</summary>
    public static float WrapAngle(float angle) => (float)(angle - Math.Floor(angle / (2 * Math.PI) + 0.5) * (2 * Math.PI));

    private static double AtanOfUnit(double t)
    {
        if (t <= TanEighthPi) return AtanSeries(t);
        return QuarterPi + AtanSeries((t - 1) / (t + 1));
    }

    private static double AtanSeries(double t)
    {
        var z = t * t;
        return t * (1 - z * (1 / 3.0 - z * (1 / 5.0 - z * (1 / 7.0 - z * (1 / 9.0 - z * (1 / 11.0 - z * (1 / 13.0 - z * (1 / 15.0 - z / 17))))))));
    }
}
