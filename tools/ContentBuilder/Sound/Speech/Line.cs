using System.Globalization;
using System.Text.RegularExpressions;
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Speech;

/// <summary>What the commentator says at one kind of moment.</summary>
public sealed partial record Line(string Name, int Excitement, string Text)
{
    private const double Tail = .25;

    /// <summary>From the hand-written list: name, excitement and text between bars. A name's further wordings are numbered from 2.</summary>
    public static IReadOnlyList<Line> English { get; } =
    [
        .. File.ReadLines(Path.Combine(ProjectRoot.Path, "tools/ContentBuilder/Sound/Speech/Lines.en.txt"))
            .Where(static row => row.Length > 0 && row[0] != '#')
            .Select(static row => row.Split('|', StringSplitOptions.TrimEntries))
            .GroupBy(static cells => cells[0])
            .SelectMany(static wordings => wordings.Select(static (cells, i) =>
                new Line(i > 0 ? $"{cells[0]}_{i + 1}" : cells[0], int.Parse(cells[1], CultureInfo.InvariantCulture), cells[2]))),
        .. TeamNames.Lines,
    ];

    // a voice needs no more
    public Clip Clip => new(Name, Mood.All[Excitement].Loudness, false, () => [Speak()]) { Rate = Signal.Rate / 2 };

    private float[] Speak()
    {
        var mood = Mood.All[Excitement];
        var parts = Sentences.Matches(Text).Select(s => new Sentence(s.Value.Trim(), mood).Speak()).ToArray();
        var x = new float[Signal.Samples(parts.Sum(static p => p.Seconds()) + mood.Breath * (parts.Length - 1) + Tail)];
        var at = 0.0;
        foreach (var part in parts)
        {
            x.Mix(part, at);
            at += part.Seconds() + mood.Breath;
        }
        return Broadcast.Send(x, mood.Effort, seed: Text.Length);
    }

    [GeneratedRegex("[^.!?]+[.!?]?")]
    private static partial Regex Sentences { get; }
}
