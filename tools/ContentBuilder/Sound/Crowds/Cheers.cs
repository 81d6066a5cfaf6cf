/*
 * Builds each cheer as a chain on a Crowd: layers of voices, claps and murmur are added, Render
 * filters them and gives them echo, and Shape sets the final volume over time. Whatever belongs to
 * the crowd, songs included, must be added before Render; the drums bring their own echo and are
 * mixed in after it. Scatter, Together, Close and Applaud draw from one seeded Random, so changing
 * their order or number changes what follows, while the same code gives the same choices again.
 */
using ContentBuilder.Sound.Signals;
using static ContentBuilder.Sound.Signals.Curve;

namespace ContentBuilder.Sound.Crowds;

/// <summary>The home crowd is happy, or hopes to be. Times are seconds from the event.</summary>
internal static class Cheers
{
    /// <summary>
    /// In each note the first two numbers add up to the start of the next, as in 2 + 1.5 = 3.5; the
    /// last one ends at 16.
    /// </summary>
    private static readonly Song Victory = new("oooo", 196, .46,
    [
        (0, 1, 0), (1, 1, 4), (2, 1.5, 7), (3.5, .5, 5), (4, 1, 4), (5, 1, 2), (6, 2, 0),
        (8, 1, 0), (9, 1, 4), (10, 1.5, 9), (11.5, .5, 7), (12, 1, 5), (13, 1, 2), (14, 2, 0),
    ]);

    private static readonly Song GoalSong = new("aoao", 175, .42,
    [
        (0, 1, 0), (1, 1, 0), (2, 1, 4), (3, 1, 4), (4, 1.5, 7), (5.5, .5, 5), (6, 2, 4),
        (8, 1, 5), (9, 1, 5), (10, 1, 4), (11, 1, 4), (12, 1.5, 2), (13.5, .5, 4), (14, 2, 0),
    ]);

    /// <summary>The roof comes off within half a second and stays off for five; then they sing and clap.</summary>
    public static Stereo Goal(int take)
    {
        const double seconds = 18, song = 7.2;
        // One curve drives murmur, shouts, whistles and volume, so they swell and sink together:
        // 900 shouts a second at .25 s, 360 at 8 s.
        var roar = Through((0, .3), (.25, 1), (4.5, .9), (8, .4), (seconds, .12));
        var shouts = Calls.Shouts(171, ["ea", "a", "eea", "ao", "oe"], .8, 2.6, 300, 1.25);
        // Takes 1 and 2 get the seeds 1017 and 2017. The seeds of the voices stay fixed, so both
        // takes use the same people, placed differently.
        var crowd = new Crowd(17 + 1000 * take, seconds)
            .Murmur(t => .9 * roar(t), 1.5)
            .Together(shouts, 1400, 0, .15, .036)
            .Scatter(shouts, t => 900 * roar(t))
            .Scatter(Calls.Whistles(172), t => 3 * roar(t), .5)
            .Close(Calls.Shouts(173, ["ea", "eei", "a", "ei"], .4, 1.5, 360, 1.35), t => 7 * roar(t), 5)
            .Close(Calls.Horns(174), Through((2, 0), (3, .7), (9, .5), (seconds, .1)), 1.2)
            .Applaud(900, Through((2.5, 0), (6, .8), (10, .7), (seconds, .2)), 1.6);
        GoalSong.Sing(crowd, 175, .8, (song, 700));
        // The floor of .35 keeps the song from sinking with the roar: at 8 s the roar is .4, but
        // the volume is still .35 + .65 * .4 = .61.
        return crowd.Render().Mix(Drums(song, GoalSong.Beat, 16, seconds)).Shape(t => (.35 + .65 * roar(t)) * Signal.Ease((seconds - t) / 3));
    }

