using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Speech;

/// <summary>Takes a voice apart into its single pulses and sets them anew: other melody and timing, same vowels.</summary>
/// <param name="stretch">factor on the length, by time in the old voice</param>
/// <param name="lift">factor on the pitch, by time in the old voice</param>
/// <param name="effort">above 0 the voice gets hoarse</param>
internal sealed class VoiceChanger(float[] voice, PitchTrack pitch, Func<double, double> stretch, Func<double, double> lift, double effort)
{
    private const int ClockStep = 64;

    private readonly record struct Pulse(int At, int Length, bool Voiced);

    private readonly double hoarseness = .04 * effort;

    public float[] Make()
    {
        var clock = Clock();
        var pulses = Pulses();
        var made = new float[(int)clock[^1]];
        var random = new Random(pulses.Count);
        int tick = 0, next = 0;
        double unsteady = 1, strength = 1;
        for (var to = 0.0; to < clock[^1];)
        {
            while (tick < clock.Length - 2 && clock[tick + 1] <= to) tick++;
            var from = (tick + (to - clock[tick]) / (clock[tick + 1] - clock[tick])) * ClockStep;
            while (next < pulses.Count - 2 && pulses[next + 1].At <= from) next++;
            var (a, b) = (pulses[next], pulses[Math.Min(next + 1, pulses.Count - 1)]);
            var share = Math.Clamp((from - a.At) / Math.Max(1, b.At - a.At), 0, 1);
            // noise can't be blended with a pulse
            if (!a.Voiced || !b.Voiced) share = Math.Round(share);
            strength = strength == 1 ? 1 - hoarseness : 1;
            Set(made, a, to, (1 - share) * strength);
            Set(made, b, to, share * strength);
            // a held vowel is never quite steady
            unsteady = .7 * unsteady + .3 * (1 + .012 * random.Gauss());
            var length = a.Length * (1 - share) + b.Length * share;
            to += (share < .5 ? a : b).Voiced ? length * unsteady / lift(from / Signal.Rate) : length;
        }
        return made;
    }

    /// <summary>Where in the new voice each moment of the old one lands.</summary>
    private double[] Clock()
    {
        var clock = new double[voice.Length / ClockStep + 2];
        for (var i = 1; i < clock.Length; i++) clock[i] = clock[i - 1] + ClockStep * stretch((i - 1.0) * ClockStep / Signal.Rate);
        return clock;
    }

    /// <summary>One for each swing of the vocal cords, one every 5 ms where they rest.</summary>
    private List<Pulse> Pulses()
    {
        var pulses = new List<Pulse>();
        var sign = voice.Sum(static v => (double)v * v * v) < 0 ? -1 : 1;
        for (var at = 0; at < voice.Length;)
        {
            var hertz = pitch.At((double)at / Signal.Rate);
            var length = hertz > 0 ? (int)(Signal.Rate / hertz) : Signal.Samples(PitchTrack.Step);
            if (hertz > 0) at = Peak(at, length, sign, pulses is [.., { Voiced: true }]);
            if (pulses.Count > 0 && at <= pulses[^1].At) at = pulses[^1].At + length;
            if (at >= voice.Length) break;
            pulses.Add(new(at, length, hertz > 0));
            at += length;
        }
        return pulses;
    }

    /// <summary>The highest point of this swing; one that follows another is near the expected place.</summary>
    private int Peak(int expected, int length, int sign, bool follows)
    {
        var (from, to) = follows ? (expected - length / 6, expected + length / 6) : (expected, expected + length);
        var (best, height) = (expected, double.MinValue);
        for (var i = Math.Max(0, from); i < Math.Min(to, voice.Length); i++)
        {
            var value = sign * voice[i] - (follows ? .02 * Math.Abs(i - expected) / length : 0);
            if (value > height) (best, height) = (i, value);
        }
        return best;
    }

    private void Set(float[] made, Pulse pulse, double at, double gain)
    {
        if (gain < .001) return;
        for (var k = -pulse.Length; k < pulse.Length; k++)
        {
            var (from, to) = (pulse.At + k, (int)Math.Round(at) + k);
            if (from >= 0 && from < voice.Length && to >= 0 && to < made.Length)
                made[to] += (float)(voice[from] * gain * (.5 + .5 * Math.Cos(Math.PI * k / pulse.Length)));
        }
    }
}
