namespace HV;

/// <summary>Every competition that the user plays this season, one to a tab. A career is entered through it.</summary>
public sealed class Win_SeasonInfo : WindowBase, IShowsEdits
{
    public Win_GroupStageInfo CupGroup = null!;
    public Win_MatchResults CupKnockout = null!;
    public Win_LeagueInfo league = null!;
    public Button btnBack = null!, btnNext = null!;
    public SceneObject toggles = null!;
    public CompetitionBar top = null!;
    public GUIMasterLeagueTopBar topBar = null!;
    public Label subTitle = null!;

    /// <summary>Holds the three pages.</summary>
    public RectTransform pages = null!;

    /// <summary>How much of the pages' height the button that leads on takes.</summary>
    public float actionRow;

    private BannerHelper bannerHelper;
    private Action? nextAction;
    private List<IMatchManager> competitions = [];

    /// <param name="parameter">The calendar of a level.</param>
    public override void OnOpen(object? parameter)
    {
        var level = (FixtureListData)parameter!;
        var career = level.seasonInfo;
        bannerHelper.CheckBannerStatus(showBanner: true);
        btnBack.onClick.Add(Close);
        btnNext.onClick.Add(Close);
        topBar.Owner.SetActive(career.IsMasterLeague);
        if (career.IsMasterLeague) topBar.Fill(career.UserTeam!, career.financialManager!);
        OfferWay(isOnward: false);
        competitions = CompetitionTab.CompetitionsOf(level);
        ShowTabs();
    }

    public void ShowEdits() => ShowTabs();

    public Win_SeasonInfo ToFirstPage() => this;

    /// <summary>The way then only leads on; the action runs once the window is closed.</summary>
    public Win_SeasonInfo SetNextAction(Action action)
    {
        nextAction = action;
        OfferWay(isOnward: true);
        return this;
    }

    /// <summary>With a way back, only the button that leads on runs the action.</summary>
    public Win_SeasonInfo SetBackBtnActive(bool active)
    {
        btnBack.Owner.SetActive(active);
        this.PressOnBackKey(active ? btnBack : btnNext);
        if (!active || nextAction == null) return this;
        btnNext.onClick.Add(nextAction);
        nextAction = null;
        return this;
    }

    public override void OnClose()
    {
        base.OnClose();
        nextAction?.Invoke();
        bannerHelper.OnLeave();
    }

    /// <summary>Without a button below them the pages reach down to the hints.</summary>
    private void OfferWay(bool isOnward)
    {
        this.OfferOneWay(btnNext, btnBack, isOnward);
        var room = isOnward ? actionRow : 0;
        foreach (var page in (Component[])[CupGroup, CupKnockout, league.LeagueRound])
            page.Owner.Rect.SizeDelta = page.Owner.Rect.SizeDelta with { Y = pages.Size.Y - room };
    }

    private void ShowTabs() => CompetitionTab.ShowAll(toggles, competitions, tab => Show(competitions[tab]));

    private void Show(IMatchManager competition)
    {
        var cup = competition as FACup;
        var isKnockout = cup?.CupStage(-1) == true;
        top.Show(competition);
        subTitle.text = competition.Name;
        league.Owner.SetActive(cup == null);
        CupKnockout.Owner.SetActive(isKnockout);
        CupGroup.Owner.SetActive(cup != null && !isKnockout);
        if (cup == null) ShowLeague((League)competition);
        else if (isKnockout) CupKnockout.Fill(cup, cup.GetNextMatch() ?? cup.GetLastUserMatch() ?? cup.Matchs[^1]);
        else CupGroup.OnOpen(cup);
    }

    private void ShowLeague(League shown)
    {
        league.OnOpen(parameter: null);
        league.Fill(shown, shown.GetUserMatchByRound(shown.Round), showBackBtn: false).hideBtns();
    }
}
