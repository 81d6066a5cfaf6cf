using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Speech;

/// <summary>The pitch of a voice every 5 ms; 0 where it has none.</summary>
internal sealed class PitchTrack
{
    public const double Step = .005;

    private const double Window = .04, Lowest = 65, Highest = 280;

    // pitch needs no high tones
    private const int Coarse = 4;
    private const double CoarseRate = (double)Signal.Rate / Coarse;

    private readonly double[] hertz;

    public PitchTrack(float[] voice, Phone[] phones)
    {
        hertz = Smooth(Measure(voice));
        foreach (var vowel in phones.Where(static p => p.IsVowel)) Bridge(vowel);
        var voiced = hertz.Where(static f => f > 0).Order().ToArray();
        Middle = voiced.Length > 0 ? voiced[voiced.Length / 2] : 120;
    }

    public double Middle { get; }

    public double At(double time) => hertz[Math.Clamp((int)(time / Step + .5), 0, hertz.Length - 1)];

    /// <summary>The shift by which the voice resembles itself most.</summary>
    private static double[] Measure(float[] voice)
    {
        var window = (int)(Window * CoarseRate);
        var (shortest, longest) = ((int)(CoarseRate / Highest), (int)(CoarseRate / Lowest));
        var x = new double[voice.Length / Coarse + window + longest];
        for (var i = 0; i < voice.Length / Coarse; i++)
            for (var k = 0; k < Coarse; k++) x[i] += voice[i * Coarse + k];
        var silence = x.Max(static v => v * v) * 4e-4 * window;

        var pitch = new double[(int)(voice.Seconds() / Step) + 1];
        for (var h = 0; h < pitch.Length; h++)
        {
            var from = (int)(h * Step * CoarseRate) - window / 2;
            if (from < 0 || from + window + longest >= x.Length) continue;
            var here = x.AsSpan(from, window);
            var power = Product(here, here);
            if (power < silence) continue;
            var (best, at) = (.6, 0);
            for (var shift = shortest; shift <= longest; shift++)
            {
                var there = x.AsSpan(from + shift, window);
                var likeness = Product(here, there) / Math.Sqrt(power * Product(there, there) + 1e-12);
                // a period fits twice as well as its double
                if (likeness > best * 1.02) (best, at) = (likeness, shift);
            }
            if (at > 0) pitch[h] = CoarseRate / at;
        }
        return pitch;
    }

    private static double Product(Span<double> a, Span<double> b)
    {
        var sum = 0.0;
        for (var i = 0; i < a.Length; i++) sum += a[i] * b[i];
        return sum;
    }

    /// <summary>The middle of five values drops single slips to another octave.</summary>
    private static double[] Smooth(double[] pitch)
    {
        var smooth = (double[])pitch.Clone();
        for (var i = 2; i < pitch.Length - 2; i++) smooth[i] = pitch[(i - 2)..(i + 3)].Order().ElementAt(2);
        return smooth;
    }

    /// <summary>A vowel has a pitch throughout, also where none was found.</summary>
    private void Bridge(Phone vowel)
    {
        for (var i = (int)(vowel.From / Step) + 2; i < vowel.To / Step - 1 && i < hertz.Length; i++)
            if (hertz[i] == 0) hertz[i] = hertz[i - 1];
    }
}
