using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Crowds;

/// <summary>The voice of one spectator.</summary>
/// <param name="Size">above 1 for a short tract, which lifts the vowels</param>
/// <param name="Pitch">factor on what a man would sing</param>
/// <param name="Softness">highest strong overtone in Hz</param>
internal sealed record Throat(double Size, double Pitch, double Roughness, double Breath, double Softness)
{
    // control values change every so many samples
    private const int Step = 32;

    // the five resonances in Hz of a man who shouts
    private static readonly Dictionary<char, double[]> Vowels = new()
    {
        ['a'] = [830, 1350, 2600, 3500, 4500],
        ['e'] = [600, 1850, 2600, 3500, 4500],
        ['i'] = [360, 2200, 2950, 3600, 4600],
        ['o'] = [560, 920, 2550, 3400, 4400],
        ['u'] = [380, 820, 2400, 3300, 4300],
        ['x'] = [580, 1300, 2500, 3400, 4400], // none in particular
    };

    private static readonly double[] Widths = [110, 130, 180, 260, 350];

    /// <summary>Of ten spectators seven are men.</summary>
    public static Throat Anyone(Random random)
    {
        var woman = random.NextDouble() < .28;
        var size = (woman ? 1.17 : 1) * (1 + .05 * random.Gauss());
        return new(size, woman ? 1.55 : 1, random.Between(0, .5), random.Between(.03, .15), random.Between(2000, 5000));
    }

    /// <param name="vowels">one gliding into the next over the whole length</param>
    public float[] Shout(Random random, string vowels, double seconds, Func<double, double> hertz, Func<double, double> level)
    {
        var x = new float[Signal.Samples(seconds)];
        var mouth = new Biquad[Widths.Length];
        var tilt = Biquad.Low(Softness, .6);
        double period = random.NextDouble(), jitter = 1, force = 1, drift = 0, pitch = 0, loudness = 0, change = 0;
        var (tremble, start) = (random.Between(4.5, 6.5), random.Between(0, 6));
        for (var i = 0; i < x.Length; i++)
        {
            if (i % Step == 0)
            {
                var t = (double)i / Signal.Rate;
                Shape(mouth, vowels, t / seconds);
                drift = .99 * drift + .0014 * random.Gauss();
                pitch = hertz(t) * (1 + .012 * Math.Sin(2 * Math.PI * tremble * t + start) + drift) / Signal.Rate;
                change = (level(t + (double)Step / Signal.Rate) - loudness) / Step;
            }
            loudness += change;
            period += pitch * jitter;
            if (period >= 1)
            {
                period--;
                jitter = 1 + .012 * random.Gauss();
                force = Math.Max(.2, 1 + (.08 + .4 * Roughness) * random.Gauss());
            }
            var value = tilt.Run(Pulse(period) * force + Breath * (period < .6 ? 1 : .4) * (random.NextDouble() * 2 - 1)) * loudness;
            for (var k = 0; k < mouth.Length; k++) value = mouth[k].Run(value);
            x[i] = (float)value;
        }
        return x.Filter(Biquad.High(110), Biquad.HighShelf(1800, 8), Biquad.HighShelf(3800, 11), Biquad.HighShelf(6000, 14)).ToLevel();
    }

    /// <summary>The cords open slowly for 60 % of a period and close with a snap.</summary>
    private static double Pulse(double period)
    {
        var open = period / .6;
        if (open >= 1) return 0;
        var fourth = open * open * open * open;
        return Math.Cos(Math.PI / 2 * open) - 2.2 * fourth * fourth;
    }

    private void Shape(Biquad[] mouth, string vowels, double share)
    {
        var at = share * vowels.Length - .5;
        var first = (int)Math.Clamp(Math.Floor(at), 0, vowels.Length - 1);
        var (from, to) = (Vowels[vowels[first]], Vowels[vowels[Math.Min(first + 1, vowels.Length - 1)]]);
        var way = Signal.Ease((at - first - .25) * 2);
        for (var k = 0; k < mouth.Length; k++) mouth[k].Tune((from[k] + (to[k] - from[k]) * way) * Size, Widths[k]);
    }
}
