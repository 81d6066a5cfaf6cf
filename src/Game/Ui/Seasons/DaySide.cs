/*
 * Fills one side of a fixture with the team's icon, name, rating stars and a faint glow in its
 * colour; DayPanel.UpdateTeamsInfo calls it once for home and once for away.
 */
namespace HV;

/// <summary>One team of the fixture in a hub.</summary>
public sealed class DaySide : Component
{
    public GUITeamIcon flag = null!;
    public Label name = null!;
    public GUIRatingStar RatingStar = null!;
    public CutRect glow = null!;

    public void Show(TeamsData team, bool isHome, int opponent)
    {
        flag.Fill(team, isHome, opponent);
        name.text = team.RealName;
        RatingStar.Init(team);
        CompetitionLook.ShowColour(glow, team, strength: .2f);
    }
}
