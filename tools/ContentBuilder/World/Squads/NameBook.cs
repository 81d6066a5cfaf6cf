using Platform;

namespace ContentBuilder.World.Squads;

/// <summary>First and last names by the regions of the world.</summary>
internal static class NameBook
{
    private const int MostTries = 20;

    private static readonly Dictionary<string, string[]> Areas = Data.NameTable("RegionalData.csv").ToDictionary(r => r[0], r => r[1].Split(','));
    private static readonly Dictionary<string, string[]> LastNames =
        Data.NameTable("lastname.csv").GroupBy(r => r[2]).ToDictionary(g => g.Key, g => g.Select(r => r[1]).ToArray());
    private static readonly Dictionary<string, string[]> Men = Data.Table("given.csv").ToDictionary(r => r[0], r => r[1].Split(' '));
    private static readonly Dictionary<string, string[]> Women =
        Data.Table("given.csv").Where(r => r[2].Length > 0).ToDictionary(r => r[0], r => r[2].Split(' '));
    private static readonly string[] Nicknames = Data.Lines("nicknames.txt");

    /// <summary>A name that nobody in <paramref name="taken"/> has, with a surname of his own unless the region has too few.</summary>
    /// <param name="spare">Draws the further tries, so that a clash of names changes nothing else of the player.</param>
    public static (string Short, string Full) Draw(Nation nation, bool female, Rng dice, Rng spare, Squadmates taken)
    {
        var name = Draw(nation, female, dice);
        for (var tries = 0; taken.Has(name.Short) || (tries < MostTries && taken.HasSurnameOf(name.Short)); tries++) name = Draw(nation, female, spare);
        taken.Add(name.Short);
        return name;
    }

    /// <summary>Spanish and Portuguese are spoken on both sides of the ocean, with different fashions.</summary>
    private static string[] FirstNames(Dictionary<string, string[]> names, Nation nation, string area) =>
        nation.Continent.EndsWith("America", StringComparison.Ordinal) && names.TryGetValue($"{area} America", out var own) ? own : names[area];

    private static (string Short, string Full) Draw(Nation nation, bool female, Rng dice)
    {
        if (nation.Name == "Brazil" && !female && dice.Chance(15))
        {
            var nickname = dice.Pick(Nicknames);
            return (nickname, nickname);
        }
        var area = dice.Pick(Areas[nation.Name]);
        var first = dice.Pick(FirstNames(female ? Women : Men, nation, area));
        var last = dice.Pick(LastNames[area]);
        return ($"{first[0]}. {last}", $"{first} {last}");
    }
}
