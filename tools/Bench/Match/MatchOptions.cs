using System.Globalization;
using HV;

namespace Bench.Match;

/// <summary>The command line: [--shots FOLDER --at MINUTE,MINUTE... --size WIDTHxHEIGHT --near --teams HOME,AWAY --hour HOUR --weather rain|snow].</summary>
internal sealed record MatchOptions(string? Shots, float[] At, int Width, int Height, bool Near)
{
    /// <summary>Ids of the home and the away team.</summary>
    public int[] Teams { get; private init; } = [10001, 10026];

    public int Hour { get; private init; } = 13;
    public WeatherConfigs.Weather Weather { get; private init; } = WeatherConfigs.Weather.cloudless;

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
                "--teams" => options with { Teams = Array.ConvertAll(words[++i].Split(','), static s => int.Parse(s, CultureInfo.InvariantCulture)) },
                "--hour" => options with { Hour = int.Parse(words[++i], CultureInfo.InvariantCulture) },
                "--weather" => options with { Weather = Enum.Parse<WeatherConfigs.Weather>(words[++i]) },
                "--size" => Size(options, words[++i].Split('x')),
                _ => throw new ArgumentException($"{words[i]} is unknown"),
            };
        }
        return options;
    }

    private static MatchOptions Size(MatchOptions options, string[] parts) =>
        options with { Width = int.Parse(parts[0], CultureInfo.InvariantCulture), Height = int.Parse(parts[1], CultureInfo.InvariantCulture) };
}
