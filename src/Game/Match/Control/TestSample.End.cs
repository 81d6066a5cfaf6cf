using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    private const float UserBuffWhenSkipped = 1.2f;

    /// <summary>The engine answers within a few steps; without its numbers the end is shown all the same.</summary>
    private const int StatisticsMilliseconds = 5000;

    /// <summary>Holds what is shown over the highlights.</summary>
    public HighlightOverlay highlightUI = null!;

    private bool gameOver;

    /// <summary>What the final statistics open.</summary>
    private Action? OnStatisticsReceived;

    /// <summary>Ends the match when the teams have left the pitch after a shoot-out.</summary>
    private Action? penaltyLeaveAction;

    /// <summary>Leaves the rest of the match to chance.</summary>
    public void FakeSimulateMatch() => Leave(() =>
    {
        Settle(SettleSkippedMatch);
        SceneHelper.BackToMain(OnMainSceneLoaded: null);
    });

    /// <summary>For developers: the match ends at once, won 10 - 0 or lost 0 - 1 in ninety tiring minutes.</summary>
    public void FakeFinishMatch(bool win) => Run(StopMatch(() =>
    {
        if (gameOver || leaving) return;
        (Socres[UserTeamId], Socres[OpponentId]) = win ? (10, 0) : (0, 1);
        Array.Clear(ShootOutGoals);
        matchElapsedTime = 90 * 60;
        foreach (var player in inGamePlayers.SelectMany(static team => team))
            if (player.clubPlayer.roleInTeam != UIRole.SUB) player.ingameFatigues = .8f;
        ViewManager.Instance.CloseWindow(WindowID.Win_Loading, false);
        OnMatchFinish(ShowHighlight: false);
        EndStatisticsWait();
    }));

    private void OnGameOver()
    {
        if (CurrentMatchPhase == MatchPhase.Penalties) penaltyLeaveAction = EndMatch;
        else EndMatch();
        ViewManager.Instance.CloseWindow(WindowID.Win_MatchEvent, true);
    }

    private void EndMatch()
    {
        if (gameOver) return;
        running = false;
        numbers.Ask(() =>
        {
            EndStatisticsWait();
            MatchReports.Result(this, numbers);
        });
        try
        {
            OnMatchFinish(ShowHighlight: true);
        }
        finally
        {
            // the end is shown even when the competition fails to take the result
            Run(AwaitStatistics());
        }
    }

    private void OnMatchFinish(bool ShowHighlight)
    {
        gameOver = true;
        Snapshots.Close();
        SettleMatchInfo();
        var settlement = new CupMatchBase.MatchSettlementData(inGamePlayers, Socres, matchData!, Goals, Assists);
        OnStatisticsReceived = () => ShowEnd(settlement, ShowHighlight);
        MatchReports.End(this);
        Settle(() =>
        {
            matchData!.ShootOut = (ShootOutGoals[0], ShootOutGoals[1]);
            matchData.OnMatchFinish(settlement);
        });
    }

    /// <summary>The result is written at once, and only then does the snapshot go: one of the two is on the disk at every moment.</summary>
    private static void Settle(Action takeResult) => matchData!.MatchSnapshot.KeepFileDuring(() =>
    {
        takeResult();
        LocalArchivesManager.CheckDirtyFlag();
    });

    /// <summary>Before the competition moves on, which may change the squads.</summary>
    private static void RestoreLineUps(CupMatchBase match)
    {
        match.homeTeam.EndMatchLineUp();
        match.awayTeam.EndMatchLineUp();
    }

    private void SettleMatchInfo()
    {
        foreach (var player in inGamePlayers.SelectMany(static team => team))
            if (!player.benched) player.playingTime += matchElapsedTime;
    }

    private IEnumerator AwaitStatistics()
    {
        var end = Environment.TickCount64 + StatisticsMilliseconds;
        while (Environment.TickCount64 < end && OnStatisticsReceived != null) yield return null;
        EndStatisticsWait();
    }

    private void EndStatisticsWait()
    {
        var show = OnStatisticsReceived;
        OnStatisticsReceived = null;
        show?.Invoke();
    }

    private void ShowEnd(CupMatchBase.MatchSettlementData settlement, bool showHighlight)
    {
        uiCanvas.SetActive(false);
        if (!showHighlight || ABTest.ad_plan == 0)
        {
            ShowEndStatistics(settlement);
            return;
        }
        ShowPlayers(true);
        officialsUpdater?.Show(true);
        _selected?.SetActive(false);
        new HighlightPlayer(this, matchData!.Highlight, () => ShowEndStatistics(settlement), highlightUI).Start();
    }

    private void ShowEndStatistics(CupMatchBase.MatchSettlementData settlement)
    {
        ShowPlayers(false);
        if (OpenStatistics() is not { } window)
        {
            Exit(settlement);
            return;
        }
        window.ShowWithEndMatch().SetCloseAction(() => Exit(settlement));
        if (MatchManager.Type == MatchManagerType.Friendly) window.ShowAgainBtn(MatchManager);
    }

    private static void Exit(CupMatchBase.MatchSettlementData settlement)
    {
        MatchReports.EndKillWatch();
        ViewManager.Instance.CloseAllWindow();
        try
        {
            RestoreLineUps(settlement.match);
            settlement.match.OnMatchExit(settlement);
        }
        finally
        {
            SceneHelper.BackToMain(OnMainSceneLoaded: null);
        }
    }

    /// <summary>The goals scored so far count together with those of the simulated rest.</summary>
    private void SettleSkippedMatch()
    {
        var match = matchData!;
        match.FakeFinishMatch(UserBuffWhenSkipped, Socres);
        AddTo(match.Goals, Goals);
        AddTo(match.Assists, Assists);
        var settlement = match.GetFakeMatchSettlementData();
        if (MatchManager.RegionalLeague is { } career)
        {
            career.OnMatchFinish(settlement);
            RestoreLineUps(match);
            career.OnMatchExit(settlement, isFake: true, inGame: true);
            return;
        }
        match.OnMatchFakeFinish(settlement);
        RestoreLineUps(match);
        match.OnMatchFakeExit(settlement);
    }

    private static void AddTo(IDictionary<int, int> counts, Dictionary<int, int> more)
    {
        foreach (var (player, count) in more) counts[player] = (counts.TryGetValue(player, out var old) ? old : 0) + count;
    }
}
