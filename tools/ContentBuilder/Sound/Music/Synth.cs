using System.Collections.Concurrent;
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Music;

/// <summary>A note of several saws that are slightly out of tune, behind a filter.</summary>
/// <param name="Key">60 is the C in the middle of a piano</param>
/// <param name="Cutoff">Hz above which it is dull</param>
/// <param name="Pluck">seconds in which it gets duller; 0 keeps its colour</param>
internal sealed record Synth(int Key, double Seconds, double Cutoff, double Pluck, double Attack, int Saws = 7, double Spread = .012)
{
    private const int TableSize = 2048;

    // a tune repeats itself
    private static readonly ConcurrentDictionary<Synth, float[]> Notes = [];

    public float[] Note() => Notes.GetOrAdd(this, static s => s.Make());

    public static double Hertz(int key) => 440 * Signal.Semitones(key - 69);

    private float[] Make()
    {
        var x = Saw();
        double once = 0, twice = 0;
        for (var i = 0; i < x.Length; i++)
        {
            var t = (double)i / Signal.Rate;
            var hertz = Cutoff * (Pluck > 0 ? .15 + .85 * Math.Exp(-t / Pluck) : 1);
            var share = 1 - Math.Exp(-2 * Math.PI * hertz / Signal.Rate);
            once += share * (x[i] - once);
            twice += share * (once - twice);
            x[i] = (float)(twice * Signal.Ease(t / Attack) * Signal.Ease((Seconds - t) / .06));
        }
        return x;
    }

    private float[] Saw()
    {
        var (random, table) = (new Random(Key), Table());
        var x = new float[Signal.Samples(Seconds)];
        for (var saw = 0; saw < Saws; saw++)
        {
            var at = random.NextDouble() * TableSize;
            var step = Hertz(Key) * (1 + Spread * (Saws == 1 ? 0 : saw / (Saws - 1.0) - .5)) / Signal.Rate * TableSize;
            for (var i = 0; i < x.Length; i++)
            {
                at += step;
                if (at >= TableSize) at -= TableSize;
                var whole = (int)at;
                x[i] += (table[whole] + (table[whole + 1] - table[whole]) * (float)(at - whole)) / Saws;
            }
        }
        return x;
    }

    /// <summary>One swing, without overtones that the sample rate can't hold.</summary>
    private float[] Table()
    {
        var overtones = (int)Math.Min(40, 15000 / Hertz(Key));
        var table = new float[TableSize + 1];
        for (var i = 0; i < table.Length; i++)
            for (var k = 1; k <= overtones; k++) table[i] += (float)(Math.Sin(2 * Math.PI * k * i / TableSize) / k);
        return table;
    }
}
