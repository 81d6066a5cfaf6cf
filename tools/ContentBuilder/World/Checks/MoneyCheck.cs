/*
 * Checks that the master league's tables have the rows and numbers they need. CheckRows covers
 * bonuses and season income, while Faults itself compares kept players with the squads, and the
 * growth stages of the player types with the tables for matches and seasons. Whatever they find
 * goes into one returned list.
 */
namespace ContentBuilder.World.Checks;

/// <summary>The master league's own tables.</summary>
internal static class MoneyCheck
{
    private static readonly string[] Bonuses =
        ["SuperLeague", "LeagueB", "LeagueC", "LeagueCup", "Champion", "LeagueSuperCup", "IntercontinentalSuperCup", "ClubWorldCup"];

    public static Faults Faults(GameTables tables)
    {
        var faults = new Faults();
        CheckRows(tables, "gamedata/MasterLeague/MatchBonus.csv", 10, Bonuses, faults);
        CheckRows(tables, "gamedata/MasterLeague/SeasonIncome.csv", 4, ["super", "B", "C"], faults);
        foreach (var row in tables.Read("gamedata/MasterLeague/MasterLeaguePlayer.csv"))
        {
            // The ids become text to match the cells of the table.
            var squad = tables.Squads[int.Parse(row[0])].Select(p => $"{p.Player}").ToHashSet();
            var kept = row[1].Split('|');
            // Distinct stops a repeat from filling a place: 7|7|8 names only two players and
            // fails.
            faults.Expect(kept.Distinct().Count() == 3 && kept.All(squad.Contains), $"team {row[0]} keeps players that it doesn't have");
        }

        const string development = "gamedata/MasterLeague/PlayerDevelopment/";
        // The second cell is a list such as a:1|b:2, and the stage is the part after the colon,
        // here 1 and 2.
        var stages = tables.Read(development + "playerTypes.csv").SelectMany(r => r[1].Split('|')).Select(p => p.Split(':')[1]).Distinct().ToArray();
        foreach (var table in (ReadOnlySpan<string>)["match.csv", "season.csv"])
            foreach (var stage in stages.Except(tables.Read(development + table).Select(r => r[0])))
                faults.Add($"{table} lacks the growth stage {stage}");
        return faults;
    }

    private static void CheckRows(GameTables tables, string table, int cells, string[] names, Faults faults)
    {
        var rows = tables.Read(table);
        // The first cell is the row's name, so 10 cells mean a name and nine numbers.
        faults.Expect(rows.All(r => r.Count == cells && r[1..].All(c => int.TryParse(c, out _))), $"{table}: a row that isn't {cells - 1} whole numbers");
        foreach (var name in names.Except(rows.Select(r => r[0]))) faults.Add($"{table} lacks {name}");
    }
}
