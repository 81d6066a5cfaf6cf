/*
 * Makes the click and the coin of the windows from decaying tones; the only noise has a fixed
 * seed, so each call gives the same sound.
 */
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Effects;

/// <summary>Sounds of windows.</summary>
internal static class Menu
{
    public static float[] Click() =>
        Impact.Ring(.07, .0004, (1850, .03, 1), (2790, .018, .5), (640, .035, .5)).Mix(Impact.Slap(new Random(2), .0007, 2500, 15000), 0, .25).ToPeak();

    /// <summary>A coin that touches another, lands, and settles.</summary>
    public static float[] Coin() =>
        new float[Signal.Samples(.8)].Mix(Disc(3150), 0, .55).Mix(Disc(3340), .075).Mix(Disc(3240), .21, .18).FadeOut(.2).ToPeak();

    /// <summary>
    /// The first two tones lie .6 % apart and shimmer, about 19 beats a second at 3150 Hz.
    /// </summary>
    private static float[] Disc(double hertz) => Impact.Ring(.7, .0003,
        (hertz, .55, 1), (hertz * 1.006, .5, .5), (hertz * 1.73, .4, .55), (hertz * 2.33, .28, .4), (hertz * 3.91, .12, .2), (hertz * 4.11, .1, .15));
}
