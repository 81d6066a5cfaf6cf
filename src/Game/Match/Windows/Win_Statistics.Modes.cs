/*
 * Puts the statistics window into one of its modes (a pause, the break before a further period, or
 * the end of the match) and leads on from there. The methods that choose a mode call SetMode
 * first, which resets title and buttons, so Announce and ShowAgainBtn have to come after it. A
 * break or the end leads on through After, which reads m_match when it asks for an advert, so Fill
 * must have run before the button is pressed. The caller hands in the callbacks, and closing runs
 * CloseAction and then OnResume.
 */
using EngineMessages;

namespace HV;

public sealed partial class Win_Statistics
{
    private const float LateClick = 1;

    public Button btnHome = null!, btnAgain = null!, btnClose = null!;

    /// <summary>The buttons that only a pause has.</summary>
    public SceneObject btnGroup = null!;

    /// <summary>
    /// Each may stay null; its step is then skipped.
    /// </summary>
    private Action? OnResume, OnSettingBtnClick, OnQuitClick, OnFormationClick, CloseAction;
    private bool isHalfTime, beforeShootOut, continued;

    public void SetBtnAction(Action resume, Action setting, Action quit) => (OnResume, OnSettingBtnClick, OnQuitClick) = (resume, setting, quit);
    public void SetFormationAction(Action formation) => OnFormationClick = formation;

    public Win_Statistics ShowWithPause(TestSample match)
    {
        SetMode(btnClose, "gmaePaused");
        btnGroup.SetActive(true);
        btnClose.onClick.Add(() =>
        {
            Close();
            OnResume?.Invoke();
        });
        return this;
    }

    public Win_Statistics ShowWithEndMatch()
    {
        SetMode(btnHome, "fulltime");
        btnHome.onClick.Add(() => After("MatchFinish", true, Close));
        return this;
    }

    public Win_Statistics ShowWithHalfTime(Action action, bool showAd, TestSample match)
    {
        // The phase is already the coming one, so the title names what has just ended: Penalties
        // gives "2ndExtra", and _1StExtraTime falls through to "fulltime".
        SetMode(btnHome, match.CurrentMatchPhase switch
        {
            MatchPhase._2NdHalf => "halftime",
            MatchPhase._2NdExtraTime => "1stExtra",
            MatchPhase.Penalties => "2ndExtra",
            _ => "fulltime",
        });
        // Only after SetMode, which hides the label again and clears isHalfTime.
        Announce(match.CurrentMatchPhase);
        isHalfTime = true;
        // One press leads through the advert, then the line-up, and only when that closes do this
        // window close and the action run.
        btnHome.onClick.Add(() => After("halftime", showAd, () => ShowHalftimeForamtionView(() =>
        {
            Close();
            action();
        })));
        return this;
    }

    /// <summary>Says beside the title what follows, unless that is just the other half.</summary>
    public void Announce(MatchPhase phase)
    {
        beforeShootOut = phase == MatchPhase.Penalties;
        next.Owner.SetActive(beforeShootOut || phase == MatchPhase._1StExtraTime);
        next.SetString(beforeShootOut ? "penalties_next" : "extra_time_next");
    }

    /// <summary>Friendlies can be played again at once.</summary>
    public Win_Statistics ShowAgainBtn(IMatchManager mgr)
    {
        // The ground is a button too; with two ways on, a press beside the figures must not choose
        // one.
        Get<Button>()!.interactable = false;
        btnAgain.Owner.SetActive(true);
        btnAgain.onClick.Add(() =>
        {
            btnHome.interactable = btnAgain.interactable = false;
            // Dropped before Close, since OnClose would otherwise still run what was meant for
            // leaving without a replay.
            CloseAction = null;
            mgr.ResetCurrentRound();
            SceneHelper.BackToMain(() =>
            {
                // The change of scene may have destroyed the window by now.
                if (this.Alive()) Close();
                TestSample.matchData = mgr.GetNextMatch();
                // Without a next match the user simply stays in the main scene.
                if (TestSample.matchData is { } next) Win_Prematch.StartMatch(next, null);
                ProfilePicGenerater.Instance.Init();
            });
        });
        return this;
    }

