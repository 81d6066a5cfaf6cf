/*
 * Lets a comparison delegate serve where an IComparer of rows is required.
 */
namespace HV;

public sealed class StatisticsComparison(Comparison<PointRaceStatistics> comparison) : IComparer<PointRaceStatistics>
{
    public int Compare(PointRaceStatistics? x, PointRaceStatistics? y) => comparison(x!, y!);
}
