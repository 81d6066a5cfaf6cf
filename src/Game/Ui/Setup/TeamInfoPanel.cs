namespace HV;

/// <summary>The chosen team: its badge, strength and kits, and what it would play for.</summary>
public sealed class TeamInfoPanel : Component
{
    public GUITeamIcon icon = null!;
    public Label teamName = null!;
    public GUIRatingStar stars = null!;
    public CutRect ground = null!;
    public SceneObject home = null!, away = null!, cups = null!;

    /// <summary>Name a standalone cup: the women's, or any other.</summary>
    public CupItem WomenWorldCup = null!, set = null!;

    public void Show(TeamsData team, int ability)
    {
        teamName.text = team.RealName;
        stars.Init(Player.GetUIAbilityValue(ability));
        ground.top = SideColour.Of(team.HomeJersey);
        icon.Fill(team, isHome: true, opp: -1);
        TeamAvatarHelper.MakeTeamLogo(home, team.HomeJersey, team, isGK: false, home.Rect.Rect);
        TeamAvatarHelper.MakeTeamLogo(away, team.AwayJersey, team, isGK: false, away.Rect.Rect);
    }

    public void ShowCup(FACup cup) => (FACupManager.Instance.IsActivityCup(cup) ? WomenWorldCup : set).Show(cup, isLocked: false);

    public void ShowCups(FixtureListData level, TeamsData team) => CupItem.ShowAll(cups, level.fACups, cup => !level.CheckCupQualification(cup, team));
}
