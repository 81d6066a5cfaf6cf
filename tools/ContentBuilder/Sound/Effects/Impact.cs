using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Effects;

/// <summary>What all blows are made of.</summary>
internal static class Impact
{
    /// <summary>A body that was struck rings in its own tones; each dies away within its seconds.</summary>
    public static float[] Ring(double seconds, double attack, params ReadOnlySpan<(double Hertz, double Seconds, double Level)> tones)
    {
        var x = new float[Signal.Samples(seconds)];
        foreach (var tone in tones)
            for (var i = 0; i < x.Length; i++)
            {
                var t = (double)i / Signal.Rate;
                x[i] += (float)(tone.Level * Math.Sin(2 * Math.PI * tone.Hertz * t) * Math.Exp(-6.91 * t / tone.Seconds) * Math.Min(1, t / attack));
            }
        return x;
    }

    /// <summary>Noise that starts at once and is gone within milliseconds.</summary>
    public static float[] Slap(Random random, double decay, double low, double high) =>
        Signal.Noise(random, decay * 11).Shape(t => Math.Min(1, t / .0006) * Math.Exp(-t / decay)).Filter(Biquad.High(low), Biquad.Low(high));

    /// <summary>Studs and cloth that brush over the grass.</summary>
    public static float[] Brush(Random random, double seconds, double low, double high) =>
        Signal.Noise(random, seconds)
            .Shape(t => Math.Pow(Math.Sin(Math.PI * Math.Min(1, t / seconds)), 1.4) * (.75 + .25 * random.Gauss()))
            .Filter(Biquad.High(low), Biquad.Low(high)).ToPeak();

    public static float[] FadeOut(this float[] x, double seconds)
    {
        var length = x.Seconds();
        return x.Shape(t => Signal.Ease((length - t) / seconds));
    }
}
