using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Crowds;

/// <summary>Thousands of people: some dozens of single voices, scattered in time, place and pitch, over a bed of those far away.</summary>
internal sealed class Crowd(int seed, double seconds, bool loop = false)
{
    // the spectrum of shouting
    private static readonly (double Hertz, double Decibels)[] Bands =
        [(160, -13), (320, -6), (560, -1), (850, 0), (1250, -3), (1900, -4), (2900, -6), (4400, -7), (7000, -8)];

    private readonly Random random = new(seed);
    private readonly Stereo near = new(seconds, loop), aside = new(seconds, loop), across = new(seconds, loop);

    /// <summary>Different people who do the same; each is made once and heard many times.</summary>
    public static float[][] People(int seed, int count, Func<Random, float[]> make)
    {
        var people = new float[count][];
        Parallel.For(0, count, i => people[i] = make(new Random(seed * 1000 + i)));
        return people;
    }

    /// <param name="perSecond">how many begin in a second, over time</param>
    public Crowd Scatter(float[][] people, Func<double, double> perSecond, double gain = 1)
    {
        for (var t = 0.0; t < seconds;)
        {
            var many = perSecond(t);
            if (many < .05)
            {
                t += .02;
                continue;
            }
            t += random.Gap(many);
            Place(random.Pick(people), t, gain, 1 + .036 * random.Gauss());
        }
        return this;
    }

    /// <summary>Those beside the microphones, heard one by one above the others.</summary>
    public Crowd Close(float[][] people, Func<double, double> perSecond, double gain)
    {
        for (var t = random.Gap(1); t < seconds; t += random.Gap(Math.Max(.2, perSecond(t))))
            if (perSecond(t) > .02) near.Add(random.Pick(people), t, gain * random.Between(.5, 1), random.Between(-1, 1), 1 + .036 * random.Gauss());
        return this;
    }

    /// <summary>All at one moment, some a little late.</summary>
    public Crowd Together(float[][] people, int count, double at, double late, double detune, double gain = 1)
    {
        for (var i = 0; i < count; i++) Place(random.Pick(people), at + late * Math.Abs(random.Gauss()), gain, 1 + detune * random.Gauss());
        return this;
    }

    /// <summary>Everyone claps at his own pace, near four a second.</summary>
    /// <param name="share">how many of the people clap, over time</param>
    public Crowd Applaud(int people, Func<double, double> share, double gain)
    {
        var hands = People(seed * 10 + 3, 160, Hands.Clap);
        for (var p = 0; p < people; p++)
        {
            var (reserve, clap) = (random.NextDouble(), random.Pick(hands));
            var pace = 1 / Math.Clamp(4 + .6 * random.Gauss(), 2.4, 5.6);
            for (var t = random.Between(0, pace); t < seconds; t += pace * (1 + .05 * random.Gauss()))
                if (share(t) > reserve) Place(clap, t, gain);
        }
        return this;
    }

    /// <summary>Ten thousand distant voices are noise that breathes a little in each of its bands.</summary>
    public Crowd Murmur(Func<double, double> level, double brightness = 0)
    {
        Parallel.Invoke(() => Murmur(across.Left, new Random(seed * 2)), () => Murmur(across.Right, new Random(seed * 2 + 1)));
        return this;

        void Murmur(float[] side, Random dice)
        {
            foreach (var (hertz, decibels) in Bands)
                side.Mix(Band(dice, hertz, level), 0, 6 * Signal.Decibels(decibels + brightness * Math.Log2(hertz / 850)));
        }
    }

    /// <summary>Distance dulls and blurs: each part of the stands has its own share of the bowl's echo.</summary>
    public Stereo Render(double echo = 1)
    {
        Parallel.Invoke(
            () => near.Filter(Biquad.Low(12000)).In(Room.Stadium, .25 * echo),
            () => aside.Filter(Biquad.Low(10000, .6)).In(Room.Stadium, .55 * echo, .9),
            () => across.Filter(Biquad.Low(6800, .55)).In(Room.Stadium, .9 * echo, .7));
        return near.Mix(aside).Mix(across).Filter(Biquad.High(110));
    }

    /// <summary>A few sit near the microphone, some in the same stand, most across the pitch.</summary>
    private void Place(float[] x, double at, double gain, double speed = 1)
    {
        switch (random.NextDouble())
        {
            case < .06: near.Add(x, at, gain * random.Between(.35, .8), random.Between(-.9, .9), speed); break;
            case < .36: aside.Add(x, at + .03, gain * random.Between(.15, .35), random.Between(-.8, .8), speed); break;
            default: across.Add(x, at + random.Between(.1, .3), gain * random.Between(.06, .15), random.Between(-.5, .5), speed); break;
        }
    }

    /// <summary>Its waves fit into the length, so that a loop closes.</summary>
    private float[] Band(Random dice, double hertz, Func<double, double> level)
    {
        (double Turns, double Start, double Depth)[] waves =
        [
            (Math.Round(.31 * seconds), dice.Between(0, 6), .1),
            (Math.Round(1.1 * seconds + dice.Next(3)), dice.Between(0, 6), .1),
            (Math.Round(3.3 * seconds + dice.Next(5)), dice.Between(0, 6), .12),
        ];
        var x = Signal.Noise(dice, seconds);
        var (first, second) = (Biquad.Band(hertz, 1.6), Biquad.Band(hertz, 1.6));
        for (var i = loop ? x.Length - Signal.Rate : x.Length; i < x.Length; i++) second.Run(first.Run(x[i]));
        var (breath, change) = (0.0, 0.0);
        for (var i = 0; i < x.Length; i++)
        {
            if (i % 64 == 0)
            {
                var next = Breath((double)i / Signal.Rate);
                if (i == 0) breath = next;
                change = (next - breath) / 64;
            }
            breath += change;
            x[i] = (float)(second.Run(first.Run(x[i])) * breath);
        }
        return x;

        double Breath(double t) => level(t) * (1 + waves.Sum(w => w.Depth * Math.Sin(2 * Math.PI * w.Turns * t / seconds + w.Start)));
    }
}
