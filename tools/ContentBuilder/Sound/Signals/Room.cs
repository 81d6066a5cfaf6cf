namespace ContentBuilder.Sound.Signals;

/// <summary>A place with echoes: noise that dies away, deep tones last, after the first answers of the walls.</summary>
internal sealed class Room
{
    private static readonly double[] Bands = [125, 500, 2000, 8000];

    /// <summary>An open bowl with fifty thousand seats.</summary>
    public static readonly Room Stadium = new(11, [3.4, 3, 2, .7], .06, [(.061, .9), (.094, .8), (.142, .7), (.215, .55), (.31, .45)]);

    public static readonly Room Hall = new(31, [1.4, 1.5, 1.2, .6], .018, [(.021, .5), (.037, .4)]);

    /// <param name="decay">seconds to silence at 125, 500, 2000 and 8000 Hz</param>
    private Room(int seed, double[] decay, double delay, (double Time, double Level)[] walls)
    {
        Left = new Echo(Response(new Random(seed), decay, delay, walls, 1));
        Right = new Echo(Response(new Random(seed + 1), decay, delay, walls, 1.04));
    }

    public Echo Left { get; }
    public Echo Right { get; }

    private static float[] Response(Random random, double[] decay, double delay, (double Time, double Level)[] walls, double skew)
    {
        var response = new float[Signal.Samples(delay + decay.Max() * 1.05)];
        foreach (var (hertz, seconds) in Bands.Zip(decay))
        {
            var tail = Signal.Noise(random, seconds * 1.05).Filter(Biquad.Band(hertz, .6));
            response.Mix(tail.Shape(t => Math.Exp(-6.91 * t / seconds) * Signal.Ease(t / .05)), delay);
        }
        response.Gain(1 / Math.Sqrt(response.Sum(static v => (double)v * v)));
        foreach (var (time, level) in walls)
        {
            // a stand is no wall: it answers with a short smear
            var smear = Signal.Noise(random, .012).Shape(static t => Math.Exp(-t / .004)).Filter(Biquad.Low(5000)).ToLevel();
            response.Mix(smear, time * skew, level * .045);
        }
        return response;
    }
}
