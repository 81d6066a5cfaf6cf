using System.Globalization;

namespace Bench.Match;

/// <summary>The command line: [--shots FOLDER --at MINUTE,MINUTE... --size WIDTHxHEIGHT --near].</summary>
internal sealed record MatchOptions(string? Shots, float[] At, int Width, int Height, bool Near)
{
    public static MatchOptions Parse(string[] words)
    {
        var options = new MatchOptions(null, [1, 3, 10], 1280, 720, false);
        for (var i = 0; i < words.Length; i++)
        {
            options = words[i] switch
            {
                "--near" => options with { Near = true },
                "--shots" => options with { Shots = words[++i] },
                "--at" => options with { At = Array.ConvertAll(words[++i].Split(','), static s => float.Parse(s, CultureInfo.InvariantCulture)) },
                "--size" => Size(options, words[++i].Split('x')),
                _ => throw new ArgumentException($"{words[i]} is unknown"),
            };
        }
        return options;
    }

    private static MatchOptions Size(MatchOptions options, string[] parts) =>
        options with { Width = int.Parse(parts[0], CultureInfo.InvariantCulture), Height = int.Parse(parts[1], CultureInfo.InvariantCulture) };
}
