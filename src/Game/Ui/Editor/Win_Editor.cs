namespace HV;

/// <summary>Lets the user give competitions, teams and players his own names and pictures. What he enters is stored by the editable values.</summary>
public sealed class Win_Editor : WindowBase
{
    public Toggle t_event = null!, t_team = null!, t_jersey = null!, t_player = null!;
    public EditorPage eventContext = null!, teamContext = null!, jerseyContext = null!, playerContext = null!;
    public Button btnReset = null!, btnClose = null!, btnHelp = null!;

    /// <summary>Shown while a picture is fetched.</summary>
    public SceneObject loading = null!;

    /// <summary>All but the choosers; it rests while one of them is open.</summary>
    public CanvasGroup pages = null!;

    public Win_CommonChooseTeam win_CommonChooseTeam = null!;
    public Win_CommonChooseEvent win_CommonChooseEvent = null!;

    private TeamContext teamEditor = null!;
    private JerseyContext jerseyEditor = null!;
    private PlayerContext playerEditor = null!;
    private bool showBanner;

    /// <summary>The page whose tab is on.</summary>
    internal ContextUpdater currentPage { get; set; } = null!;

    public override void OnOpen(object? parameter)
    {
        EventLog.LogEventOnce("enter_view", "view", "Win_Editor");
        var eventEditor = new EventUpdater(this, eventContext, t_event);
        teamEditor = new TeamContext(this, teamContext, t_team);
        playerEditor = new PlayerContext(this, playerContext, t_player);
        jerseyEditor = new JerseyContext(this, jerseyContext, t_jersey);
        t_event.SetQuiet(true);
        eventEditor.Show(on: true);
        win_CommonChooseEvent.OnWindowClose += () => currentPage.Fold();
        win_CommonChooseTeam.OnWindowClose += () => currentPage.Fold();
        btnReset.onClick.Add(AskToReset);
        btnClose.onClick.Add(Close);
        btnHelp.onClick.Add(static () => ShowHelp(ViewManager.Instance.OpenWindow<Win_Explain>(WindowID.Win_Explain)));
        showBanner = Win_HighlightBanner.Showing;
        Win_HighlightBanner.ShowBanner("editor", BannerPosition.Bottom);
    }

    /// <param name="enterFromSettings">Competitions and their teams; else one team with its kits and players.</param>
    public Win_Editor Layout(bool enterFromSettings)
    {
        // the first row below the tabs lies nearer
        (enterFromSettings ? t_team : t_player).toRight = btnReset;
        if (enterFromSettings)
        {
            t_jersey.Owner.SetActive(false);
            t_player.Owner.SetActive(false);
            return this;
        }
        t_event.isOn = false;
        t_event.Owner.SetActive(false);
        t_player.isOn = true;
        foreach (var page in (EditorPage[])[teamContext, playerContext, jerseyContext]) page.HideHeader();
        return this;
    }

    public Win_Editor SelectTeam(TeamsData team, IMatchManager? matchManager)
    {
        teamEditor.Select(team, matchManager);
        playerEditor.Select(team, matchManager);
        jerseyEditor.Select(team);
        return this;
    }

    public void ShowLoading(bool shown) => loading.SetActive(shown);

    /// <summary>A click beside a chooser.</summary>
    public void FoldChooser() => currentPage.Fold();

    public override void OnCurrentWindowUpdate(float deltaTime)
    {
        if (!currentPage.fold && BackKey.Take()) currentPage.Fold();
    }

    public override void OnClose()
    {
        if (!showBanner) Win_HighlightBanner.HideBanner();
        foreach (var below in WinParent!.GetAll<Component>().OfType<IShowsEdits>()) below.ShowEdits();
        base.OnClose();
    }

    /// <summary>Without an address for the kit template the button has nothing to download.</summary>
    internal static void ShowHelp(Win_Explain? help) =>
        help?.Fill("edit_explain", Device.OpenUrl, Win_Explain.TemplateAddress.Length > 0 ? "download_template" : "ok");

    private void AskToReset() =>
        ViewManager.Instance.OpenWindow<Win_Confirm>(WindowID.Win_Confirm, parameter: new Action(currentPage.Reset))?.Fill("reset_data_tip", "yes", "cancel");
}
