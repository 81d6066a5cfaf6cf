/*
 * Switches the screen between play, replay and set pieces, and passes each change on to
 * MatchMessagesCenter. A replay goes from OnReplayStart through UpdateReplayFrame to OnReplayEnd,
 * which brings the controls back and shows an advert if one was marked before. OnSwitchCameraModel
 * picks the buttons that suit the new camera.
 */
using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    /// <summary>Marks the player whom the user controls.</summary>
    public SceneObject? _selected;

    /// <summary>An advert is due when the next replay or substitution ends.</summary>
    public static bool ShowInterstitialAfterReplay { get; set; }

    /// <summary>The advert that is due follows a goal.</summary>
    public static bool Match_goalInterstitial { get; set; }

    /// <summary>The radar is to appear or to go.</summary>
    public event Action<bool>? OnShowHideRadar;

    /// <summary>The user asks for a replay.</summary>
    public Common.Event OnReplayBtnClilk { get; set; } = new();

    public static void MarkShowInterstitialAfterReplay() => ShowInterstitialAfterReplay = true;

    public void ShowUI(bool Show)
    {
        uiCanvas.SetActive(Show);
        _selected?.SetActive(Show);
    }

    public void ShowRadar(bool show) => OnShowHideRadar?.Invoke(show);

    /// <summary>For developers: shows the buttons of a match that runs from a recording.</summary>
    public void LoadDebugReplayUI()
    {
        const string replayUIName = "replay_debug";
        // Looks for the name that is set below, so a second call adds no second panel.
        if (uiCanvas.Parent!.Find(replayUIName) != null) return;
        var panel = ResourcesManager.Instance.LoadPrefab("Assets/GameData/UI/Windows/" + replayUIName)!.Clone(uiCanvas.Parent);
        panel.Name = replayUIName;
        panel.Get<DebugReplayController>()!.MatchController = this;
    }

    public void OnReplayStart()
    {
        lerp_t = 1;
        MatchMessagesCenter.OnReplayStart();
        ShowUI(false);
        // CanOpenPause needs Runing, so neither the back key nor a lost focus opens the pause
        // until OnReplayEnd sets that state again.
        CurrentState = AIMatchState.Replay;
        ShowBanner("replay");
    }

    /// <summary>
    /// The parameter lerp_t hides the field of the same name, and match is ignored: this match is
    /// passed on instead.
    /// </summary>
    public void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match) => MatchMessagesCenter.UpdateReplayFrame(frame, lerp_t, this);
    public void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match) => MatchMessagesCenter.UpdateHighlightFrame(frame, lerp_t, this);

    public void OnReplayEnd()
    {
        lerp_t = 1;
        MatchMessagesCenter.OnReplayEnd();
        ShowUI(true);
        CurrentState = AIMatchState.Runing;
        pauseMenu.OnReplayEnd();
        Win_HighlightBanner.HideBanner();
        CheckShowReplayInstersitial();
    }

    public void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy)
    {
        MatchMessagesCenter.OnSwitchCameraModel(from, to, faceLeft, ballPos, isMy);
        var buttons = to is InGameCameraModel.NORMAL or InGameCameraModel.ThrowIn;
        // Input is reset only when the controls shown differ from what the camera needs; from
        // NORMAL to ThrowIn with the controls visible, it is left as it is.
        if (buttons != touchInput.Owner.Active)
        {
            touchInput.ResetButton(skipSprintBtn: false);
            keyboardInput.ResetButton();
        }
        var saves = to == InGameCameraModel.PENALTY && !isMy;
        // In a shoot-out the controls appear only for the user's dive: PENALTY with isMy false
        // shows them, NORMAL hides them although buttons is true.
        touchInput.Owner.SetActive(saves || buttons && CurrentMatchPhase != MatchPhase.Penalties);
        touchInput.ShowSinglePass(to == InGameCameraModel.ThrowIn);
        if (to != InGameCameraModel.ThrowIn) touchInput.ShowSaveButton(saves);
        if (DrawMatchRadar.IsRadarActive()) ShowRadar(to == InGameCameraModel.NORMAL);
    }

    /// <summary>The advert service decides whether one is shown at all.</summary>
    public void CheckShowReplayInstersitial()
    {
        if (!ShowInterstitialAfterReplay) return;
        // Used up before the checks below, so a mark that meets a shoot-out doesn't bring an
        // advert later.
        ShowInterstitialAfterReplay = false;
        if (CurrentMatchPhase == MatchPhase.Penalties || ABTest.InMatchInterstitial == 0) return;
        var place = Match_goalInterstitial ? "Match_goal" : "Match_replay";
        // With the value 1 only goals bring an advert; with others, 0 aside, ordinary replays and
        // substitutions do too.
        if (Match_goalInterstitial || ABTest.InMatchInterstitial != 1)
            AdsManager.Instance.ShowInterstitialAd(InterstitialMode.Tidy, place + MatchManager.GetLogTag());
        Match_goalInterstitial = false;
    }

    private static void ShowBanner(string from)
    {
        if (ABTest.ad_plan == 1) Win_HighlightBanner.ShowBanner(from, ABTest.InMatchBannerPosition ? BannerPosition.Bottom : BannerPosition.Top);
    }
}
