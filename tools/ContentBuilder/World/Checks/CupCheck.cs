/*
 * Checks the cups' rules, their editions and the list that orders the competitions, and returns
 * the faults found. Each edition is matched by its third cell to a row of rules and goes to
 * CheckEdition, which tests its groups and hosts. CupShape supplies the numbers of teams and
 * rounds for the bracket and the knock-out.
 */
namespace ContentBuilder.World.Checks;

internal static class CupCheck
{
    public static Faults Faults(GameTables tables)
    {
        var faults = new Faults();
        var rules = tables.Read("gamedata/CupRulesConfig.csv");
        var editions = tables.Read("gamedata/WorldCupGroups.csv");
        faults.ExpectUnique(rules.Select(r => r[0]), "cup");
        faults.ExpectUnique(editions.Select(e => $"{e[1]} {e[0]}"), "cup edition");
        foreach (var cup in rules)
        {
            faults.Expect(cup.Count == 18, $"{cup[0]}: {cup.Count} cells");
            foreach (var team in cup[2].Split(',')) faults.Expect(tables.TeamByKey.ContainsKey(team), $"{cup[0]}: unknown team {team}");
            faults.Expect(editions.Any(e => e[1] == cup[0]), $"{cup[0]} has no edition");
        }
        foreach (var edition in editions) CheckEdition(tables, rules.Find(r => r[0] == edition[2]), edition, faults);

        // The bracket window shows sixteen teams and a final in the seventh round.
        foreach (var row in tables.Read("gamedata/CupMode.csv", skipHeader: false).Select(r => r[0]).Append("worldCup_W"))
            faults.Expect(rules.Any(r => r[0] == row) && CupShape.Of(tables, row) is { KnockoutTeams: 16, Rounds: 7 },
                $"{row} can't be shown as a bracket of sixteen");

        // League rows carry an id before the name, so dropping their first cell puts the name
        // where cup rows have it.
        var competitions = rules.Concat(tables.Read("gamedata/League_new.csv").Select(l => l[1..])).Select(c => c[0]);
        var ordered = tables.Read("gamedata/CompetitionsOrder.csv").Select(o => o[0]);
        // Both sides are sorted, so missing, extra or repeated names fail, but not the sequence of
        // the rows.
        faults.Expect(competitions.Order().SequenceEqual(ordered.Order()), "the order of competitions doesn't name each once");
        return faults;
    }

    private static void CheckEdition(GameTables tables, List<string>? cup, List<string> edition, Faults faults)
    {
        var name = $"{edition[1]} {edition[0]}";
        // The rest reads the rules and the edition's cells up to index 11, so it can't go on
        // without them.
        if (cup is null || edition.Count != 12)
        {
            faults.Add($"{name}: unknown rules or wrong number of cells");
            return;
        }
        // Cells 3 to 10 hold up to eight groups; an empty cell is a group that isn't used.
        var groups = edition[3..11].Where(g => g.Length > 0).Select(g => g.Split(',')).ToArray();
        faults.Expect(groups.Length == int.Parse(cup[1]) && groups.All(g => g.Length == groups[0].Length),
            $"{name}: {groups.Length} groups, or groups of different sizes");
        faults.ExpectUnique(groups.SelectMany(g => g), name);
        foreach (var team in groups.SelectMany(g => g)) faults.Expect(tables.TeamByKey.ContainsKey(team), $"{name}: unknown team {team}");
        // One set bit means a power of two: 16 halves to 8, 4 and 2, while 12 (1100 in binary) has
        // two bits and fails.
        faults.Expect(int.PopCount(CupShape.Of(cup, edition).KnockoutTeams) == 1, $"{name}: the knock-out can't be halved down to a final");
        foreach (var host in edition[11].Split(',', StringSplitOptions.RemoveEmptyEntries))
            faults.Expect(tables.Nations.Contains(host), $"{name}: unknown host {host}");
    }
}
