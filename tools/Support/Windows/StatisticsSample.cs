/*
 * Fills the statistics window with a made-up result, in three variants. Prepare creates the cup
 * from which Opened takes the next match, so it has to run first. The subclasses vary the name,
 * the away goals and the shoot-out, and ExtraTimeSample adds an announcement once the base has
 * filled the window.
 */
using EngineMessages;

namespace Support.Windows;

/// <summary>The end of a friendly with many goals.</summary>
internal class StatisticsSample : IWindowSample
{
    public string Window => WindowID.Win_Statistics;

    /// <summary>
    /// Must be unique, because WindowSamples.Named throws when two samples share a name.
    /// </summary>
    public virtual string Name => "Win_Statistics";

    protected virtual int AwayGoals => 2;

    protected virtual (int Home, int Away) ShootOut => default;

    public object? Prepare()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        return null;
    }

    public virtual void Opened(WindowBase window)
    {
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        // Gives 7, 25, 43, 61 and 79, with the fourth as an own goal. Fewer than five players
        // would leave the list shorter than the score passed to Fill.
        Win_Statistics.GoalInfo[] home = [.. match.homeTeam.Players.Take(5).Select(static (p, i) => new Win_Statistics.GoalInfo(p, 7 + 18 * i, own: i == 3))];
        // Counts down from 90: two goals give 90 and 74, five end at 26, and a seventh would be
        // negative.
        Win_Statistics.GoalInfo[] away = [.. match.awayTeam.Players.Take(AwayGoals).Select(static (p, i) => new Win_Statistics.GoalInfo(p, 90 - 16 * i))];
        var statistics = (Win_Statistics)window;
        var numbers = new MatchNumbers();
        numbers.Take(Report());
        statistics.Fill(numbers.Rows(), match, [5, AwayGoals], [.. home], [.. away]);
        statistics.ShowShootOut(ShootOut).ShowWithEndMatch().ShowAgainBtn(FriendlyMatchManager.Instance);
    }

    /// <summary>What the engine would answer. A counter that isn't named here is 0.</summary>
    private MatchStatistics Report()
    {
        Dictionary<TeamStats, (int Home, int Away)> counts = new()
        {
            [TeamStats.ScoreCount] = (5, AwayGoals),
            [TeamStats.FreekickCount] = (7, 5),
            [TeamStats.CornerkickCount] = (4, 2),
            [TeamStats.FoulCount] = (6, 8),
            [TeamStats.PassCount] = (214, 178),
        };
        // Both sequences follow the order of TeamCounters.All, so home and away values line up by
        // position.
        var home = TeamCounters.All.Select(counter => counts.GetValueOrDefault(counter).Home);
        var away = TeamCounters.All.Select(counter => counts.GetValueOrDefault(counter).Away);
        return new MatchStatistics { Possession = .55f, TeamStatistics = { home, away } };
    }
}

/// <summary>Full time of a match that isn't decided yet.</summary>
internal sealed class ExtraTimeSample : StatisticsSample
{
    public override string Name => "Win_Statistics.extraTime";

    protected override int AwayGoals => 5;

    public override void Opened(WindowBase window)
    {
        base.Opened(window);
        ((Win_Statistics)window).Announce(EngineMessages.MatchPhase._1StExtraTime);
    }
}

/// <summary>The end of a match that a shoot-out decided.</summary>
internal sealed class ShootOutStatisticsSample : StatisticsSample
{
    public override string Name => "Win_Statistics.penalties";

    /// <summary>
    /// Equals the five home goals, so 5:5 leaves the decision to the 4:3 shoot-out.
    /// </summary>
    protected override int AwayGoals => 5;

    protected override (int Home, int Away) ShootOut => (4, 3);
}
