/*
 * Loads a weighted list of weathers per nation from a CSV file and draws from it by seed. Load has
 * to run first, since a nation without a list gets cloudless.
 */
namespace HV;

/// <summary>How often each weather occurs in each nation.</summary>
public static class WeatherConfigs
{
    public enum Weather { None, cloudless, cloudy, rain, snow }

    private static readonly Dictionary<string, List<(Weather Weather, int Weight)>> configs = [];

    public static void Load()
    {
        configs.Clear();
        foreach (var row in Util.ReadCsv("gamedata/Weather.csv", true))
            configs.Add(row[0], [.. row[1].Split(',').Select(Read)]);
    }

    /// <summary>The same seed always gives the same weather.</summary>
    public static Weather RandomGet(string nation, int seed) =>
        configs.TryGetValue(nation, out var weights) ? RandomGet(weights, seed) : Weather.cloudless;

    /// <summary>
    /// The draw walks down the weights: with cloudy 3 and rain 1, a draw of 3 is not below 3,
    /// becomes 0 and hits rain.
    /// </summary>
    public static Weather RandomGet(IReadOnlyList<(Weather Weather, int Weight)> weights, int randomSeed)
    {
        var drawn = new Rng(randomSeed).Range(0, weights.Sum(w => w.Weight));
        foreach (var (weather, weight) in weights)
        {
            if (drawn < weight) return weather;
            drawn -= weight;
        }
        return Weather.cloudless;
    }

    /// <summary>
    /// Reads a part such as "rain:3"; a name that differs from the enum's, even in case, makes
    /// Enum.Parse throw.
    /// </summary>
    private static (Weather, int) Read(string part)
    {
        var pair = part.Split(':');
        return (Enum.Parse<Weather>(pair[0].Trim()), IntUS.Parse(pair[1]));
    }
}
