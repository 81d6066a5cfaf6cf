using static HV.CupRules;

namespace HV;

/// <summary>Orders the rows of a group table.</summary>
public static class PointRaceStatisticsHelper
{
    public static void Accumulation(CupMatchBase match, PointRaceStatistics row) => row.Accumulation(match);

    /// <summary>By points, then by each condition among those who are still level. Rows that stay level keep their order.</summary>
    /// <param name="matchGeter">The fixtures among some teams.</param>
    public static void CalculateRank(
        IEnumerable<RankSortCondition> conditions, List<PointRaceStatistics> rank, Func<List<int>, List<CupMatchBase>> matchGeter)
    {
        var runs = Runs(rank, MostFirst(static row => row.score));
        foreach (var condition in conditions)
            runs = [.. runs.SelectMany(run => run.Count < 2 ? [run] : Runs(run, ComparerOf(condition, run, matchGeter)))];
        rank.Clear();
        rank.AddRange(runs.SelectMany(static run => run));
    }

    /// <summary>The rows in order, cut where two neighbours differ.</summary>
    private static List<List<PointRaceStatistics>> Runs(List<PointRaceStatistics> rows, IComparer<PointRaceStatistics> comparer)
    {
        var runs = new List<List<PointRaceStatistics>>();
        foreach (var row in rows.Order(comparer))
        {
            if (runs.Count == 0 || comparer.Compare(runs[^1][^1], row) != 0) runs.Add([]);
            runs[^1].Add(row);
        }
        return runs;
    }

    private static IComparer<PointRaceStatistics> ComparerOf(
        RankSortCondition condition, List<PointRaceStatistics> run, Func<List<int>, List<CupMatchBase>> matchGeter) => condition switch
        {
            RankSortCondition.Goal => MostFirst(static row => row.goal),
            RankSortCondition.GD => MostFirst(static row => row.goalDifference),
            RankSortCondition.AG => MostFirst(static row => row.awayGoal),
            RankSortCondition.Point => MostFirst(static _ => 0),
            _ => new SameScoreComparer(matchGeter([.. run.Select(static row => row.teamId)]), condition),
        };

    private static StatisticsComparison MostFirst(Func<PointRaceStatistics, int> count) => new((x, y) => count(y).CompareTo(count(x)));
}
