namespace Support.Windows;

/// <summary>The end of a friendly with many goals.</summary>
internal sealed class StatisticsSample : IWindowSample
{
    public string Window => WindowID.Win_Statistics;

    public object? Prepare()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        return null;
    }

    public void Opened(WindowBase window)
    {
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        Win_Statistics.GoalInfo[] home = [.. match.homeTeam.Players.Take(5).Select(static (p, i) => new Win_Statistics.GoalInfo(p, 7 + 18 * i))];
        Win_Statistics.GoalInfo[] away = [new(match.awayTeam.Players[9], 34), new(match.awayTeam.Players[8], 90)];
        var statistics = (Win_Statistics)window;
        Win_Statistics.MatchStatistics[] rows =
            [new("Posession", 55, 45), new("Goal", 5, 2), new("Freekick", 7, 5), new("Corner", 4, 2), new("Foul", 6, 8), new("Pass", 214, 178)];
        statistics.Fill([.. rows], match, [5, 2], [.. home], [.. away]);
        statistics.ShowWithEndMatch().ShowAgainBtn(FriendlyMatchManager.Instance);
    }
}
