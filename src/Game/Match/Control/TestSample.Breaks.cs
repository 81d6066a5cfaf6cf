using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    private readonly MatchNumbers numbers = new();

    internal void ShowPauseStatistics()
    {
        if (!running || pauseMenu.OpenStatistics() is not { } window) return;
        // also when a cutscene has begun since he asked: the match would go on behind the window after it
        Pause();
        window.ShowWithPause(this);
    }

    private void ShowBreakStatistics()
    {
        if (!running || !Ishalftime) return;
        if (pauseMenu.OpenStatistics() is not { } window)
        {
            StartNextPeriod();
            return;
        }
        // only now: the window of a pause that had to give way resumes the match as it closes
        Pause();
        window.ShowWithHalfTime(StartNextPeriod, showAd: CurrentMatchPhase == MatchPhase._2NdHalf, this);
        uiCanvas.SetActive(false);
    }

    /// <summary>The user leaves the statistics of a break.</summary>
    private void StartNextPeriod()
    {
        CurrentState = AIMatchState.Start;
        pacer.BeginPeriod();
        ViewManager.Instance.OpenWindow<Win_Fade>(WindowID.Win_Fade, parameter: FadeSeconds);
        ViewManager.Instance.OpenWindow(WindowID.Win_Splash);
        uiCanvas.SetActive(true);
        squads.Show(true);
        officialsUpdater?.Show(true);
    }
}
