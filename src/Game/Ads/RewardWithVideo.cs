namespace HV;

/// <summary>Buttons that offer a reward for a video: usable only while one is ready. Templates bind their click to <see cref="OnVideoButton"/>.</summary>
public sealed class RewardWithVideo : Component
{
    private const float RefreshSeconds = .5f, CloseButtonSeconds = 1, SpinSeconds = 3, LockedAlpha = .5f;

    public List<Button> rewardVideoBtn = [];

    /// <summary>Appears after a second, and is gone while the video plays.</summary>
    public Button? closeBtn;

    /// <summary>Seen while the video starts and plays.</summary>
    public SceneObject? loading;

    public string VideoLogName = "";

    /// <summary>The text that names the reward while the user waits for it.</summary>
    public string reward = "";

    public Label? _videohint;

    /// <summary>A watched video closes the window on this object.</summary>
    public bool hideWindow = true;

    /// <summary>The owner says whether the buttons are usable; only their looks follow here.</summary>
    public bool NeedStatic;

    public Color ImageColor = Color.White;

    /// <summary>The video was watched to its end: time for the reward.</summary>
    public readonly UiEvent OnVideoSucceed = new();

    /// <summary>The career that gives the reward, and may have given it today.</summary>
    private (RegionalLeague Career, CareerReward Reward)? ration;

    private bool firstTime = true;
    private Routine? refreshing, showingClose;

    public event Action? OnVideoStart;
    public event Action? OnVideoAbort;

    public string VideoTunnel => VideoLogName;

    private bool IsTaken => ration is (var career, var reward) && !career.HasReward(reward);

    /// <summary>The career gives the reward once a match day; without one it is always there.</summary>
    public void RationBy(RegionalLeague? career, CareerReward reward)
    {
        ration = career == null ? null : (career, reward);
        RefreshAdLoaded();
    }

    public void SetTunnel(VideoTunnel tunnel) => VideoLogName = tunnel.ToString();
    public void SetTunnel(string tunnel) => VideoLogName = tunnel;

    public void OnVideoButton()
    {
        if (!AdsManager.Instance.WatchVideo(Succeed, Abort, VideoLogName)) return;
        ViewManager.Instance.GetWindow<Win_RewardWait>(Win_RewardWait.Id)?.Announce(reward);
        if (loading.Alive()) loading.SetActive(true);
        OnVideoStart?.Invoke();
        Lock();
        if (closeBtn.Alive()) closeBtn.Owner.SetActive(false);
        StopRefreshing();
    }

    public void RefreshAdLoaded()
    {
        if (!IsOn) return;
        var loaded = AdsManager.Instance.IsRewardAdLoaded() && !IsTaken;
        foreach (var button in rewardVideoBtn)
        {
            if (!NeedStatic) button.interactable = loaded;
            UpdateBtnAppearance(button);
            if (ShowSign(button) is { } spinner && firstTime)
                spinner.Transform.RotateTo(new Vector3(0, 0, -360), SpinSeconds, fullTurns: true).Ease(Ease.Linear).Loop();
        }
        if (closeBtn.Alive() && showingClose is not { Done: false }) showingClose = Run(ShowClose());
        firstTime = false;
    }

    /// <summary>Presses the close button, if that is there.</summary>
    public void Close()
    {
        if (closeBtn.Alive() && closeBtn.Owner.Active) closeBtn.onClick.Invoke();
    }

    public void RemoveAllListeners()
    {
        OnVideoSucceed.Clear();
        OnVideoStart = OnVideoAbort = null;
    }

    public void UpdateBtnAppearance(Button button)
    {
        var owner = button.Owner;
        if (owner.Name.Contains("item", StringComparison.Ordinal) || owner.Name.Contains("Item", StringComparison.Ordinal)) return;
        var factor = button.interactable ? 1 : LockedAlpha;
        var ground = button.target ?? button.Get<Graphic>();
        // faded twice, its text could not be read
        button.fadesWhenLocked = false;
        foreach (var label in owner.GetAll<Label>()) label.color = label.color with { A = factor };
        foreach (var image in owner.GetAll<Image>())
            if (image != ground) image.color = ImageColor with { A = ImageColor.A * factor };
        foreach (var shine in owner.GetAll<Shine>()) shine.Enabled = button.interactable;
    }

    protected override void OnEnable()
    {
        foreach (var button in rewardVideoBtn) button.onLockedClick.Add(TellWhyLocked);
        Lock();
        StartRefreshing();
    }

    protected override void OnDisable()
    {
        foreach (var button in rewardVideoBtn) button.onLockedClick.Remove(TellWhyLocked);
        if (_videohint.Alive()) _videohint.Owner.SetActive(false);
        StopRefreshing();
    }

    private void Succeed()
    {
        EndVideo();
        if (ration is (var career, var taken)) career.TakeReward(taken);
        if (hideWindow && this.Alive()) ViewManager.Instance.CloseWindow(Get<WindowBase>(), withAnim: true);
        OnVideoSucceed.Invoke();
        StartRefreshing();
    }

    private void Abort()
    {
        Log.Info("[WatchVideo] Fail");
        EndVideo();
        OnVideoAbort?.Invoke();
        StartRefreshing();
    }

    private void EndVideo()
    {
        if (loading.Alive()) loading.SetActive(false);
        Halvorine.JustWatchedVideo = 1;
    }

    private void Lock()
    {
        foreach (var button in rewardVideoBtn)
        {
            button.interactable = false;
            UpdateBtnAppearance(button);
            ShowSign(button);
        }
    }

    /// <summary>Nothing is said where a video is only on its way.</summary>
    private void TellWhyLocked()
    {
        if (!AdsManager.HasCompletedMatch) ViewManager.Instance.OpenCover(WindowID.Win_Tips, "offer_locked");
        else if (IsTaken) ViewManager.Instance.OpenCover(WindowID.Win_Tips, "offer_taken");
    }

    /// <summary>Shows "play" or "loading"; answers with the latter when the button has both.</summary>
    private SceneObject? ShowSign(Button button)
    {
        if (button.Owner.FindDeep("play") is not { } play || button.Owner.FindDeep("loading") is not { } spinner) return null;
        // no video is on its way before a match was played: a spinner would turn for ever
        var locked = button.Owner.FindDeep("locked");
        var waitsForMatch = locked != null && !button.interactable && (!AdsManager.HasCompletedMatch || IsTaken);
        locked?.SetActive(waitsForMatch);
        play.SetActive(button.interactable);
        spinner.SetActive(!button.interactable && !waitsForMatch);
        return spinner;
    }

    private void StartRefreshing()
    {
        StopRefreshing();
        if (IsOn) refreshing = Repeat(RefreshAdLoaded, 0, RefreshSeconds);
    }

    private void StopRefreshing()
    {
        refreshing?.Stop();
        showingClose?.Stop();
    }

    private IEnumerator ShowClose()
    {
        yield return new WaitSeconds(CloseButtonSeconds);
        if (closeBtn.Alive()) closeBtn.Owner.SetActive(true);
    }
}