    public Win_Statistics SetCloseAction(Action action)
    {
        CloseAction = action;
        return this;
    }

    public void SettingClick()
    {
        OnSettingBtnClick?.Invoke();
        // Looked up only after the callback, which may have just opened the settings.
        if (isHalfTime) ViewManager.Instance.GetWindow<Win_Setting>(WindowID.Win_Setting)?.HideReplayBtn();
    }

    public void QuitClick() => OnQuitClick?.Invoke();
    public void FormationClick() => OnFormationClick?.Invoke();

    /// <summary>Opens the line-up; the action runs when it closes.</summary>
    public void ShowHalftimeForamtionView(Action onClose)
    {
        OnFormationClick?.Invoke();
        // When the callback is missing or opened no line-up, the action runs at once, or the match
        // would never go on.
        if (ViewManager.Instance.GetWindow<Win_Formation>(WindowID.Win_Formation) is not { } formation)
        {
            onClose();
            return;
        }
        formation.ShowContinueBtn(beforeShootOut ? "go_on" : "kick_off");
        if (ABTest.ad_plan != 0) formation.ShowBoostMorale().ShowRestoreStaminaVideo();
        formation.OnWindowClose += onClose;
    }

    /// <summary>The gamepad's button that began the pause ends it too.</summary>
    public override void OnCurrentWindowUpdate(float deltaTime)
    {
        // An active btnClose marks the pause. TakeInPlay comes last, so it is called only when the
        // key was really pressed in that mode.
        if (btnClose.Owner.ActiveSelf && Input.KeyDown(Keys.PadStart) && BackKey.TakeInPlay()) btnClose.onClick.Invoke();
    }

    public override void OnClose()
    {
        Win_HighlightBanner.HideBanner();
        CloseAction?.Invoke();
        OnResume?.Invoke();
        base.OnClose();
    }

    /// <summary>One button leads on; the back key presses it too.</summary>
    private void SetMode(Button main, string titleId)
    {
        btnHome.Owner.SetActive(main == btnHome);
        btnClose.Owner.SetActive(main == btnClose);
        btnAgain.Owner.SetActive(false);
        btnGroup.SetActive(false);
        next.Owner.SetActive(false);
        Get<WindowCloseSelf>()!.SetCloseBtn(main);
        Owner.Find("hints")!.Get<KeyHints>()!.SetBackText(main == btnClose ? "resume" : "go_on");
        title.Get<StringID>()!.SetString(titleId);
        isHalfTime = false;
        if (main == btnHome) IgnoreLateClicks();
    }

    /// <summary>Who presses a scene's skip button as the scene ends meets the ground beside the figures, and would never see them.</summary>
    private void IgnoreLateClicks()
    {
        var ground = Get<Button>()!;
        ground.interactable = false;
        // Whether btnAgain is there is asked only when the second is over, because ShowAgainBtn
        // runs after SetMode; the ground then stays off for good.
        Run(MonoHelper.delayAction(LateClick, () => ground.interactable = !btnAgain.Owner.ActiveSelf));
    }

    /// <summary>Goes on after an advert, or at once when there is none; however often the button is pressed, only once.</summary>
    private void After(string place, bool showAd, Action next)
    {
        if (continued) return;
        continued = true;
        // False from the advert call means that no callback is awaited, so the next step is taken
        // here.
        if (!showAd || !AdsManager.Instance.ShowInterstitialAd(InterstitialMode.Normal, place + m_match.MatchManager.GetLogTag(), Once, Once)) next();

        void Once()
        {
            // The same callback is passed twice. The step is swapped for an empty one before it
            // runs, so a second call, even from within the first, does nothing.
            var go = next;
            next = static () => { };
            go();
        }
    }
}
