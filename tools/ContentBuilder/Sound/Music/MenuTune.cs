using ContentBuilder.Sound.Crowds;
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Music;

/// <summary>The tune of the menus: 32 bars in four parts, 122 beats a minute, in D.</summary>
internal static class MenuTune
{
    private const double Beat = 60 / 122.0;
    private const int Beats = 128, PartBeats = 32;

    /// <summary>Bass and notes, two bars each: D, B minor, G, A.</summary>
    private static readonly (int Root, int[] Keys)[] Chords = [(38, [62, 66, 69, 74]), (35, [62, 66, 71, 74]), (43, [62, 67, 71, 74]), (45, [61, 64, 69, 73])];

    private static readonly double[] BassRhythm = [0, .75, 1.5, 2.5, 3, 3.5];

    private static readonly (double At, double Length, int Key)[] Melody =
    [
        (0, 1, 74), (1.5, .5, 76), (2, 1.5, 78), (4, 1, 81), (5.5, .5, 78), (6, 1.5, 76),
        (8, 1, 74), (9.5, .5, 76), (10, 1.5, 78), (12, 1, 76), (13, 1, 74), (14, 1.5, 71),
        (16, 1, 79), (17.5, .5, 78), (18, 1.5, 76), (20, 1, 74), (21, 1, 76), (22, 1.5, 78),
        (24, 1, 76), (25.5, .5, 78), (26, 1.5, 81), (28, 3.5, 76),
    ];

    public static Stereo Make()
    {
        Stereo drums = Track(), front = Track(), back = Track();
        for (var b = 0; b < Beats; b++) Drum(drums, b);
        for (var bar = 0; bar < Beats / 4; bar++) Accompany(front, back, bar);
        foreach (var (at, length, key) in Melody)
        {
            front.Add(new Synth(key, length * Beat, 3600, .35, .012, 5).Note(), (PartBeats + at) * Beat, .26, .1);
            front.Add(new Synth(key, length * Beat, 3600, .35, .012, 5).Note(), (3 * PartBeats + at) * Beat, .26, .1);
            front.Add(new Synth(key - 12, length * Beat, 2400, .4, .012, 3).Note(), (3 * PartBeats + at) * Beat, .2, -.2);
        }
        front.Shape(MakeRoom);
        back.Shape(MakeRoom);
        return drums.In(Room.Hall, .05).Mix(front.In(Room.Hall, .12)).Mix(back.In(Room.Hall, .3)).Mix(Stands()).Filter(Biquad.High(32));
    }

    private static Stereo Track() => new(Beats * Beat, loop: true);

    /// <summary>The third part begins almost without drums.</summary>
    private static bool IsThin(double beat) => beat is >= 2 * PartBeats and < 2.5 * PartBeats;

    private static void Drum(Stereo drums, int beat)
    {
        var at = beat * Beat;
        if (!IsThin(beat) || beat % 4 == 0) drums.Add(Drums.Kick(), at, .85);
        if (!IsThin(beat) && beat % 2 == 1) drums.Add(Drums.Snare(), at, .42, .05);
        if (beat >= 16)
        {
            drums.Add(Drums.Hat(.022), at, .1, .3);
            drums.Add(Drums.Hat(.022), at + .27 * Beat, .1, .3);
            drums.Add(Drums.Hat(.09), at + .5 * Beat, .16, .3);
            drums.Add(Drums.Hat(.022), at + .77 * Beat, .1, .3);
        }
        if (beat % PartBeats != PartBeats - 1) return;
        for (var s = 0; s < 4; s++) drums.Add(Drums.Snare(), at + s / 4.0 * Beat, .2 + .06 * s);
    }

    private static void Accompany(Stereo front, Stereo back, int bar)
    {
        var (root, keys) = Chords[bar / 2 % Chords.Length];
        var (at, part) = (bar * 4 * Beat, bar / 8);
        if (!IsThin(bar * 4))
            foreach (var beat in BassRhythm) front.Add(new Synth(root, .42 * Beat, 700, .12, .004, 2, .006).Note(), at + beat * Beat, .55);
        foreach (var key in keys) back.Add(new Synth(key, 4 * Beat, part == 2 ? 1800 : 1100, 0, .09).Note(), at, .085, (key % 5 - 2) * .3);
        // plucked notes that climb through the chord
        for (var s = 0; s < 8; s++)
        {
            var key = keys[(s * 3 + bar) % 4] + (s % 4 == 3 ? 12 : 0);
            back.Add(new Synth(key, .45 * Beat, 4200, .06, .003, 3).Note(), at + s / 2.0 * Beat, part == 0 ? .1 : .15, s % 2 == 0 ? -.5 : .5);
        }
    }

    /// <summary>All tones step back a little at each stroke of the big drum.</summary>
    private static double MakeRoom(double t)
    {
        var beat = t / Beat;
        return IsThin(beat) ? 1 : 1 - .45 * Math.Exp(-(beat - Math.Floor(beat)) / .22);
    }

    /// <summary>The stands hum along in the third part.</summary>
    private static Stereo Stands()
    {
        var crowd = new Crowd(40, Beats * Beat, loop: true);
        var song = new Song("oooo", Synth.Hertz(50), Beat, [.. Melody.Select(static n => (n.At, n.Length, n.Key - 74))]);
        song.Sing(crowd, 41, 1, (2 * PartBeats * Beat, 300));
        return crowd.Render(.6).ToLevel(.04);
    }
}
