/*
 * Builds a small table from the matches it is given and compares two teams by one figure of it.
 * The constructor adds each match to the rows of both its teams, and Compare then only reads those
 * rows.
 */
using static HV.CupRules;

namespace HV;

/// <summary>Compares level teams by their matches with each other, the better first.</summary>
public sealed class SameScoreComparer : IComparer<PointRaceStatistics>
{
    private readonly Dictionary<int, PointRaceStatistics> localStatistics = [];
    private readonly RankSortCondition sortCondition;

    public SameScoreComparer(List<CupMatchBase> matchs, RankSortCondition sortCondition)
    {
        this.sortCondition = sortCondition;
        foreach (var match in matchs)
        {
            Row(match.homeId).Accumulation(match);
            Row(match.awayId).Accumulation(match);
        }
    }

    /// <summary>
    /// The counts are compared in reverse so that the larger sorts first: 6 against 3 gives a
    /// negative result. A team without a row here counts as level.
    /// </summary>
    public int Compare(PointRaceStatistics? x, PointRaceStatistics? y) =>
        localStatistics.TryGetValue(x!.teamId, out var first) && localStatistics.TryGetValue(y!.teamId, out var second)
            ? Count(second).CompareTo(Count(first))
            : 0;

    private PointRaceStatistics Row(int team) => localStatistics.GetValueOrDefault(team) ?? (localStatistics[team] = new PointRaceStatistics(team));

    private int Count(PointRaceStatistics row) => sortCondition switch
    {
        RankSortCondition.Relationship => row.score,
        RankSortCondition.GoalBetweenSamePlaces => row.goal,
        RankSortCondition.GD_BetweenSamePlaces => row.goalDifference,
        _ => 0,
    };
}
