namespace HV;

public sealed partial class TestSample
{
    public Button btnSetting = null!;

    private readonly PauseMenu pauseMenu;

    protected override void Update()
    {
        if (!CanOpenPause || !DeviceWatch.Playing || ViewManager.Instance.IsWindowOpen(WindowID.Win_Splash)) return;
        // one press too many for a scene must not end in the pause
        var asked = BackKey.TakeInPlay() && TimelineMgr.Instance is not { JustEnded: true };
        // nobody plays while another window has the keyboard
        if (!Input.Focused || asked) btnSetting.onClick.Invoke();
    }

    /// <summary>The user comes back from another program to a match that waits for him.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused && !Halvorine.ShowingAd && CanOpenPause) btnSetting.onClick.Invoke();
    }

    private bool CanOpenPause =>
        CurrentState == AIMatchState.Runing && btnSetting.Owner.Active && running && !numbers.Awaited && !showingTeach;

    internal void AskToQuit()
    {
        var window = ViewManager.Instance.OpenWindow<Win_Confirm>(WindowID.Win_Confirm, parameter: new Action(Quit))?.Fill("return_to_main", "ok", "cancel");
        if (Fixture.HasMatchSnapshot) window?.Add("match_kept");
        else if (MatchManager is FriendlyMatchManager) window?.Add("match_lost");
    }

    private void Quit() => Leave(static () =>
    {
        SceneHelper.BackToMain(ReopenPrematch);
        AdsManager.Instance.ShowInterstitialAd(InterstitialMode.Normal, "quit_match" + MatchManager.GetLogTag());
    });

    /// <summary>A friendly that was left is prepared again, with the same teams.</summary>
    private static void ReopenPrematch()
    {
        ProfilePicGenerater.Instance.Init();
        if (MatchManager is FriendlyMatchManager friendlies && friendlies.GetNextMatch() is FriendlyMatch { IsTeachingMatch: false } next)
            ViewManager.Instance.OpenWindow<Win_Prematch>(WindowID.Win_Prematch)?.Fill(next);
    }

    /// <summary>Stops the match in an orderly way, wherever it stands. Its windows stay until the loading window covers them.</summary>
    private void Leave(Action then)
    {
        if (!running) return;
        run = MatchRun.Ending;
        Run(StopMatch(() =>
        {
            MatchReports.EndKillWatch();
            then();
            ViewManager.Instance.CloseWindow(WindowID.Win_Setting, false);
            ViewManager.Instance.CloseWindow(WindowID.Win_Statistics, false);
        }));
    }
}
