using ContentBuilder.Sound.Signals;
using static ContentBuilder.Sound.Signals.Curve;

namespace ContentBuilder.Sound.Crowds;

/// <summary>The home crowd is unhappy. Times are seconds from the event.</summary>
internal static class Boos
{
    /// <summary>A foul, or a guest who takes his time.</summary>
    public static Stereo Foul() => Boo(28, 5.5, 420, 26, Through((0, .1), (.5, 1), (2.6, .8), (5.5, .1))).Render().Fade(2);

    public static Stereo AwayWin()
    {
        var anger = Through((0, .1), (1.2, 1), (8, .8), (12, .1));
        return Boo(30, 12, 480, 40, anger).Applaud(120, anger, 1.3).Render().Fade(2);
    }

    /// <summary>A groan, then boos; one far corner is happy.</summary>
    public static Stereo AwayGoal()
    {
        const double seconds = 8;
        var guests = new Crowd(531, seconds)
            .Scatter(Calls.Shouts(314, ["ea", "a", "eea"], .7, 2, 300, 1.2), t => 260 * Through((0, 0), (.3, 1), (4, .7), (seconds, .1))(t))
            .Render(1.6).Filter(Biquad.Low(2200));
        return Boo(31, seconds, 130, 9, Through((0, 0), (1.6, .2), (3, .8), (seconds, .15)))
            .Together(Calls.Groans(312), 260, .05, .2, .03)
            .Render().Mix(guests, .35).Fade(2);
    }

    /// <summary>The guests have had the ball for too long.</summary>
    public static Stereo AwayAttack(int take) => Boo(32 + 1000 * take, 14, 200, 24, Through((0, .15), (3, .8), (9, .9), (14, .1))).Render().Fade(2);

    private static Crowd Boo(int seed, double seconds, double people, double whistles, Func<double, double> anger) =>
        new Crowd(seed, seconds)
            .Scatter(Calls.Boos(seed * 10), t => people * anger(t))
            .Murmur(t => .3 * anger(t), -1)
            .Scatter(Calls.Whistles(seed * 10 + 1), t => whistles * anger(t), 2.2)
            .Close(Calls.Boos(seed * 10 + 2), t => 3 * anger(t), 3);

    private static Stereo Fade(this Stereo crowd, double seconds)
    {
        var length = crowd.Left.Seconds();
        return crowd.Shape(t => Signal.Ease(t / .1) * Signal.Ease((length - t) / seconds));
    }
}