    /// <summary>The home team attacks: the noise is there within a second and waits for a shot.</summary>
    public static Stereo Attack(int take)
    {
        const double seconds = 16;
        var hope = Through((0, .5), (.5, .9), (11, .8), (seconds, .15));
        return new Crowd(25 + 1000 * take, seconds)
            .Murmur(t => .7 * hope(t), .5)
            .Scatter(Calls.Shouts(251, ["e", "o", "a", "ao", "ei"], .5, 1.6, 240, 1.15), t => 520 * hope(t))
            .Scatter(Calls.Whistles(252), t => 2 * hope(t), .4)
            .Close(Calls.Shouts(253, ["o", "ei", "a", "ao"], .25, .8, 260, 1.3), t => 4 * hope(t), 4)
            .Applaud(350, t => .7 * hope(t), 1.3)
            .Render().Shape(t => (.25 + .75 * hope(t)) * Signal.Ease(t / .25) * Signal.Ease((seconds - t) / 3));
    }

    /// <summary>Everybody gasps at once, then hands go to heads and the try is applauded.</summary>
    public static Stereo AlmostGoal(int take)
    {
        const double seconds = 6.5;
        // The gasps start at .04 s or later, since lateness is never negative. Each clapper joins
        // while the share exceeds his random reserve: none at .9 s, about 1200 of 1500 at 2.8 s.
        return new Crowd(26 + 1000 * take, seconds)
            .Together(Calls.Gasps(261), 1900, .04, .16, .03)
            .Murmur(Through((0, .08), (.3, .5), (1, .5), (2.4, .16), (seconds, .05)), -1)
            .Applaud(1500, Through((.9, 0), (1.5, .1), (2.8, .8), (4.5, .6), (seconds, .1)), 4)
            .Render().Shape(t => Signal.Ease((seconds - t) / 1.6));
    }

    public static Stereo Applause()
    {
        const double seconds = 10;
        // Clapping leads here, with about 2340 of 2600 people at 1.2 s. Render(.7) lowers the echo
        // of all three distances, for those across the pitch from .9 to .63.
        return new Crowd(27, seconds)
            .Applaud(2600, Through((0, .1), (1.2, .9), (6, .8), (seconds, .15)), 2)
            .Murmur(Through((0, .05), (1.5, .16), (7, .12), (seconds, .04)))
            .Scatter(Calls.Shouts(272, ["ea", "o", "a"], .4, 1.1, 250, 1.2), static _ => 14, .9)
            .Scatter(Calls.Whistles(273), static _ => .8, .5)
            .Render(.7).Shape(t => Signal.Ease(t / .2) * Signal.Ease((seconds - t) / 2.5));
    }

    /// <summary>The home team has won: a roar that turns into a song with a drum.</summary>
    public static Stereo Win()
    {
        const double seconds = 18, song = 4.6;
        var roar = Through((0, .1), (.5, 1), (4, .8), (8, .4), (seconds, .2));
        var shouts = Calls.Shouts(291, ["ea", "a", "eea", "oe"], .8, 2.4, 290, 1.25);
        var crowd = new Crowd(29, seconds)
            .Murmur(t => .8 * roar(t), 1)
            .Together(shouts, 900, 0, .2, .036)
            .Scatter(shouts, t => 650 * roar(t))
            .Applaud(800, Through((1, .1), (4, .7), (seconds, .4)), 1.4);
        Victory.Sing(crowd, 294, .85, (song, 900));

        // Unlike after a goal, the roar doesn't steer the volume here; only the last 3.5 seconds
        // fade.
        return crowd.Render().Mix(Drums(song, Victory.Beat, 26, seconds)).Shape(t => Signal.Ease((seconds - t) / 3.5));
    }

    /// <summary>On every second beat of a song.</summary>
    private static Stereo Drums(double at, double beat, int beats, double seconds)
    {
        var (drums, drum) = (new Stereo(seconds), Hands.Drum(74));
        // The step of 2 halves the count: 16 beats give 8 strokes, 26 give 13.
        for (var b = 0; b < beats; b += 2) drums.Add(drum, at + b * beat, 3, .2);
        return drums.In(Room.Stadium, .6);
    }
}
