namespace ContentBuilder.Sound.Signals;

/// <summary>One channel of samples as a plain array, and what is done to it. Times are seconds.</summary>
internal static class Signal
{
    public const int Rate = 44100;

    public static int Samples(double seconds) => Math.Max(1, (int)(seconds * Rate));
    public static double Seconds(this float[] x) => x.Length / (double)Rate;
    public static double Decibels(double db) => Math.Pow(10, db / 20);
    public static double Semitones(double steps) => Math.Pow(2, steps / 12);

    /// <summary>From 0 to 1 without a corner.</summary>
    public static double Ease(double x)
    {
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }

    public static float[] Noise(Random random, double seconds)
    {
        var x = new float[Samples(seconds)];
        for (var i = 0; i < x.Length; i++) x[i] = random.NextSingle() * 2 - 1;
        return x;
    }

    public static float[] Shape(this float[] x, Func<double, double> gain)
    {
        for (var i = 0; i < x.Length; i++) x[i] *= (float)gain((double)i / Rate);
        return x;
    }

    public static float[] Filter(this float[] x, params ReadOnlySpan<Biquad> chain)
    {
        foreach (var form in chain)
        {
            var filter = form;
            for (var i = 0; i < x.Length; i++) x[i] = (float)filter.Run(x[i]);
        }
        return x;
    }

    public static float[] Gain(this float[] x, double gain)
    {
        for (var i = 0; i < x.Length; i++) x[i] *= (float)gain;
        return x;
    }

    /// <summary>Adds another signal from a time on; what reaches beyond the end is lost.</summary>
    public static float[] Mix(this float[] x, float[] other, double at = 0, double gain = 1)
    {
        var from = (int)(at * Rate);
        for (var i = 0; i < other.Length && from + i < x.Length; i++) x[from + i] += (float)(other[i] * gain);
        return x;
    }

    public static float[] ToPeak(this float[] x, double peak = 1)
    {
        var highest = x.Max(MathF.Abs);
        return highest > 0 ? x.Gain(peak / highest) : x;
    }

    /// <summary>Gives the signal a mean level of 1.</summary>
    public static float[] ToLevel(this float[] x)
    {
        var power = x.Sum(static v => v * (double)v);
        return power > 0 ? x.Gain(1 / Math.Sqrt(power / x.Length)) : x;
    }
}
