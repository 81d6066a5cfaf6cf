using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    /// <summary>The engine answers within a few steps; without its numbers the end is shown all the same.</summary>
    private const int StatisticsMilliseconds = 5000;

    private const int MatchMinutes = 90, ExtraMinutes = 30;

    /// <summary>Holds what is shown over the highlights.</summary>
    public HighlightOverlay highlightUI = null!;

    private MatchSettlement settlement = null!;

    /// <summary>What the final statistics open.</summary>
    private Action? OnStatisticsReceived;

    /// <summary>Covers the picture after the last scene until there is a highlight or the statistics to show.</summary>
    internal static Win_Fade? Dark => ViewManager.Instance.GetWindow<Win_Fade>(WindowID.Win_Fade);

    /// <summary>Leaves the rest of the match to chance.</summary>
    public void FakeSimulateMatch()
    {
        if (!running) return;
        // the engine stops a few frames later; until then the play that nobody wants to see would flash up
        var cover = ViewManager.Instance.OpenWindow(WindowID.Win_Loading, alwaysMatchWidth: true);
        Leave(() =>
        {
            settlement.SettleSkipped(TimeLeft);
            if (SceneHelper.TimelineBeforeMainMenu.Count == 0)
            {
                Back();
                return;
            }
            // an award is for those who know the result
            ViewManager.Instance.CloseWindow(cover, false);
            WindowChain.Show(WindowID.Win_FakeMatchResult, Fixture, Back);
        });

        static void Back() => SceneHelper.BackToMain(OnMainSceneLoaded: null);
    }

    /// <summary>For developers: the match ends at once, won 10 - 0 or lost 0 - 1 in ninety tiring minutes.</summary>
    public void FakeFinishMatch(bool win)
    {
        if (!running) return;
        Run(StopMatch(() =>
        {
            (Socres[UserTeamId], Socres[OpponentId]) = win ? (10, 0) : (0, 1);
            Array.Clear(Score.ShootOut);
            board.Seconds = MatchMinutes * 60;
            foreach (var player in squads.All)
                if (player.clubPlayer.roleInTeam != UIRole.SUB) player.ingameFatigues = .8f;
            ViewManager.Instance.CloseWindow(WindowID.Win_Loading, false);
            OnMatchFinish(ShowHighlight: false);
            EndStatisticsWait();
        }));
    }

    /// <summary>Of ninety minutes.</summary>
    private float TimeLeft
    {
        get
        {
            var end = CurrentMatchPhase <= MatchPhase._2NdHalf ? MatchMinutes : MatchMinutes + ExtraMinutes;
            return Math.Max(end - matchElapsedTime / 60f, 0) / MatchMinutes;
        }
    }

    /// <summary>From the last whistle on the result stands. The scene that follows already knows what it has brought.</summary>
    private void OnGameOver()
    {
        if (!running) return;
        run = MatchRun.Decided;
        ViewManager.Instance.CloseWindow(WindowID.Win_MatchEvent, true);
        OnMatchFinish(ShowHighlight: true);
    }

    /// <summary>The teams have left the pitch.</summary>
    private void EndMatch()
    {
        run = MatchRun.Ending;
        Dark?.Pause();
        numbers.Ask(() =>
        {
            // after the longest wait the match may have been left
            if (OnStatisticsReceived != null) MatchReports.Result(this, numbers);
            EndStatisticsWait();
        });
        Run(AwaitStatistics());
    }

    private void OnMatchFinish(bool ShowHighlight)
    {
        Snapshots.Close();
        settlement.Close(matchElapsedTime);
        OnStatisticsReceived = () => ShowEnd(ShowHighlight);
        MatchReports.End(this);
        settlement.Settle();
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

    private void ShowEnd(bool showHighlight)
    {
        uiCanvas.SetActive(false);
        if (!showHighlight || ABTest.ad_plan == 0)
        {
            ShowEndStatistics();
            return;
        }
        squads.Show(true);
        officialsUpdater?.Show(true);
        _selected?.SetActive(false);
        new HighlightPlayer(this, Fixture.Highlight, ShowEndStatistics, highlightUI).Start();
    }

    private void ShowEndStatistics()
    {
        squads.Show(false);
        Dark?.Resume();
        if (pauseMenu.OpenStatistics() is not { } window)
        {
            Exit();
            return;
        }
        window.ShowWithEndMatch().SetCloseAction(Exit);
        if (Fixture.MatchManager.Type == MatchManagerType.Friendly) window.ShowAgainBtn(Fixture.MatchManager);
    }

    private void Exit()
    {
        MatchReports.EndKillWatch();
        ViewManager.Instance.CloseAllWindow();
        try
        {
            settlement.Exit();
        }
        finally
        {
            SceneHelper.BackToMain(OnMainSceneLoaded: null);
        }
    }
}
