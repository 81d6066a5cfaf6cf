using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Effects;

/// <summary>The referee's whistle, with a little of the bowl's echo.</summary>
internal static class Whistle
{
    public static Stereo Blow(int seed, params ReadOnlySpan<(double At, double Seconds, double Force)> blasts)
    {
        var end = blasts[^1].At + blasts[^1].Seconds;
        const double echo = 1.1;
        var whistle = new Stereo(end + echo);
        foreach (var blast in blasts) whistle.Add(Blast(new Random(seed++), blast.Seconds, blast.Force), blast.At, .75 + .25 * blast.Force);
        return whistle.In(Room.Stadium, .1).Shape(t => Signal.Ease((end + echo - t) / .6));
    }

    /// <summary>
    /// A tone near 3 kHz. The ball in the chamber covers the slot forty times a second, which lowers level and tone together;
    /// who blows harder gets a higher and sharper tone.
    /// </summary>
    private static float[] Blast(Random random, double seconds, double force)
    {
        var x = new float[Signal.Samples(seconds + .05)];
        double swing = 0, pea = random.NextDouble(), unsteady = 0;
        var breath = Biquad.Band(3000, 6);
        for (var i = 0; i < x.Length; i++)
        {
            var t = (double)i / Signal.Rate;
            if (i % 256 == 0) unsteady = .97 * unsteady + .05 * random.Gauss();
            pea += (38 + 8 * force) * (1 + .3 * unsteady) / Signal.Rate;
            var covered = Signal.Ease(.5 + .9 * Math.Cos(2 * Math.PI * pea)) * Signal.Ease(t / .04);
            var glide = (1 - .1 * Math.Exp(-t / .014)) * (1 - .05 * Signal.Ease((t - seconds + .06) / .06));
            swing += 2 * Math.PI * (2850 + 300 * force) * glide * (1 - .028 * covered) / Signal.Rate;
            var tone = Math.Sin(swing) + force * (.16 * Math.Sin(2 * swing + .4) + .07 * Math.Sin(3 * swing));
            var air = .55 * breath.Run(random.NextDouble() * 2 - 1);
            x[i] = (float)(Signal.Ease(t / .018) * Signal.Ease((seconds - t) / .045) * (tone * (1 - .4 * covered) + air));
        }
        return x;
    }
}
