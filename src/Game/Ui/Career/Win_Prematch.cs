namespace HV;

/// <summary>Both teams before the user's next match, in the kits that they will wear.</summary>
public sealed partial class Win_Prematch : WindowBase
{
    /// <summary>The first names on a team sheet are goalkeepers.</summary>
    private const int ShownPlayer = 1;

    private const float WidestName = 400;

    public Button BtnPlay = null!, btn_quit = null!, btnSetting = null!;
    public Button btnChooseMyTeam = null!, btnChooseOppTeam = null!, btnHomeJersey = null!, btnAwayJersey = null!;
    public SceneObject UI_home = null!, UI_away = null!, matchInfoPanel = null!, mask = null!;
    public Label round = null!, title = null!;
    public StandingPlayer homePlayer = null!, awayPlayer = null!;
    public CutRect homeGround = null!, awayGround = null!;
    public GUIFriendlyPreMatch FirendlyPreMatch = null!;

    private CupMatchBase match = null!;

    public Win_Prematch Fill(CupMatchBase match)
    {
        this.match = match;
        btnHomeJersey.onClick.Add(ChangeHomeJersey);
        btnAwayJersey.onClick.Add(ChangeAwayJersey);
        btnSetting.onClick.Add(static () => ViewManager.Instance.OpenWindow(WindowID.Win_Setting, parameter: new Action(MainView.PlayMusic)));
        Win_HighlightBanner.ShowBanner("", BannerPosition.Bottom);
        ChangeColor(0);
        EventLog.LogEventOnce("enter_view", "view", "friendly_prematch");
        FirendlyPreMatch.Show((FriendlyMatchManager)match.MatchManager, match);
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

    public void ResetPlayerPos()
    {
        homePlayer.Restart();
        awayPlayer.Restart();
    }

    public void ChangeColor(int type)
    {
        foreach (var part in matchInfoPanel.GetAll<ChangeUIColorByCompetition>()) part.ChangeColor(type);
    }

    public bool CloseWindow() => ViewManager.Instance.CloseWindow(WindowId, true);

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
        button.Owner.GetInChildren<StringID>()!.SetString(MatchKits.NameOf(jersey));
        ground.top = ground.bottom = SideColour.Of(jersey);
        player.Dress(team.Players[ShownPlayer], jersey);
    }

    private void ChangeHomeJersey()
    {
        match.HomeJersey = MatchKits.Other(match.homeTeam, match.HomeJersey);
        UpdateTeamsInfo(match);
    }

    private void ChangeAwayJersey()
    {
        match.AwayJersey = MatchKits.Other(match.awayTeam, match.AwayJersey);
        UpdateTeamsInfo(match);
    }
}
