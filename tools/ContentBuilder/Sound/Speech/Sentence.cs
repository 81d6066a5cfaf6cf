using System.Text.RegularExpressions;
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Speech;

/// <summary>One sentence with melody and timing of a commentator. A star behind a word draws out its vowel, two stars draw it far out.</summary>
internal sealed partial class Sentence
{
    private const double Margin = .02, Drawn = .32, FarDrawn = .8;

    /// <summary>The share of a vowel that tells the word. It is never drawn out.</summary>
    private const double Onset = .4;

    private readonly Mood mood;
    private readonly float[] voice;
    private readonly Phone[] phones;
    private readonly PitchTrack pitch;
    private readonly Dictionary<Phone, double> drawn = [];
    private readonly double begin, end, closing;

    public Sentence(string text, Mood mood)
    {
        this.mood = mood;
        (voice, phones) = SpeechEngine.Read(text.Replace("*", ""));
        pitch = new PitchTrack(voice, phones);
        foreach (Match word in StarredWord.Matches(text)) Draw(word.Groups[1].Value, word.Groups[2].Length > 1 ? FarDrawn : Drawn);
        begin = phones[0].IsPause ? Math.Max(0, phones[0].To - Margin) : 0;
        end = Math.Min(voice.Seconds(), phones[^1].IsPause ? phones[^1].From + 2 * Margin : phones[^1].To);
        // a question ends high, and what goes on ends level
        closing = text[^1] switch { '?' => 3, '.' or '!' => -mood.Fall, _ => 0 };
    }

    public float[] Speak()
    {
        var x = new VoiceChanger(voice, pitch, Stretch, Lift, mood.Effort).Make();
        var seconds = x.Seconds();
        return x.Shape(t => Signal.Ease(t / .006) * Signal.Ease((seconds - t) / .03));
    }

    /// <summary>Finds the word by its sounds and keeps how long its main vowel is to last.</summary>
    private void Draw(string word, double seconds)
    {
        var sounds = SpeechEngine.Read(word).Phones.Where(static p => !p.IsPause).Select(static p => p.Name).ToArray();
        for (var i = 0; i + sounds.Length <= phones.Length; i++)
        {
            var here = phones[i..(i + sounds.Length)];
            if (!here.Select(static p => p.Name).SequenceEqual(sounds)) continue;
            drawn[here.Where(static p => p.IsVowel).MaxBy(static p => p.Seconds)] = seconds;
            return;
        }
        throw new InvalidDataException($"The drawn-out word {word} is not found in its sentence.");
    }

    private Phone At(double time) => phones.FirstOrDefault(p => time < p.To);

    private double Stretch(double time)
    {
        if (time < begin || time > end) return .02;
        var phone = At(time);
        if (!drawn.TryGetValue(phone, out var seconds)) return phone.IsPause ? .5 : mood.Pace;
        var held = time > phone.From + Onset * phone.Seconds;
        return held ? (seconds / phone.Seconds - Onset * mood.Pace) / (1 - Onset) : mood.Pace;
    }

    /// <summary>From the engine's even voice to the mood's: its melody is widened and laid over an arch.</summary>
    private double Lift(double time)
    {
        var hertz = pitch.At(time);
        var own = hertz > 0 ? Math.Clamp(hertz / pitch.Middle, .8, 1.3) : 1;
        var share = Math.Clamp((time - begin) / (end - begin), 0, 1);
        var steps = mood.Arch * Math.Sin(Math.PI * Math.Pow(share, .8)) + closing * share * share;
        var phone = At(time);
        if (drawn.ContainsKey(phone)) steps += Call((time - phone.From) / phone.Seconds);
        return mood.Hertz * Math.Pow(own, mood.Range) * Signal.Semitones(steps) / (hertz > 0 ? hertz : pitch.Middle);
    }

    /// <summary>Up, held with a tremble, and let go.</summary>
    private static double Call(double share) =>
        1.5 * Signal.Ease(share / .25) - 2.5 * Signal.Ease((share - .6) / .4) + .25 * Math.Sin(2 * Math.PI * 6.3 * share);

    [GeneratedRegex(@"([\w']+)(\*+)")]
    private static partial Regex StarredWord { get; }
}
