/*
 * Synthesises kick, snare and hat for the music: the kick is a falling tone with a tick of noise,
 * the others are filtered noise. Each call seeds its own Random, so a drum sounds the same every
 * time.
 */
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Music;

internal static class Drums
{
    public static float[] Kick()
    {
        const double seconds = .35;
        var x = new float[Signal.Samples(seconds)];
        var swing = 0.0;
        for (var i = 0; i < x.Length; i++)
        {
            var t = (double)i / Signal.Rate;
            // Falls from 178 Hz towards 48; summing the phase keeps the wave unbroken.
            swing += 2 * Math.PI * (48 + 130 * Math.Exp(-t / .022)) / Signal.Rate;
            x[i] = (float)(Math.Sin(swing) * Math.Exp(-t / .11) * Signal.Ease((seconds - t) / .05));
        }
        return x.Mix(Signal.Noise(new Random(1), .006).Filter(Biquad.High(1500)), 0, .2);
    }

    /// <summary>Three strokes so close that they are heard as one clap.</summary>
    public static float[] Snare()
    {
        var random = new Random(2);
        var x = new float[Signal.Samples(.25)];
        // Only the last stroke has a tail, 50 ms against 4.
        foreach (var (at, decay) in ((double, double)[])[(0, .004), (.009, .004), (.019, .05)])
            x.Mix(Signal.Noise(random, .2).Shape(t => Math.Exp(-t / decay)), at, .7);
        return x.Filter(Biquad.High(700), Biquad.Bell(1500, 1, 6), Biquad.Low(9000)).ToPeak(.9);
    }

    /// <summary>
    /// After five decays the noise is below 1 %, so the end makes no click.
    /// </summary>
    public static float[] Hat(double decay) =>
        Signal.Noise(new Random(3), decay * 5).Shape(t => Math.Exp(-t / decay)).Filter(Biquad.High(7000), Biquad.High(7000));
}
