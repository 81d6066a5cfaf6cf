namespace HV;

public sealed partial class TestSample
{
    public Button btnSetting = null!;

    private bool lastTouchInputState, leaving;

    protected override void Update()
    {
        if (!CanOpenPause || !DeviceWatch.Playing || ViewManager.Instance.IsWindowOpen(WindowID.Win_Splash)) return;
        // nobody plays while another window has the keyboard
        if (!Input.Focused || BackKey.TakeInPlay()) btnSetting.onClick.Invoke();
    }

    /// <summary>The user comes back from another program to a match that waits for him.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused && !Halvorine.ShowingAd && CanOpenPause) btnSetting.onClick.Invoke();
    }

    private bool CanOpenPause =>
        CurrentState == AIMatchState.Runing && btnSetting.Owner.Active && !gameOver && !numbers.Awaited && !showingTeach;

    private void BindButtons()
    {
        uiCanvas.SetActive(true);
        btnSetting.onClick.Add(AskForPause);
        Win_Statistics.SetBtnAction(ResumeFromStatistics, OpenSettings, AskToQuit);
    }

    private void AskForPause()
    {
        // the match waits for the teaching window anyhow
        if (numbers.Awaited || showingTeach) return;
        lastTouchInputState = touchInput.Owner.ActiveSelf;
        touchInput.Owner.SetActive(false);
        numbers.Ask(ShowPauseStatistics);
    }

    private void ResumeFromStatistics()
    {
        // a break may have begun while the pause was shown
        if (!this.Alive() || ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics)) return;
        Resume();
        if (lastTouchInputState) touchInput.Owner.SetActive(true);
    }

    private void OpenSettings()
    {
        if (ViewManager.Instance.OpenWindow<Win_Setting>(WindowID.Win_Setting, parameter: new Action(PlayMusic)) is not { } window) return;
        window.CBRadarActive = ShowRadar;
        window.OnChangeJoystickType = touchInput.ChangeJoystickType;
        window.SetReplayAction(ReplayFromSettings);
        if (GetAIMatchListener<MatchReplayManager>() is not { CanShowRing: true }) window.HideReplayBtn();
    }

    internal void AskToQuit() =>
        ViewManager.Instance.OpenWindow<Win_Confirm>(WindowID.Win_Confirm, parameter: new Action(Quit))?.Fill("return_to_main", "ok", "cancel");

    private void Quit() => Leave(static () =>
    {
        SceneHelper.BackToMain(ReopenPrematch);
        AdsManager.Instance.ShowInterstitialAd(InterstitialMode.Normal, "quit_match" + MatchManager.GetLogTag());
    });

    /// <summary>A friendly that was left is prepared again, with the same teams.</summary>
    private static void ReopenPrematch()
    {
        ProfilePicGenerater.Instance.Init();
        if (MatchManager is FriendlyMatchManager { InTeaching: false } friendlies && friendlies.GetNextMatch() is { } next)
            ViewManager.Instance.OpenWindow<Win_Prematch>(WindowID.Win_Prematch)?.Fill(next);
    }

    /// <summary>Stops the match in an orderly way, wherever it stands. Its windows stay until the loading window covers them.</summary>
    private void Leave(Action then)
    {
        if (leaving) return;
        leaving = true;
        Run(StopMatch(() =>
        {
            MatchReports.EndKillWatch();
            then();
            ViewManager.Instance.CloseWindow(WindowID.Win_Setting, false);
            ViewManager.Instance.CloseWindow(WindowID.Win_Statistics, false);
        }));
    }
}
