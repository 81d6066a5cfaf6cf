namespace HV;

/// <summary>Both teams before the user's next match, in the kits that they will wear.</summary>
public sealed partial class Win_Prematch : WindowBase, IShowsEdits
{
    /// <summary>How far behind other see-through things the men's hair is drawn, with a window above them and without.</summary>
    internal const int HairCovered = 0, HairInFront = 2;

    private const int HairQueue = 3000;

    /// <summary>The first names on a team sheet are goalkeepers.</summary>
    private const int ShownPlayer = 1;

    private const float WidestName = 400;

    public Button BtnPlay = null!, btn_quit = null!, btnSetting = null!, btn_info = null!, btn_formation = null!;

    /// <summary>A video ends the match unplayed. They stay hidden: the offer is made in the stadium.</summary>
    public Button btnSkipMatch = null!, btnSkipMatch2 = null!;

    public BackOrHome quitFace = null!;
    public Button btnChooseMyTeam = null!, btnChooseOppTeam = null!, btnHomeJersey = null!, btnAwayJersey = null!;
    public SceneObject UI_home = null!, UI_away = null!, matchInfoPanel = null!, mask = null!, WomenWorldCup = null!, StateTip = null!;
    public Label round = null!, title = null!;
    public StandingPlayer homePlayer = null!, awayPlayer = null!;
    public CutRect homeGround = null!, awayGround = null!;
    public GUIFriendlyPreMatch FirendlyPreMatch = null!;
    public GUICupPreMatch CupPreMatch = null!;
    public GUILeaguePreMatch LeaguePreMatch = null!;

    private CupMatchBase match = null!;

    /// <summary>The competition of the fixture.</summary>
    public IMatchManager mgr => match.MatchManager;

    /// <summary>A standalone cup that is over for the user shows its result instead.</summary>
    public Win_Prematch Fill(CupMatchBase match)
    {
        this.match = match;
        btnHomeJersey.onClick.Add(() => ChangeJersey(isHome: true));
        btnAwayJersey.onClick.Add(() => ChangeJersey(isHome: false));
        btnSetting.onClick.Add(OpenSettings);
        btn_formation.onClick.Add(() => OpenLineUp(closeWhenContinue: true));
        StateTip.SetActive(match.UserTeam is { NeedShowMoraleTip: true });
        quitFace.Show(isHome: mgr.Type == MatchManagerType.Friendly);
        this.PressOnBackKey(btn_quit);
        Win_HighlightBanner.ShowBanner("", BannerPosition.Bottom);
        ShowMode();
        ResetPlayerPos();
        return this;
    }

    /// <summary>Shows both teams as they are now, and chooses kits for those that have none.</summary>
    public void UpdateTeamsInfo(CupMatchBase match)
    {
        MatchKits.Choose(match);
        HairTextureAtlas.Instance.ClearCache();
        ShowTeam(UI_home, match.homeTeam, true);
        ShowTeam(UI_away, match.awayTeam, false);
        ShowJersey(homePlayer, btnHomeJersey, homeGround, match.homeTeam, match.HomeJersey);
        ShowJersey(awayPlayer, btnAwayJersey, awayGround, match.awayTeam, match.AwayJersey);
        // the line-up comes next and should open with all its faces
        ProfilePicGenerater.Instance.GetProfilePic(match.homeTeam.Players.Concat(match.awayTeam.Players), static (_, _, _) => { });
    }

    /// <summary>Takes over what another window has changed in the teams.</summary>
    public void ResetJersey(CupMatchBase match)
    {
        // once the stadium is loading, the hair that is painted belongs to its players
        if (this.Alive() && !StartMatchMark) UpdateTeamsInfo(match);
    }

    public void ShowEdits()
    {
        ResetJersey(match);
        if (mgr.Type != MatchManagerType.Friendly) title.text = mgr.Name;
    }

    public void ResetPlayerPos()
    {
        homePlayer.Restart();
        awayPlayer.Restart();
    }

    public void ChangeColor(int type)
    {
        foreach (var part in matchInfoPanel.GetAll<ChangeUIColorByCompetition>()) part.ChangeColor(type);
    }

    public void ChangeHairRQ(int offset)
    {
        homePlayer.Render?.ChangeHairsRenderQueue(offset, HairQueue);
        awayPlayer.Render?.ChangeHairsRenderQueue(offset, HairQueue);
    }

    public void SetUniformVisible(bool visible)
    {
        if (!this.Alive()) return;
        homePlayer.ShowHair(visible);
        awayPlayer.ShowHair(visible);
        if (visible) ResetPlayerPos();
    }

    /// <summary>Hides the men's hair until a window above them has closed.</summary>
    internal void HideHairBelow(WindowBase? above)
    {
        if (above == null) return;
        SetUniformVisible(visible: false);
        above.OnWindowClose += () => SetUniformVisible(visible: true);
    }

    /// <summary>What was opened from here is done: Enter leads on to the match, not into it again.</summary>
    internal void FocusPlay()
    {
        if (this.Alive()) Focus.Current = BtnPlay;
    }

    public bool CloseWindow() => ViewManager.Instance.CloseWindow(WindowId, true);

    private void OpenSettings()
    {
        var place = mgr switch
        {
            { Type: MatchManagerType.Friendly } => "friendly",
            { RegionalLeague: { } career } => career.IsMasterLeague ? "master_league" : "season",
            FACup cup when FACupManager.Instance.IsActivityCup(cup) => "women_cup",
            _ => "cups",
        };
        if (MainView.OpenSettings(place) is not { } settings) return;
        ChangeHairRQ(HairCovered);
        settings.OnWindowClose += () => ChangeHairRQ(HairInFront);
        settings.OnWindowClose += FocusPlay;
    }

    private void ShowTeam(SceneObject side, TeamsData team, bool isHome)
    {
        var flag = side.FindDeep("flag")!.Get<Image>()!;
        TeamAvatarHelper.MakeTeamLogo(flag, team, isHome, ((RectTransform)flag.Rect.Parent!).Rect, isHome ? match.awayId : match.homeId, match);
        ShowName(side.FindDeep("name")!.Get<Label>()!, team.RealName);
        side.GetInChildren<GUIRatingStar>()!.Init(team);
    }

    /// <summary>The label is no wider than its text, so that names in every script stand on the outer side.</summary>
    private static void ShowName(Label label, string name)
    {
        label.text = name;
        label.Rect.SizeDelta = label.Rect.SizeDelta with { X = MathF.Min(WidestName, MathF.Ceiling(label.Preferred.X)) };
    }

    private static void ShowJersey(StandingPlayer player, Button button, CutRect ground, TeamsData team, int jersey)
    {
        button.Owner.GetInChildren<StringID>()!.SetString(MatchKits.NameOf(team, jersey));
        ground.top = ground.bottom = SideColour.Of(jersey);
        player.Dress(team.Players[ShownPlayer], jersey);
    }

    private void ChangeJersey(bool isHome)
    {
        MatchKits.Change(match, isHome);
        UpdateTeamsInfo(match);
    }
}
