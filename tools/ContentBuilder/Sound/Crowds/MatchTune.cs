/*
 * Builds the stereo loop that plays behind a match. Make fills one Crowd with murmur, scattered
 * and close calls, three songs and the claps, renders it, and then mixes in the drums. Songs,
 * claps and drums are all placed in beats times Beat, which keeps them on one grid.
 */
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Crowds;

/// <summary>The tune of a match is the stadium itself: a loop of murmur, songs, drums and claps.</summary>
internal static class MatchTune
{
    private const double Beat = .5;
    private const int Beats = 256;
    /// <summary>
    /// 256 beats of half a second make 128 s.
    /// </summary>
    private const double Seconds = Beats * Beat;

    /// <summary>
    /// Each of the three songs fills 16 beats, so verses that start 16 beats apart follow without a
    /// gap.
    /// </summary>
    private static readonly Song Slow = new("oooo", 165, Beat,
        [(0, 1, 0), (1, 1, 0), (2, 2, 5), (4, 1, 4), (5, 1, 2), (6, 2, 0), (8, 1, 0), (9, 1, 0), (10, 2, 7), (12, 1, 5), (13, 1, 4), (14, 2, 5)]);

    private static readonly Song Lively = new("ooao", 147, Beat,
        [(0, 1.5, 7), (1.5, .5, 7), (2, 1, 9), (3, 1, 7), (4, 1.5, 4), (5.5, .5, 4), (6, 2, 2), (8, 1.5, 5), (9.5, .5, 5), (10, 1, 7), (11, 1, 4), (12, 4, 0)]);

    private static readonly Song Proud = new("oaoo", 156, Beat,
        [(0, 3, 0), (3, 1, 2), (4, 3, 4), (7, 1, 2), (8, 2, 0), (10, 2, -3), (12, 4, -5)]);

    /// <summary>
    /// To is exclusive. The claps fall between songs, after beat 56 and after beat 172; the drums
    /// pause from 108 to 140, which leaves the first Proud verse without them.
    /// </summary>
    private static readonly (int From, int To)[] ClapBeats = [(60, 76), (180, 204)], DrumBeats = [(8, 108), (140, 240)];

    public static Stereo Make()
    {
        // Mood runs 5, 13 and 31 whole cycles and the swell of the claps has seven equal humps, so
        // these curves meet at the loop's seam. Mood stays within .52 and 1.48, so no rate turns
        // negative.
        var crowd = new Crowd(1, Seconds, loop: true)
            .Murmur(static t => .42 * Mood(t), -1)
            .Scatter(Calls.Shouts(101, ["e", "o", "a", "ao", "x"], .3, .9, 190, 1.15), static t => 120 * Mood(t))
            .Scatter(Calls.Whistles(102), static _ => .25, .5)
            .Close(Calls.Shouts(104, ["e", "o", "ei", "ao", "x"], .15, .6, 200, 1.2), static t => 4 * Mood(t), 2)
            .Close(Calls.Claps(105), static t => 4 + 14 * Math.Pow(Math.Sin(Math.PI * 7 * t / Seconds), 8), 2.6)
            .Close(Calls.Horns(106), static _ => .12, .5);
        // more join in with each verse, and some are tired in the last
        Slow.Sing(crowd, 110, .62, (8 * Beat, 90), (24 * Beat, 220), (40 * Beat, 350));
        Lively.Sing(crowd, 111, .62, (76 * Beat, 320), (92 * Beat, 160), (208 * Beat, 260), (224 * Beat, 380));
        Proud.Sing(crowd, 112, .62, (124 * Beat, 140), (140 * Beat, 380), (156 * Beat, 420));
        Clap(crowd);
        return crowd.Render(.75).Mix(Drums());
    }

    /// <summary>What happens on the pitch interests them more at one time than at another.</summary>
    private static double Mood(double t) =>
        1 + .18 * Math.Sin(2 * Math.PI * 5 * t / Seconds) + .16 * Math.Sin(2 * Math.PI * 13 * t / Seconds) + .14 * Math.Sin(2 * Math.PI * 31 * t / Seconds);

    /// <summary>Clap, clap, clap-clap, clap.</summary>
    private static void Clap(Crowd crowd)
    {
        var hands = Crowd.People(103, 160, Hands.Clap);
        foreach (var (from, to) in ClapBeats)
            for (var b = from; b < to; b++)
            {
                crowd.Together(hands, 260, b * Beat, .018, 0, 1.6);
                // Both ranges start on a multiple of 4, so the extra clap follows the third of
                // each four: 60, 61, 62, 62.5, 63.
                if (b % 4 == 2) crowd.Together(hands, 260, (b + .5) * Beat, .018, 0, 1.6);
            }
    }

    private static Stereo Drums()
    {
        var drums = new Stereo(Seconds, loop: true);
        var drum = Hands.Drum(74);
        foreach (var (from, to) in DrumBeats)
            for (var b = from; b < to; b++)
            {
                if (b % 2 == 0) drums.Add(drum, b * Beat, 1.1, -.3);
                // A pickup half a beat before each group of eight, such as 15.5 before 16.
                if (b % 8 == 7) drums.Add(drum, (b + .5) * Beat, 1.1, -.3);
            }
        return drums.Filter(Biquad.Low(900)).In(Room.Stadium, .8, .6);
    }
}
