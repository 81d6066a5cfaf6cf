namespace HV;

/// <summary>The user's settings. Each change is stored and acts at once.</summary>
public sealed partial class Win_Setting : WindowBase
{
    private const string KeyWindow = "UI/Windows/Win_ControllerConfig";

    public Toggle music = null!, musicUnselect = null!, sound = null!, soundUnselect = null!, checkRadar = null!, RadarUnselect = null!;

    /// <summary>The tab of the first page.</summary>
    public Toggle match = null!;

    /// <summary>The pages of the tabs.</summary>
    public List<SceneObject> contents = [];

    public Button btnClose = null!, btnEditor = null!, btnRating = null!, btnReplay = null!;

    private Action? playMusic;
    private bool showBanner;

    /// <summary>Raised when the distance or the mode of the match camera has changed.</summary>
    public static Event OnCameraChanged { get; private set; } = new();

    static Win_Setting() => Loop.OnReset(static () => OnCameraChanged = new Event());

    public Action<bool>? CBRadarActive { get; set; }
    public Action<int>? OnChangeJoystickType { get; set; }
    public Action<Win_ControllerConfig>? OnOpenControllerConfig { get; set; }

    public override void OnOpen(object? parameter)
    {
        playMusic = parameter as Action;
        var effects = SoundEffect.Instance;
        Show(music, musicUnselect, effects.MusicOn);
        Show(sound, soundUnselect, effects.SoundOn);
        Show(checkRadar, RadarUnselect, DrawMatchRadar.IsRadarActive());
        music.onChange.Add(SwitchMusic);
        sound.onChange.Add(static on => SoundEffect.Instance.SoundOn = on);
        checkRadar.onChange.Add(on => OnRadarActived(off: !on));
        btnClose.onClick.Add(Close);
        btnRating.onClick.Add(static () => Win_Rating.Rating(initiative: true));
        btnRating.Owner.SetActive(Win_Rating.CanRate);
        btnReplay.Owner.SetActive(false);
        RefreshRows();
        match.isOn = true;
        ShowPage(0);
        showBanner = Win_HighlightBanner.Showing;
        Win_HighlightBanner.HideBanner();
    }

    public override void OnClose()
    {
        base.OnClose();
        if (showBanner) Win_HighlightBanner.ShowBanner("leave_setting", BannerPosition.Bottom);
    }

    /// <summary>Shades the rows anew; the action is not used.</summary>
    public Win_Setting Fill(Action? action)
    {
        updateItemBg();
        return this;
    }

    /// <summary>Shows one page; for the tabs.</summary>
    public void ShowPage(int page)
    {
        for (var i = 0; i < contents.Count; i++) contents[i].SetActive(i == page);
        updateItemBg();
    }

    /// <summary>Tells above the title what the settings were opened from.</summary>
    /// <param name="place">The id of a text.</param>
    public Win_Setting OpenedFrom(string place)
    {
        Owner.Find("top")!.FindDeep("over")!.Get<StringID>()!.SetString(place);
        return this;
    }

    /// <summary>The look of a match in progress: what belongs to careers goes, the replay comes.</summary>
    public Win_Setting SetReplayAction(Action? replay)
    {
        var inMatch = replay != null;
        if (inMatch) OpenedFrom("gmaePaused");
        if (inMatch) Win_HighlightBanner.ShowBanner("setting", BannerPosition.Bottom);
        btnReplay.Owner.SetActive(inMatch);
        if (replay != null)
            btnReplay.onClick.Add(() =>
            {
                Close();
                replay();
            });
        foreach (var row in new[] { commentator, Difficulty, matchDurationOption, playSpeedOption, btnEditor.Owner }) row.SetActive(!inMatch);
        btnRating.Owner.SetActive(!inMatch && Win_Rating.CanRate);
        updateItemBg();
        return this;
    }

    public void HideReplayBtn() => btnReplay.Owner.SetActive(false);

    public void HideDifficultyOption()
    {
        Difficulty.SetActive(false);
        updateItemBg();
    }

    public void OpenEditor() => ViewManager.Instance.OpenWindow<Win_Editor>(WindowID.Win_Editor)?.Layout(enterFromSettings: true);
    public void OpenHelp() => ViewManager.Instance.OpenWindow(WindowID.Win_Teaching);

    public void OpenControllerConfig()
    {
        ViewManager.Instance.OpenWindow(KeyWindow);
        NotifyOpenControllerConfig();
    }

    /// <summary>The keys are bound in a window of their own, so there is something to tell only while it is open.</summary>
    public void NotifyOpenControllerConfig()
    {
        if (ViewManager.Instance.GetWindow<Win_ControllerConfig>(KeyWindow) is { } keys) OnOpenControllerConfig?.Invoke(keys);
    }

    /// <summary>Takes the state of the toggle that switches the radar off.</summary>
    public void OnRadarActived(bool off)
    {
        CBRadarActive?.Invoke(!off);
        DrawMatchRadar.SaveRadarActive(!off);
    }

    private static void Show(Toggle on, Toggle off, bool value)
    {
        on.SetQuiet(value);
        off.SetQuiet(!value);
    }

    private void SwitchMusic(bool on)
    {
        SoundEffect.Instance.MusicOn = on;
        if (on) playMusic?.Invoke();
        else SoundEffect.Instance.StopBgMusic();
    }

    /// <summary>Every other row that is seen has a lighter ground.</summary>
    private void updateItemBg()
    {
        foreach (var page in contents)
        {
            var light = true;
            foreach (var row in page.GetAll<FocusRow>().Where(static r => r.Owner.ActiveSelf))
            {
                row.Get<Image>()!.color = Color.White.Faded(light ? .045f : 0);
                light = !light;
            }
        }
    }
}
