using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    private readonly MatchNumbers numbers = new();

    private void ShowPauseStatistics()
    {
        if (gameOver || OpenStatistics() is not { } window) return;
        // also when a cutscene has begun since he asked: the match would go on behind the window after it
        Pause();
        window.ShowWithPause(this);
    }

    private void ShowBreakStatistics()
    {
        if (gameOver || !Ishalftime) return;
        if (OpenStatistics() is not { } window)
        {
            StartNextPeriod();
            return;
        }
        // only now: the window of a pause that had to give way resumes the match as it closes
        Pause();
        window.ShowWithHalfTime(StartNextPeriod, showAd: CurrentMatchPhase == MatchPhase._2NdHalf, this);
        uiCanvas.SetActive(false);
    }

    private Win_Statistics? OpenStatistics() =>
        ViewManager.Instance.OpenWindow<Win_Statistics>(WindowID.Win_Statistics)
            ?.Fill(numbers.Rows(), matchData!, [Socres[0] - ShootOutGoals[0], Socres[1] - ShootOutGoals[1]], HomeGoalInfo, AwayGoalInfo)
            .ShowShootOut((ShootOutGoals[0], ShootOutGoals[1]));

    /// <summary>The user leaves the statistics of a break.</summary>
    private void StartNextPeriod()
    {
        CurrentState = AIMatchState.Start;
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
}
