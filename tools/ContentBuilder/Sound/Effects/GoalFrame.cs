using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Effects;

internal static class GoalFrame
{
    /// <summary>Tones of an aluminium tube of 120 mm that is pressed oval, three-cornered and so on.</summary>
    private static readonly (double Hertz, double Seconds, double Level)[] Tube = [(549, 1.15, 1), (1554, .8, .65), (2980, .45, .35), (4815, .25, .16)];

    public static float[] Post(int take)
    {
        const double seconds = 1.4;
        var random = new Random(15 * take);
        // the bar is longer than the posts
        var tune = take > 1 ? .93 : 1;
        var tones = new List<(double, double, double)> { (231, .5, .5), (372, .4, .35) };
        foreach (var tone in Tube)
            for (var k = 0; k < 5; k++) // it swings lengthwise too, which splits each tone
                tones.Add((tone.Hertz * tune * (1 + .021 * k * k + .004 * random.Gauss()), tone.Seconds / (1 + .35 * k), tone.Level / (1 + .9 * k)));
        return Impact.Ring(seconds, .0015, [.. tones]).ToPeak()
            .Mix(new BallHit(.008, .9, .5, 6000).Make(16), 0, .8)
            .FadeOut(.2).ToPeak();
    }

    /// <summary>The ball pulls the cords tight, a thousand small snaps in a breath of air; then the net falls back.</summary>
    public static float[] Net(int take)
    {
        const double seconds = .95;
        var random = new Random(160 + take);
        var pull = Curve.Through((0, 0), (.05, 1), (.16, .75), (.34, .15), (.45, .3), (.6, .12), (seconds, 0));
        var air = Signal.Noise(random, seconds).Shape(t => pull(t) * pull(t)).Filter(Biquad.High(900), Biquad.Low(6500), Biquad.Bell(2600, .8, 5));
        var x = new float[Signal.Samples(seconds)].Mix(air, 0, .45);
        for (var t = 0.0; t < seconds - .05; t += random.Gap(40 + 1500 * pull(t)))
        {
            var snap = Signal.Noise(random, .008).Shape(static s => Math.Exp(-s / .0012)).Filter(Biquad.Band(random.Between(1400, 6500), 2.5));
            x.Mix(snap, t, random.Between(.1, 1) * pull(t));
        }
        return x.Mix(Impact.Ring(.3, .01, (70, .2, 1), (130, .12, .5)), .02, .25).ToPeak();
    }
}
