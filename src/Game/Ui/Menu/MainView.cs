namespace HV;

/// <summary>The main menu: leads to every mode and shows the user's next match.</summary>
public sealed partial class MainView : Component
{
    private const float LoadingWindowSeconds = .05f;

    public Button btnContinue = null!, btnSetting = null!, btnExit = null!, btnTrophy = null!, mailBoxBtn = null!;
    public SceneObject gameModePlan1 = null!, gameModePlan2 = null!;
    public SceneObject RedMark = null!, Set = null!, playerBg = null!;

    /// <summary>The league button leads to the simple careers.</summary>
    public bool SimpleLeague = true;

    private bool dirtyMark;

    static MainView() => Loop.OnReset(static () => (InMatch, startupTimeSent) = (false, false));

    /// <summary>The menu is gone because a match runs.</summary>
    public static bool InMatch { get; private set; }

    /// <summary>Fills the card of the next match.</summary>
    public void Refresh() => UpdateContinueStatus();

    protected override void Start()
    {
        ClickExtension.AddBelow(Owner);
        ViewManager.Instance.SetGround(Owner);
        BindModes(ABTest.EnableWomenWorldCup ? gameModePlan2 : gameModePlan1);
        FitPicture();
        // not hosted here: the menu rests while the loading window covers it
        MonoHelper.StartCoroutine(MonoHelper.delayAction(LoadingWindowSeconds, EndLoading));
        InMatch = false;
        AdsManager.Instance.Init();
        TestSample.EnablesMatchSnapshot = ABTest.UseMatchSnapshot;
        PlayerSetting.RequestCityInfo();
        PlayAssetDeliverLoader.Instance.Load(PlayAssetDeliverLoader.Stadiums);
        PlayMusic();
        Halvorine.UnloadUnusedAssets();
        ReadAhead();
        EventLog.LogEventOnce("enter_view", "view", "main");

        btnContinue.onClick.Add(Continue);
        inProgressIcon.Get<Button>()!.onClick.Add(Continue);
        btnSetting.onClick.Add(static () => OpenSettings("main_menu"));
        btnExit.onClick.Add(AskToQuit);
        btnTrophy.onClick.Add(OpenTrophyRoom);
        UpdateContinueStatus();
        ViewManager.Instance.OnWindowClose.AddListener(MarkRefreshFlag);
        ViewManager.Instance.OnWindowOpen.AddListener(CheckNeedHidden);
        Report();
        ShowMailBox();
        Log.Info($"loading mainmenu end {Clock.Real:F3}");
    }

    protected override void Update()
    {
        if (ViewManager.Instance.WindowCount == 0 && BackKey.Take()) AskToQuit();
        if (!dirtyMark) return;
        dirtyMark = false;
        UpdateContinueStatus();
    }

    protected override void OnDestroy()
    {
        ViewManager.Instance.SetGround(null);
        ViewManager.Instance.OnWindowClose.RemoveListener(MarkRefreshFlag);
        ViewManager.Instance.OnWindowOpen.RemoveListener(CheckNeedHidden);
        InMatch = true;
        SceneHelper.TimelineBeforeMainMenu.Clear();
    }

    private void MarkRefreshFlag(string window)
    {
        dirtyMark = true;
        CheckNeedHidden(window);
    }

    /// <summary>The menu rests while a window covers it.</summary>
    private void CheckNeedHidden(string window) => Owner.SetActive(!ViewManager.Instance.HasFullScreenWindow());

    /// <summary>The window stays when another match is loading already.</summary>
    private void EndLoading()
    {
        if (!this.Alive() || ViewManager.Instance.GetWindow<Win_Loading>(WindowID.Win_Loading) is not { loadingProgress.GetProgress: 1 } window) return;
        window.Close();
        CheckNeedHidden(window.WindowId);
    }

    internal static void PlayMusic() => SoundEffect.Instance.Play(SoundID.uibgm, loop: true, isBg: true);

    /// <param name="place">The id of a text that names where they are opened from.</param>
    internal static Win_Setting? OpenSettings(string place) =>
        ViewManager.Instance.OpenWindow<Win_Setting>(WindowID.Win_Setting, parameter: new Action(PlayMusic))?.OpenedFrom(place);

    private static void AskToQuit() =>
        ViewManager.Instance.OpenWindow<Win_Confirm>(WindowID.Win_Confirm, parameter: new Action(Loop.Quit))?.Fill("quit_tip", "ok", "cancel");

    /// <summary>The player's picture is as high as its frame; in wide windows it moves towards the middle.</summary>
    private void FitPicture()
    {
        var picture = playerBg.Rect;
        picture.SizeDelta *= ((RectTransform)picture.Parent!).Size.Y / picture.Size.Y;
        var (room, width) = (((RectTransform)Set.Rect.Parent!).Size.X, Set.Rect.Size.X);
        Set.Rect.AnchoredPosition = Set.Rect.AnchoredPosition with { X = -300 * MathF.Max((room - width - 300) / (width * .5f) - .1f, .08f) };
    }
}
