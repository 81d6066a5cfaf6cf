/*
 * Fills one side of Win_FakeMatchResult from a fixture. isHome picks the team and, crosswise, the
 * opponent's id, so both choices must stay opposed.
 */
namespace HV;

/// <summary>One team beside a result.</summary>
public sealed class ResultSide : Component
{
    public GUITeamIcon icon = null!;
    public Label Text = null!;
    public SceneObject userFlag = null!;

    public void Fill(CupMatchBase match, bool isHome)
    {
        var team = isHome ? match.homeTeam : match.awayTeam;
        icon.Fill(team, isHome, isHome ? match.awayId : match.homeId);
        Text.text = team.RealName;
        userFlag.SetActive(team == match.UserTeam);
    }
}
