namespace Support.Windows;

/// <summary>The end of a friendly with many goals.</summary>
internal class StatisticsSample : IWindowSample
{
    public string Window => WindowID.Win_Statistics;

    public virtual string Name => "Win_Statistics";

    protected virtual int AwayGoals => 2;

    protected virtual (int Home, int Away) ShootOut => default;

    public object? Prepare()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        return null;
    }

    public void Opened(WindowBase window)
    {
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        Win_Statistics.GoalInfo[] home = [.. match.homeTeam.Players.Take(5).Select(static (p, i) => new Win_Statistics.GoalInfo(p, 7 + 18 * i, own: i == 3))];
        Win_Statistics.GoalInfo[] away = [.. match.awayTeam.Players.Take(AwayGoals).Select(static (p, i) => new Win_Statistics.GoalInfo(p, 90 - 16 * i))];
        var statistics = (Win_Statistics)window;
        Win_Statistics.MatchStatistics[] rows =
            [new("Posession", 55, 45), new("Goal", 5, AwayGoals), new("Freekick", 7, 5), new("Corner", 4, 2), new("Foul", 6, 8), new("Pass", 214, 178)];
        statistics.Fill([.. rows], match, [5, AwayGoals], [.. home], [.. away]);
        statistics.ShowShootOut(ShootOut).ShowWithEndMatch().ShowAgainBtn(FriendlyMatchManager.Instance);
    }
}

/// <summary>The end of a match that a shoot-out decided.</summary>
internal sealed class ShootOutStatisticsSample : StatisticsSample
{
    public override string Name => "Win_Statistics.penalties";

    protected override int AwayGoals => 5;

    protected override (int Home, int Away) ShootOut => (4, 3);
}
