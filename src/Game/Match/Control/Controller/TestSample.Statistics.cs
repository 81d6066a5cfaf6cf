/*
 * Takes the engine's match statistics, logs and reports them, and shows them in a window.
 * TakeStatistics turns an answer into rows kept in matchStatistics, then the state of the match
 * decides whether the final wait ends or the pause or break window opens. OpenStatistics fills
 * both windows from those rows, and leaving the break window leads to StartNextPeriod.
 */
using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    /// <summary>
    /// The counts come as one list, the home team's seven and then the away team's seven, so the
    /// away corners stand at 7 + 4 = 11. CounterNames must keep the same order.
    /// </summary>
    private const int Counters = 7, PenaltyGoals = 1;

    private static readonly string[] CounterNames = ["Goal", "Penalty", "Shoot", "Freekick", "Corner", "Foul", "Pass"];

    /// <summary>
    /// Replaced only by a complete answer; after a damaged one the window shows the rows from
    /// before.
    /// </summary>
    private List<Win_Statistics.MatchStatistics> matchStatistics = [];

    /// <summary>The user pressed the settings button.</summary>
    private bool waitPauseStatistics;

    /// <summary>The engine's answer opens the window that asked for it.</summary>
    private void TakeStatistics(GameMessage message)
    {
        var statistics = message.ParseFromPool<MatchStatistics>();
        try
        {
            // Checked before any count is read, since the code below reaches up to index 13.
            if (statistics.TeamStatistics.Count < 2 * Counters) throw new InvalidDataException("The statistics are incomplete.");
            LogCounters(statistics);
            matchStatistics = Rows(statistics);
            if (OnStatisticsReceived != null) ReportResult(statistics);
        }
        finally
        {
            // a damaged answer must not keep the window closed
            ObjectPool<MatchStatistics>.Instance.Release(statistics);
            // The order matters: the end of the match goes before a pause that was asked for, and
            // that before a break. In other cases no window opens.
            if (gameOver) EndStatisticsWait();
            else if (waitPauseStatistics) ShowPauseStatistics();
            else if (CurrentMatchPhase >= MatchPhase._2NdHalf && Ishalftime) ShowBreakStatistics();
        }
    }

    private static void LogCounters(MatchStatistics statistics)
    {
        Log.Info($"posession {statistics.Possession} : {1 - statistics.Possession}");
        for (var i = 0; i < Counters; i++)
            Log.Info($"{(i == PenaltyGoals ? "Penalty Goal" : CounterNames[i])} {statistics.TeamStatistics[i]} : {statistics.TeamStatistics[Counters + i]}");
    }

    private static List<Win_Statistics.MatchStatistics> Rows(MatchStatistics statistics)
    {
        // The share is cut to a whole number and the other side gets the rest, so both add up to
        // 100: .537 gives 53 and 47. Penalties and shots, 1 and 2, are not shown.
        var (home, counts) = ((int)(statistics.Possession * 100), statistics.TeamStatistics);
        int[] shown = [0, 3, 4, 5, 6];
        return
        [
            new("Posession", home, 100 - home),
            .. shown.Select(i => new Win_Statistics.MatchStatistics(CounterNames[i], counts[i], counts[Counters + i])),
        ];
    }

    private void ShowPauseStatistics()
    {
        // Cleared before the window is tried, so if it does not open, the next answer does not try
        // again, and the match is not paused.
        waitPauseStatistics = false;
        if (OpenStatistics() is not { } window) return;
        // also when a cutscene has begun since he asked: the match would go on behind the window after it
        Pause();
        window.ShowWithPause(this);
    }

    private void ShowBreakStatistics()
    {
        if (OpenStatistics() is not { } window)
        {
            // Without a window nobody could leave the break, so the next period starts at once.
            StartNextPeriod();
            return;
        }
        // only now: the window of a pause that had to give way resumes the match as it closes
        Pause();
        window.ShowWithHalfTime(StartNextPeriod, showAd: CurrentMatchPhase == MatchPhase._2NdHalf, this);
        uiCanvas.SetActive(false);
    }

    /// <summary>
    /// Socres counts shoot-out goals too, so they are taken off and shown apart: 5 with 4 from the
    /// shoot-out leaves 1.
    /// </summary>
    private Win_Statistics? OpenStatistics() =>
        ViewManager.Instance.OpenWindow<Win_Statistics>(WindowID.Win_Statistics)
            ?.Fill(matchStatistics, matchData!, [Socres[0] - ShootOutGoals[0], Socres[1] - ShootOutGoals[1]], HomeGoalInfo, AwayGoalInfo)
            .ShowShootOut((ShootOutGoals[0], ShootOutGoals[1]));

    /// <summary>The user leaves the statistics of a break.</summary>
    private void StartNextPeriod()
    {
        CurrentState = AIMatchState.Start;
        // Sets the count of shown steps back to 0 for the new period.
        pacer.BeginPeriod();
        ViewManager.Instance.OpenWindow<Win_Fade>(WindowID.Win_Fade, parameter: FadeSeconds);
        ViewManager.Instance.OpenWindow(WindowID.Win_Splash);
        uiCanvas.SetActive(true);
        ShowPlayers(true);
        officialsUpdater?.Show(true);
    }

    private void ShowPlayers(bool show)
    {
        foreach (var model in Players)
            if (model.Alive()) model.Owner.SetActive(show);
    }

    private void ReportResult(MatchStatistics statistics)
    {
        // Counter names follow the user's team, not the home team: if he plays away and the home
        // team scored 2, Goal_opp is 2. A missing team reports an ability of 0.
        var (away, counts) = (UserTeamId == 1, statistics.TeamStatistics);
        List<EventLog.Param> result = [new("posession", (int)(statistics.Possession * 100))];
        result.AddRange(CounterNames.Select((name, i) => new EventLog.Param(away ? name + "_opp" : name, counts[i])));
        result.Add(new("Ability", matchData!.UserTeam?.Ability * 100 ?? 0));
        result.AddRange(CounterNames.Select((name, i) => new EventLog.Param(away ? name : name + "_opp", counts[Counters + i])));
        result.Add(new("Ability_opp", matchData.Opponent?.Ability * 100 ?? 0));
        result.Add(new("Match_difficult", (int)(tuning.match_difficult * 10)));
        EventLog.LogEventOnce("match_info_first", result);
        EventLog.LogEvent("match_info", result);
        if (MatchManager.RegionalLeague is { IsMasterLeague: true } career)
            EventLog.LogEvent("ML_Game_Score",
                [new(away ? "Goal_opp" : "Goal", counts[0]), new(away ? "Goal" : "Goal_opp", counts[Counters]), new("level", career.GetCurrentLeagueLevel())]);
        if (statistics.Debugfields is [var rate, ..]) Log.Info(FormattableString.Invariant($"ai fps {rate:F2}"));
    }
}
