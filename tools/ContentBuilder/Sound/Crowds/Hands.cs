/*
 * Synthesises the sounds that spectators make by hand as single-channel sample arrays. Clap,
 * Whistle and Horn draw pitch and shape from the given Random, so one generator yields many
 * different people and a repeated seed repeats them. Drum depends on its pitch alone. All but the
 * clap add up a phase sample by sample, which keeps the wave unbroken while the pitch moves.
 */
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Crowds;

/// <summary>What spectators do with their hands.</summary>
internal static class Hands
{
    /// <summary>Two palms: each pair has its own tone, gone within 10 ms.</summary>
    public static float[] Clap(Random random)
    {
        // Drawn on a log scale, so that both octaves, 650 to 1300 and 1300 to 2600 Hz, are equally
        // likely.
        var hertz = Math.Exp(random.Between(Math.Log(650), Math.Log(2600)));
        var air = Signal.Noise(random, .035).Shape(static t => Math.Exp(-t / .0035) + .15 * Math.Exp(-t / .012));
        // Filter works in place, so the band gets a copy and the high pass still finds the raw
        // noise.
        return ((float[])air.Clone()).Filter(Biquad.Band(hertz, 2.2)).Mix(air.Filter(Biquad.High(1500)), 0, .12).ToPeak();
    }

    /// <summary>A whistle through the fingers: up, and often down again.</summary>
    public static float[] Whistle(Random random)
    {
        var (seconds, low) = (random.Between(.35, 1.1), random.Between(1300, 1900));
        var high = low * random.Between(1.25, 1.7);
        var hertz = Curve.Through((0, low), (seconds * .35, high), (seconds * .6, high), (seconds, random.NextDouble() < .6 ? low * 1.05 : high));
        var x = new float[Signal.Samples(seconds)];
        var swing = 0.0;
        for (var i = 0; i < x.Length; i++)
        {
            var t = (double)i / Signal.Rate;
            swing += 2 * Math.PI * hertz(t) / Signal.Rate;
            x[i] = (float)((Math.Sin(swing) + .08 * Math.Sin(2 * swing) + .05 * random.Gauss()) * Signal.Ease(t / .03) * Signal.Ease((seconds - t) / .06));
        }
        return x.ToLevel();
    }

    /// <summary>A gas horn: one long blast or a few short ones.</summary>
    public static float[] Horn(Random random)
    {
        var (hertz, blasts) = (random.Between(390, 520), random.Next(1, 4));
        var blast = blasts == 1 ? random.Between(.7, 1.4) : .22;
        var x = new float[Signal.Samples(blasts * (blast + .12))];
        var swing = 0.0;
        for (var i = 0; i < x.Length; i++)
        {
            // The remainder restarts the clock for each blast: three short ones begin at 0, .34
            // and .68 s.
            var t = (double)i / Signal.Rate % (blast + .12);
            swing += 2 * Math.PI * hertz * (1 - .06 * Math.Exp(-t / .02)) / Signal.Rate;
            // The second reed is .6 % sharp, which beats two to three times a second.
            var reed = Math.Sin(swing) + .2 * Math.Sin(swing * 1.006);
            x[i] = (float)(Math.Tanh(4 * reed + 1) * Signal.Ease(t / .015) * Signal.Ease((blast - t) / .04));
        }
        return x.Filter(Biquad.High(300), Biquad.Bell(1300, 1, 6), Biquad.Low(5000)).ToLevel();
    }

    public static float[] Drum(double hertz)
    {
        var x = new float[Signal.Samples(.7)];
        var swing = 0.0;
        for (var i = 0; i < x.Length; i++)
        {
            var t = (double)i / Signal.Rate;
            // The skin starts half as high again and relaxes: 111 Hz falls to 74 for the match
            // drum.
            swing += 2 * Math.PI * hertz * (1 + .5 * Math.Exp(-t / .025)) / Signal.Rate;
            x[i] = (float)(Math.Sin(swing) * Math.Exp(-t / .13) + .5 * Math.Sin(swing * 1.59) * Math.Exp(-t / .07));
        }
        var stick = Signal.Noise(new Random(5), .05).Shape(static t => Math.Exp(-t / .006)).Filter(Biquad.Low(1800));
        return x.Mix(stick, 0, .6).ToPeak();
    }
}
