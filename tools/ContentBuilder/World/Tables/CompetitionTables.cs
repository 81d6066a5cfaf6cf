using ContentBuilder.World.Competitions;

namespace ContentBuilder.World.Tables;

/// <summary>Leagues, cups, careers and their calendars.</summary>
internal static class CompetitionTables
{
    public static void Write(FootballWorld world, string folder)
    {
        WriteLeagues(folder);
        WriteCareers(world, folder);
        WriteCups(world.Cups, folder);
        WriteOrder(world.Cups, folder);
    }

    private static void WriteLeagues(string folder)
    {
        // Saves of the first version read the old name.
        foreach (var name in (ReadOnlySpan<string>)["League_new.csv", "League.csv"])
            CsvFile.Write(Path.Combine(folder, "gamedata", name),
                "id,name,teams,capacity,nation,logo,format,trophy,promoted,firstRelegated,cups,scorerTrophy,assisterTrophy",
                League.All.Select(LeagueRow));
        CsvFile.Write(Path.Combine(folder, "gamedata/MasterLeague/League_variant.csv"), "id,name,teams,capacity,promoted,firstRelegated",
            League.All.Select(l => VariantRow(l, l.FirstRelegated)));
        CsvFile.Write(Path.Combine(folder, "gamedata/ClubMode/League_variant.csv"), "id,name,teams,capacity,promoted,firstRelegated,cups",
            League.All.Where(l => l.Level == 0).Select(l => VariantRow(l, l.Clubs.Count + 1).Append(l.Cups)));
    }

    private static object[] LeagueRow(League l) =>
    [
        l.Id, l.Key, Teams(l), l.Clubs.Count, l.Nation.Name, $"logo_{l.Key}", 0, $"trophy_{l.Key}",
        l.Level == 0 ? 4 : l.Promoted, l.FirstRelegated, l.Cups, $"shooter_{l.Letter}", $"assist_{l.Letter}",
    ];

    private static object[] VariantRow(League l, int firstRelegated) => [l.Id, l.Key, Teams(l), l.Clubs.Count, l.Promoted, firstRelegated];

    private static string Teams(League league) => string.Join(',', league.Clubs.Select(c => c.Name));

    private static void WriteCareers(FootballWorld world, string folder)
    {
        CsvFile.Write(Path.Combine(folder, "gamedata/MasterLeague/RegionalLeague.csv"), null,
            LeagueNation.All.Select((n, i) => new object[] { n.Name, string.Join(',', League.All.Where(l => l.Nation == n).Select(l => l.Key)), i + 1 }));
        CsvFile.Write(Path.Combine(folder, "gamedata/ClubMode/RegionalLeague.csv"), null,
            LeagueNation.All.Select((n, i) => new object[] { n.Name, League.KeyOf(n, 0), i + 1 }));
        foreach (var league in League.All)
        {
            WriteCalendar(world, league, Path.Combine(folder, "gamedata/MasterLeague/Fixtures"));
            if (league.Level == 0) WriteCalendar(world, league, Path.Combine(folder, "gamedata/ClubMode/Fixtures"));
        }
        CsvFile.Write(Path.Combine(folder, "gamedata/MasterLeague/MasterLeaguePlayer.csv"), "team,players",
            world.Teams.Where(t => t.Id > 20000).Select(t => new object[] { t.Id, string.Join('|', KeptPlayers.Of(t)) }));
        CsvFile.Write(Path.Combine(folder, "gamedata/Weather.csv"), "nation,weights", LeagueNation.All.Select(n => new object[] { n.Name, n.Weather }));
    }

    private static void WriteCalendar(FootballWorld world, League league, string folder)
    {
        var keys = league.Cups.Split('|').Select(c => c.Split(',')[0]).ToHashSet();
        var rounds = Season.Rounds(league, world.Cups.Where(c => keys.Contains(c.Key)));
        CsvFile.Write(Path.Combine(folder, $"{league.Key}.csv"), null, rounds.Prepend(["2022/1/1", "0"]));
    }

    private static void WriteCups(IReadOnlyList<Cup> cups, string folder)
    {
        CsvFile.Write(Path.Combine(folder, "gamedata/CupRulesConfig.csv"),
            "type,groups,teams,groupFormat,thirdPlace,knockoutFormat,finalFormat,awayGoals,"
            + "logo,name,order,circumvention,draw,progressed,banned,trophy,targetRounds,kind",
            cups.Select(RulesRow));
        CsvFile.Write(Path.Combine(folder, "gamedata/WorldCupGroups.csv"), "id,type,rules,group1,group2,group3,group4,group5,group6,group7,group8,host",
            cups.SelectMany(cup => cup.Editions.Select(e => EditionRow(cup, e))));
        CsvFile.Write(Path.Combine(folder, "gamedata/CupMode.csv"), null,
            cups.Where(c => c.Kind == CupKind.National && c.Key != "worldCup_W").Select(c => new object[] { c.Key }));
        // Careers play every cup by its own rules.
        CsvFile.Write(Path.Combine(folder, "gamedata/MasterLeague/CupRulesConfig_variant.csv"), "type,unused,knockoutFormat,finalFormat,targetRounds", []);
    }

    private static object[] RulesRow(Cup c) =>
    [
        c.Key, c.Groups, string.Join(',', c.Teams), c.GroupFormat, c.ThirdPlace ? 1 : 0, c.KnockoutFormat, "oneMatch", c.AwayGoals ? 1 : 0,
        $"logo_{c.Key}", c.Key, c.Kind == CupKind.Champion ? "Point,Relationship,GD,Goal" : "Point,GD,Goal,Relationship",
        c.Kind == CupKind.National && c.Teams.Count > 40 ? "FirstRoundCircumvention" : "NonCircumvention",
        c.DrawRule, c.BestThirds ? "TopTwoAndBestOfThird" : "TopTwo", "", $"trophy_{c.Key}", 0, c.Kind,
    ];

    private static IEnumerable<object> EditionRow(Cup cup, Edition e) =>
        [e.Id, cup.Key, cup.Key, .. Enumerable.Range(0, 8).Select(i => i < e.Groups.Count ? string.Join(',', e.Groups[i]) : ""), e.Host];

    private static void WriteOrder(IReadOnlyList<Cup> cups, string folder)
    {
        var leagues = League.All.OrderBy(l => l.Level).ThenBy(l => l.Id).Select(l => new object[] { l.Key, "league", 1 });
        var clubCups = cups.Where(c => c.Kind != CupKind.National)
            .Select(c => new object[] { c.Key, "cup", c.Kind is CupKind.LeagueCup or CupKind.Champion ? 1 : "" });
        // a nation's players win no awards
        var national = cups.Where(c => c.Kind == CupKind.National).Select(c => new object[] { c.Key, "nationalCup", "" });
        CsvFile.Write(Path.Combine(folder, "gamedata/CompetitionsOrder.csv"), "id,type,playerRankings", [.. leagues, .. clubCups, .. national]);
    }
}
