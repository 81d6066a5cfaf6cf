using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Mastering;

/// <summary>Measures loudness as broadcasters do (BS.1770): the ear's weighting, blocks of 400 ms, quiet ones left out.</summary>
public static class LoudnessMeter
{
    private const double Silence = -70, Gate = -10;

    /// <summary>The loudness of the whole, and that of its loudest 400 ms. A shorter sound is one block.</summary>
    public static (double Whole, double Moment) Measure(float[][] channels)
    {
        var blocks = Blocks([.. channels.Select(Weigh)]);
        var heard = blocks.Where(static p => Loudness(p) > Silence).DefaultIfEmpty(0).Average();
        var loud = blocks.Where(p => Loudness(p) > Loudness(heard) + Gate).DefaultIfEmpty(0).Average();
        return (Loudness(loud), Loudness(blocks.Max()));
    }

    private static float[] Weigh(float[] x) => ((float[])x.Clone()).Filter(Biquad.HighShelf(1499, 4), Biquad.High(38.1, .5));

    private static double[] Blocks(float[][] channels)
    {
        var length = channels[0].Length;
        var block = Math.Min(Signal.Samples(.4), length);
        var step = Math.Max(1, block / 4);
        var blocks = new double[(length - block) / step + 1];
        for (var i = 0; i < blocks.Length; i++)
            foreach (var x in channels)
            {
                var power = 0.0;
                foreach (var v in x.AsSpan(i * step, block)) power += v * (double)v;
                blocks[i] += power / block;
            }
        return blocks;
    }

    private static double Loudness(double power) => -.691 + 10 * Math.Log10(power + 1e-12);
}
