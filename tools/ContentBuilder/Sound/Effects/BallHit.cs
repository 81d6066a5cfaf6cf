using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Effects;

/// <summary>A ball of 11 cm radius is struck.</summary>
/// <param name="Contact">seconds that boot or head push it</param>
/// <param name="Hardness">of the slap on its skin</param>
/// <param name="Hollow">how much the air inside answers</param>
/// <param name="Brightness">highest tone of the slap in Hz</param>
internal sealed record BallHit(double Contact, double Hardness, double Hollow, double Brightness, double Seconds = .32)
{
    public float[] Make(int seed)
    {
        var random = new Random(seed);
        var tune = 1 + .03 * random.Gauss();
        var x = Push();
        x.Mix(Impact.Ring(Seconds, .002,
            (95 * tune, .085, .3), (172 * tune, .075, .5), (290 * tune, .055, .75), (455 * tune, .04, .8), (690 * tune, .03, .55)));
        // the first tones of air in a ball of this size
        x.Mix(Impact.Ring(Seconds, .001, (1032 * tune, .06, .5), (1658 * tune, .045, .35), (2230 * tune, .035, .25)), 0, Hollow);
        x.Mix(Impact.Slap(random, .0045, 350, Brightness), .0005, Hardness * 2.2);
        // the microphones at the pitch leave out the rumble of the ground
        x.Filter(Biquad.High(100), Biquad.High(100)).ToPeak(1 + 2.5 * Hardness);
        // a hard kick has more body under the same peak
        for (var i = 0; i < x.Length; i++) x[i] = MathF.Tanh(x[i]);
        return x.FadeOut(.05).ToPeak();
    }

    /// <summary>The pressure follows the force: in and out, and once more softly.</summary>
    private float[] Push()
    {
        var x = new float[Signal.Samples(Seconds)];
        var contact = Signal.Samples(Contact);
        for (var i = 0; i < contact * 2; i++)
        {
            var rebound = i < contact ? .6 : .2 * (2 - i / (double)contact);
            x[i] = (float)(rebound * Math.Sin(2 * Math.PI * i / contact));
        }
        return x;
    }
}
