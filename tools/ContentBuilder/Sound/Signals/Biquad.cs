namespace ContentBuilder.Sound.Signals;

/// <summary>A filter of second order with its state: copy it for each signal.</summary>
internal struct Biquad
{
    private const double Flat = .707;

    private double b0, b1, b2, a1, a2, z1, z2;

    public double Run(double x)
    {
        var y = b0 * x + z1;
        z1 = b1 * x - a1 * y + z2;
        z2 = b2 * x - a2 * y;
        return y;
    }

    public static Biquad Low(double hertz, double q = Flat)
    {
        var (c, s) = Corner(hertz, q);
        return Make((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + s, -2 * c, 1 - s);
    }

    public static Biquad High(double hertz, double q = Flat)
    {
        var (c, s) = Corner(hertz, q);
        return Make((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + s, -2 * c, 1 - s);
    }

    public static Biquad Band(double hertz, double q)
    {
        var (c, s) = Corner(hertz, q);
        return Make(s, 0, -s, 1 + s, -2 * c, 1 - s);
    }

    public static Biquad Bell(double hertz, double q, double db)
    {
        var (c, s) = Corner(hertz, q);
        var gain = Math.Pow(10, db / 40);
        return Make(1 + s * gain, -2 * c, 1 - s * gain, 1 + s / gain, -2 * c, 1 - s / gain);
    }

    public static Biquad HighShelf(double hertz, double db)
    {
        var (c, s) = Corner(hertz, Flat);
        var g = Math.Pow(10, db / 40);
        var slope = 2 * Math.Sqrt(g) * s;
        return Make(
            g * (g + 1 + (g - 1) * c + slope), -2 * g * (g - 1 + (g + 1) * c), g * (g + 1 + (g - 1) * c - slope),
            g + 1 - (g - 1) * c + slope, 2 * (g - 1 - (g + 1) * c), g + 1 - (g - 1) * c - slope);
    }

    /// <summary>Makes this a resonance of the mouth that leaves the lowest tones alone; it may be tuned while it runs.</summary>
    public void Tune(double hertz, double width)
    {
        var r = Math.Exp(-Math.PI * width / Signal.Rate);
        (a1, a2) = (-2 * r * Math.Cos(2 * Math.PI * hertz / Signal.Rate), r * r);
        (b0, b1, b2) = (1 + a1 + a2, 0, 0);
    }

    private static Biquad Make(double b0, double b1, double b2, double a0, double a1, double a2) =>
        new() { b0 = b0 / a0, b1 = b1 / a0, b2 = b2 / a0, a1 = a1 / a0, a2 = a2 / a0 };

    private static (double Cosine, double Slope) Corner(double hertz, double q)
    {
        var angle = 2 * Math.PI * Math.Min(hertz, Signal.Rate * .49) / Signal.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }
}
