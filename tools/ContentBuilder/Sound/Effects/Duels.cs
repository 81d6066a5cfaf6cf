using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Effects;

/// <summary>Players on the ground and on the ball.</summary>
internal static class Duels
{
    /// <summary>A touch in a run, with a step in the grass.</summary>
    public static float[] Dribble(int number)
    {
        var touch = new BallHit(.012 + .001 * (number % 3), .25 + .05 * number, .3, 1500 + 150 * number, .24).Make(20 + number);
        return touch.Mix(Impact.Brush(new Random(30 + number), .12, 600, 4500), .02, .16);
    }

    /// <summary>The slide, the ball, both bodies, and the slide's end.</summary>
    public static float[] Tackle(int take)
    {
        var random = new Random(70 + take);
        return new float[Signal.Samples(.62)]
            .Mix(Impact.Brush(random, .4, 700, 5200), 0, .16)
            .Mix(new BallHit(.011, .8, .3, 3500).Make(72 + take), .13, .9)
            .Mix(Impact.Ring(.2, .004, (62, .16, 1), (118, .1, .6)), .17, .8)
            .Mix(Impact.Brush(random, .34, 450, 3000), .22, .13)
            .FadeOut(.05).ToPeak();
    }

    /// <summary>Gloves on leather: a wide soft slap without the hollow tone of a kick.</summary>
    public static float[] Catch()
    {
        var random = new Random(8);
        return Impact.Ring(.35, .003, (88, .13, .9), (210, .08, .5), (430, .05, .25))
            .Mix(Impact.Slap(random, .009, 250, 2600), 0, 1.5)
            .Mix(Impact.Brush(random, .12, 900, 4000), .03, .035)
            .FadeOut(.05).ToPeak();
    }
}
