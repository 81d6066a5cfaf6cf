namespace ContentBuilder.World.Competitions;

/// <summary>
/// Tournaments of national teams. The game's bracket window shows sixteen teams and a final in the seventh round, so
/// each has three rounds of groups and four of knock-out.
/// </summary>
internal static class NationalCups
{
    private static readonly (string Continent, int Places)[] WorldPlaces =
        [("Europe", 14), ("South_America", 5), ("North_America", 3), ("Africa", 5), ("Asia", 5)];

    public static IEnumerable<Cup> All()
    {
        yield return World("worldCup", women: false, (2018, "Japan"), (2022, "England"), (2026, "Argentina"), (2030, "Morocco"));
        yield return World("worldCup_W", women: true, (2023, "Sweden"), (2027, "Canada"));
        yield return Continental("Europe_Nations", ["Europe"], (2024, "Poland"), (2028, "Netherlands"));
        yield return Continental("America_Nations", ["South_America", "North_America"], (2024, "Colombia"), (2028, "Mexico"));
    }

    private static Cup World(string key, bool women, params (int Year, string Host)[] editions)
    {
        // the women's teams are offered in this order
        var nations = Nation.All.Where(n => !women || n.WomenId > 0).OrderBy(n => n.Name, StringComparer.Ordinal).ToArray();
        return new Cup(key, CupKind.National, [.. nations.Select(n => Key(n, women))],
            [.. editions.Select(e => new Edition(e.Year, WorldGroups(nations, women, e.Year, e.Host), e.Host))])
        {
            Groups = 8,
            ThirdPlace = true,
            DrawRule = "WorldCup",
        };
    }

    private static Cup Continental(string key, string[] continents, params (int Year, string Host)[] editions)
    {
        var nations = Nation.All.Where(n => continents.Contains(n.Continent)).ToArray();
        return new Cup(key, CupKind.National, [.. nations.Select(n => n.Name)],
            [.. editions.Select(e => new Edition(e.Year, ContinentalGroups(nations, e.Year, e.Host), e.Host))])
        {
            Groups = 6,
            BestThirds = true,
        };
    }

    private static IReadOnlyList<IReadOnlyList<string>> WorldGroups(Nation[] nations, bool women, int year, string host)
    {
        var field = women
            ? Ranked(nations, women, year, host).ToList()
            : [.. WorldPlaces.SelectMany(c => Ranked(nations.Where(n => n.Continent == c.Continent), women, year, host).Take(c.Places))];
        var teams = Ranked(field, women, year, host).Select(n => Key(n, women)).ToArray();
        return Draw.Groups(teams, 8, key => Named(key).Continent, continent => continent == "Europe" ? 2 : 1, Dice.For(year, Topic.WorldGroups));
    }

    private static IReadOnlyList<IReadOnlyList<string>> ContinentalGroups(Nation[] nations, int year, string host)
    {
        var teams = Ranked(nations, women: false, year, host).Take(24).Select(n => n.Name).ToArray();
        return Draw.Groups(teams, 6, key => key, _ => 1, Dice.For(year, Topic.ContinentGroups));
    }

    /// <summary>The form of that year: hosts first, then by strength with a little luck.</summary>
    private static IEnumerable<Nation> Ranked(IEnumerable<Nation> nations, bool women, int year, string host) => nations
        .OrderByDescending(n => n.Name == host)
        .ThenByDescending(n => (women ? n.WomenStrength : n.MenStrength) * 10 + Dice.For(n.MenId, Topic.Form, year).Bell(25))
        .ThenBy(n => n.MenId);

    private static string Key(Nation nation, bool women) => women ? nation.Name + "_W" : nation.Name;

    private static Nation Named(string key) => Nation.Named(key.EndsWith("_W", StringComparison.Ordinal) ? key[..^2] : key);
}
