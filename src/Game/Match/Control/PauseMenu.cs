namespace HV;

/// <summary>The user's pause: from the button in play to the statistics, the settings and back.</summary>
internal sealed class PauseMenu(TestSample match, MatchNumbers numbers)
{
    private bool lastTouchInputState;

    /// <summary>A replay was called from the settings, and leads back to the pause.</summary>
    private bool debugReplay;

    public void Bind() => match.btnSetting.onClick.Add(Ask);

    /// <summary>The statistics of a pause, a break or the end, with the ways that lead on from them. Null when the window can't be opened.</summary>
    public Win_Statistics? OpenStatistics()
    {
        var (total, shootOut, scorers) = (match.Score.Total, match.Score.ShootOut, match.Score.Scorers);
        var window = ViewManager.Instance.OpenWindow<Win_Statistics>(WindowID.Win_Statistics)
            ?.Fill(numbers.Rows(), match.Fixture, [total[0] - shootOut[0], total[1] - shootOut[1]], scorers[0], scorers[1])
            .ShowShootOut((shootOut[0], shootOut[1]));
        window?.SetBtnAction(Resume, OpenSettings, match.AskToQuit);
        if (match.GetAIMatchListener<IngameTacticsMgr>() is { } tactics) window?.SetFormationAction(tactics.OpenFormationView);
        return window;
    }

    public void OnReplayEnd()
    {
        if (!debugReplay) return;
        debugReplay = false;
        match.btnSetting.onClick.Invoke();
    }

    private void Ask()
    {
        // the match waits for the teaching window anyhow
        if (numbers.Awaited || match.showingTeach) return;
        lastTouchInputState = match.touchInput.Owner.ActiveSelf;
        match.touchInput.Owner.SetActive(false);
        numbers.Ask(match.ShowPauseStatistics);
    }

    private void Resume()
    {
        // a break may have begun while the pause was shown
        if (!match.Alive() || ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics)) return;
        match.Resume();
        if (lastTouchInputState) match.touchInput.Owner.SetActive(true);
    }

    private void OpenSettings()
    {
        if (ViewManager.Instance.OpenWindow<Win_Setting>(WindowID.Win_Setting, parameter: new Action(TestSample.PlayMusic)) is not { } window) return;
        window.CBRadarActive = match.ShowRadar;
        window.OnChangeJoystickType = match.touchInput.ChangeJoystickType;
        window.SetReplayAction(Replay);
        if (match.GetAIMatchListener<MatchReplayManager>() is not { CanShowRing: true }) window.HideReplayBtn();
    }

    private void Replay()
    {
        match.OnReplayBtnClilk.Invoke();
        debugReplay = true;
        ViewManager.Instance.CloseWindow(WindowID.Win_Statistics, true);
        Resume();
    }
}
