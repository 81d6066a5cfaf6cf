using ContentBuilder.Sound.Crowds;
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Music;

/// <summary>The tune of the menus: 64 bars in eight parts, 122 beats a minute. It is heard for hours, so it often changes and leaves room.</summary>
internal static class MenuTune
{
    private const double Beat = 60 / 122.0;
    private const int PartBeats = 32;

    private static readonly double[] BassRhythm = [0, .75, 1.5, 2.5, 3, 3.5];

    public static Stereo Make()
    {
        Stereo drums = Track(), front = Track(), back = Track(), stands = Track();
        for (var p = 0; p < MenuPart.All.Length; p++)
        {
            var (part, from) = (MenuPart.All[p], p * PartBeats);
            for (var b = 0; b < PartBeats; b++) Drum(drums, part, from + b);
            for (var bar = 0; bar < PartBeats / 4; bar++) Accompany(front, back, part, from, bar);
            if (part.Sung) stands.Mix(Stands(part, from * Beat));
            else Lead(front, part, from);
        }
        front.Shape(MakeRoom);
        back.Shape(MakeRoom);
        return drums.In(Room.Hall, .05).Mix(front.In(Room.Hall, .12)).Mix(back.In(Room.Hall, .3)).Mix(stands)
            .Filter(Biquad.High(32), Biquad.HighShelf(250, 3), Biquad.HighShelf(1800, 5));
    }

    private static Stereo Track() => new(MenuPart.All.Length * PartBeats * Beat, loop: true);

    private static void Drum(Stereo drums, MenuPart part, int beat)
    {
        var at = beat * Beat;
        if (part.Drums == 2 || part.Drums == 1 && beat % 4 == 0) drums.Add(Drums.Kick(), at, .7);
        if (part.Drums == 2 && beat % 2 == 1) drums.Add(Drums.Snare(), at, .36, .05);
        if (part.Drums > 0)
        {
            drums.Add(Drums.Hat(.022), at, .04, .3);
            drums.Add(Drums.Hat(.022), at + .27 * Beat, .04, .3);
            drums.Add(Drums.Hat(.09), at + .5 * Beat, .06, .3);
            drums.Add(Drums.Hat(.022), at + .77 * Beat, .04, .3);
        }
        // a roll leads into the next part
        if (part.Drums == 0 || beat % PartBeats != PartBeats - 1) return;
        for (var s = 0; s < 4; s++) drums.Add(Drums.Snare(), at + s / 4.0 * Beat, .16 + .05 * s);
    }

    private static void Accompany(Stereo front, Stereo back, MenuPart part, int from, int bar)
    {
        var (root, keys) = part.Chords[bar / 2];
        var at = (from + bar * 4) * Beat;
        if (part.Drums == 0) front.Add(new Synth(root, 4 * Beat, 500, 0, .05, 2, .006).Note(), at, .3);
        else
            foreach (var beat in BassRhythm) front.Add(new Synth(root, .42 * Beat, 700, .12, .004, 2, .006).Note(), at + beat * Beat, .42);
        for (var k = 0; k < keys.Length; k++) back.Add(new Synth(keys[k], 4 * Beat, part.Drums == 2 ? 1100 : 1800, 0, .09).Note(), at, .085, .5 * k - .75);
        // plucked notes that climb through the chord
        for (var s = 0; s < 8; s++)
        {
            var key = keys[(s * 3 + bar) % 4] + (s % 4 == 3 ? 12 : 0);
            back.Add(new Synth(key, .45 * Beat, 4200, .06, .003, 3).Note(), at + s / 2.0 * Beat, part.Drums == 2 ? .15 : .11, s % 2 == 0 ? -.7 : .7);
        }
    }

    private static void Lead(Stereo front, MenuPart part, int from)
    {
        foreach (var (at, length, key) in part.Lead)
        {
            front.Add(new Synth(key, length * Beat, 3600, .35, .012, 5).Note(), (from + at) * Beat, .26, .15);
            if (part.Doubled) front.Add(new Synth(key - 12, length * Beat, 2400, .4, .012, 3).Note(), (from + at) * Beat, .2, -.25);
        }
    }

    /// <summary>All tones step back a little at each stroke of the big drum.</summary>
    private static double MakeRoom(double t)
    {
        var beat = t / Beat;
        return MenuPart.All[(int)(beat / PartBeats) % MenuPart.All.Length].Drums < 2 ? 1 : 1 - .4 * Math.Exp(-(beat - Math.Floor(beat)) / .22);
    }

    private static Stereo Stands(MenuPart part, double at)
    {
        var crowd = new Crowd(40, MenuPart.All.Length * PartBeats * Beat, loop: true);
        var song = new Song("oooo", Synth.Hertz(50), Beat, [.. part.Lead.Select(static n => (n.At, n.Length, n.Key - 74))]);
        song.Sing(crowd, 41, 1, (at, 300));
        return crowd.Render(.6).ToLevel(.03);
    }
}
