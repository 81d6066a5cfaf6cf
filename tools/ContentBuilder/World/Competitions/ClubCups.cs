namespace ContentBuilder.World.Competitions;

/// <summary>The cups that clubs play beside their leagues.</summary>
internal static class ClubCups
{
    private static readonly string[] Continents = [.. LeagueNation.All.Select(n => n.Nation.Continent).Distinct()];

    public static IEnumerable<Cup> All() =>
    [
        .. LeagueNation.All.Select(LeagueCup),
        .. LeagueNation.All.Select(SuperCup),
        .. Continents.Select(Champions),
        .. Continents.Select(InterCup),
        WorldCup(),
    ];

    private static Cup LeagueCup(LeagueNation nation) =>
        new($"{nation.Name}_Cup", CupKind.LeagueCup, Names(nation.Clubs), [new(1, [Names(nation.Clubs.Take(32))])]) { DrawRule = "UntilTheSemifinal" };

    private static Cup SuperCup(LeagueNation nation) =>
        new($"{nation.Name}_SuperCup", CupKind.LeagueSuperCup, Names(nation.Clubs), [new(1, [Names(nation.Clubs.Take(2))])]) { DrawRule = "Fixed" };

    /// <summary>
    /// Eight groups with return matches, clubs of one country as far apart as the field allows. A user's club that is not among them takes
    /// the place of the very first, so the weakest of a group stands there.
    /// </summary>
    private static Cup Champions(string continent)
    {
        var nations = Of(continent);
        var places = 32 / nations.Length;
        var field = nations.SelectMany(n => n.Clubs.Take(places)).OrderByDescending(c => c.Strength).ThenBy(c => c.Id).ToArray();
        var home = field.ToDictionary(c => c.Name, c => c.Home.Name);
        return new Cup($"{continent}_Champions", CupKind.Champion, Names(nations.SelectMany(n => n.Clubs)),
            [.. Enumerable.Range(1, 2).Select(id => new Edition(id, WeakestFirst(
                Draw.Groups(Names(field), 8, c => home[c], _ => 4 / nations.Length, Dice.For(Array.IndexOf(Continents, continent), Topic.ClubGroups, id)))))])
        {
            Groups = 8,
            GroupFormat = "double",
            KnockoutFormat = "double",
            AwayGoals = true,
        };
    }

    private static IReadOnlyList<IReadOnlyList<string>> WeakestFirst(IReadOnlyList<IReadOnlyList<string>> groups) =>
        [[.. groups[0].Reverse()], .. groups.Skip(1)];

    /// <summary>The continent's champion against one of the best clubs elsewhere: only those may be drawn as opponents.</summary>
    private static Cup InterCup(string continent)
    {
        var others = LeagueNation.All.Where(n => n.Nation.Continent != continent).SelectMany(n => n.Level(0).Take(6))
            .OrderByDescending(c => c.Strength).ThenBy(c => c.Id).ToArray();
        return new($"{continent}_InterCup", CupKind.IntercontinentalSuperCup, Names(others),
            [new(1, [[Best(continent, 0).Name, others[0].Name]])])
        { DrawRule = "Fixed" };
    }

    /// <summary>
    /// Four clubs of Asia play for two places in the semi-finals, where the champions of the other continents wait. A user takes the place
    /// of a club of his continent.
    /// </summary>
    private static Cup WorldCup() =>
        new("ClubWorldCup", CupKind.ClubWorldCup, Names(LeagueNation.All.SelectMany(n => n.Level(0))),
            [new(1, [[.. Enumerable.Range(0, 4).Select(place => Best("Asia", place).Name), Best("Europe", 0).Name, Best("South_America", 0).Name]])]);

    private static Club Best(string continent, int place) =>
        Of(continent).SelectMany(n => n.Clubs).OrderByDescending(c => c.Strength).ThenBy(c => c.Id).ElementAt(place);

    private static LeagueNation[] Of(string continent) => [.. LeagueNation.All.Where(n => n.Nation.Continent == continent)];

    private static string[] Names(IEnumerable<Club> clubs) => [.. clubs.Select(c => c.Name)];
}
