using static HV.CupRules;

namespace HV;

/// <summary>The first knock-out round after the groups. Each two teams of an answer meet, the first at home.</summary>
internal static class KnockoutDraw
{
    /// <summary>The groups whose winner and runner-up meet.</summary>
    private static readonly (int Winner, int RunnerUp)[] AsianPairs = [(0, 2), (1, 3), (2, 0), (3, 1), (5, 7), (6, 4), (4, 6), (7, 5)];

    /// <param name="tables">The teams of each group, the best first.</param>
    /// <param name="thirds">The third-placed teams that go on, the best first.</param>
    public static List<TeamsData> AfterGroups(CupRules rules, List<List<TeamsData>> tables, List<TeamsData> thirds, Rng rng)
    {
        if (rules.drawRules == KnockoutDrawRules.WorldCup) return Fixed(tables, Neighbours(tables.Count));
        if (rules.drawRules == KnockoutDrawRules.AsianChampionsCup) return Fixed(tables, AsianPairs);

        var winners = tables.ConvertAll(static table => table[0]);
        var runnersUp = tables.ConvertAll(static table => table[1]);
        var pairs = new List<TeamsData>();
        foreach (var third in thirds)
        {
            if (tables.Find(table => !table.Contains(third) && winners.Contains(table[0])) is not [var winner, ..]) continue;
            winners.Remove(winner);
            pairs.AddRange(winner, third);
        }
        Balance(winners, runnersUp);
        return [.. pairs, .. Drawn(rules, winners, runnersUp, rng)];
    }

    /// <summary>The runner-up is at home first, so that the winner has the return leg.</summary>
    public static List<TeamsData> Drawn(CupRules rules, List<TeamsData> winners, List<TeamsData> runnersUp, Rng rng)
    {
        winners = rng.Shuffled(winners);
        runnersUp = rng.Shuffled(runnersUp);
        if (rules.circumventionRules == KnockoutCircumventionRules.FirstRoundCircumvention) PartContinents(winners, runnersUp);
        return [.. runnersUp.Zip(winners).SelectMany(static pair => new[] { pair.First, pair.Second })];
    }

    private static IEnumerable<(int Winner, int RunnerUp)> Neighbours(int groups)
    {
        var firsts = Enumerable.Range(0, groups / 2).Select(static pair => 2 * pair).ToList();
        return [.. firsts.Select(static group => (group, group + 1)), .. firsts.Select(static group => (group + 1, group))];
    }

    private static List<TeamsData> Fixed(List<List<TeamsData>> tables, IEnumerable<(int Winner, int RunnerUp)> pairs) =>
        [.. pairs.SelectMany(pair => new[] { tables[pair.Winner][0], tables[pair.RunnerUp][1] })];

    /// <summary>Winners who were given a third are missing from their pot; runners-up fill it.</summary>
    private static void Balance(List<TeamsData> winners, List<TeamsData> runnersUp)
    {
        if ((winners.Count + runnersUp.Count) % 2 != 0) return;
        while (winners.Count < runnersUp.Count)
        {
            winners.Add(runnersUp[^1]);
            runnersUp.RemoveAt(runnersUp.Count - 1);
        }
    }

    private static void PartContinents(List<TeamsData> winners, List<TeamsData> runnersUp)
    {
        var pairs = Math.Min(winners.Count, runnersUp.Count);
        for (var pair = 0; pair < pairs; pair++)
        {
            for (var tries = 1; tries <= pairs && Clash(pair, pair); tries++)
            {
                var other = (pair + tries) % pairs;
                if (!Clash(other, pair) && !Clash(pair, other)) (winners[pair], winners[other]) = (winners[other], winners[pair]);
            }
        }

        bool Clash(int winner, int runnerUp) => winners[winner].classification == runnersUp[runnerUp].classification;
    }
}
