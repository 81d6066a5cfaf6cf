namespace HV;

/// <summary>What a level of a career is like: its name, its size and its cups.</summary>
public sealed class LevelFacts : Component
{
    public Label title = null!, numOfTeams = null!, round = null!;
    public Image logo = null!;
    public SceneObject cups = null!;
    public TrophySlot? trophy;

    public void Show(FixtureListData level, bool isOpen)
    {
        var rules = level.league.leagueProto;
        title.text = level.league.Name;
        CompetitionLook.ShowLogo(logo, rules.flag);
        title.color = isOpen ? Color.White : Styles.ParseColor("second");
        logo.color = title.color;
        trophy?.Show(rules.CupTexture);
        numOfTeams.text = $"{rules.capacity}";
        round.text = $"{rules.Round}";
        CupItem.ShowAll(cups, level.fACups, _ => !isOpen);
    }
}
