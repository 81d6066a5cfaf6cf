using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Mastering;

/// <summary>Turns the sound down shortly before a peak that would be too high.</summary>
internal static class Limiter
{
    private const double Ahead = .003, Recovery = .08;

    public static void Limit(float[][] channels, double ceiling)
    {
        var needed = Needed(channels, ceiling);
        var lowest = LowestAhead(needed, Signal.Samples(Ahead));
        double gain = 1, up = 1 - Math.Exp(-1 / (Recovery * Signal.Rate)), down = 1 - Math.Exp(-5 / (Ahead * Signal.Rate));
        for (var i = 0; i < needed.Length; i++)
        {
            gain += (lowest[i] - gain) * (lowest[i] < gain ? down : up);
            foreach (var x in channels) x[i] *= (float)Math.Min(gain, needed[i]);
        }
    }

    private static double[] Needed(float[][] channels, double ceiling)
    {
        var needed = new double[channels[0].Length];
        for (var i = 0; i < needed.Length; i++)
        {
            var peak = 0f;
            foreach (var x in channels) peak = MathF.Max(peak, MathF.Abs(x[i]));
            needed[i] = peak > ceiling ? ceiling / peak : 1;
        }
        return needed;
    }

    /// <summary>For each sample the smallest value from there on within the window.</summary>
    private static double[] LowestAhead(double[] values, int window)
    {
        var lowest = new double[values.Length];
        // candidates from first to last, each higher than the one before
        var candidates = new int[values.Length];
        var (first, last) = (0, -1);
        for (var i = values.Length - 1; i >= 0; i--)
        {
            while (last >= first && values[candidates[last]] >= values[i]) last--;
            candidates[++last] = i;
            while (candidates[first] > i + window) first++;
            lowest[i] = values[candidates[first]];
        }
        return lowest;
    }
}
