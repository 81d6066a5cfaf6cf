/*
 * Dresses one half of the large duel: plate colour, icon, name and size. RoundPage calls Show for
 * home and away with one shared scale, capped at 1.55, so both halves match.
 */
namespace HV;

/// <summary>One team of a match that is shown in large.</summary>
public sealed class DuelSide : Component
{
    private const float ColourStrength = .8f;

    public CutRect ground = null!;
    public RectTransform middle = null!;
    public GUITeamIcon icon = null!;
    public Label teamName = null!;

    public void Show(TeamsData team, bool isHome, int opponent, float scale)
    {
        CompetitionLook.ShowColour(ground, team, ColourStrength);
        icon.Fill(team, isHome, opponent);
        teamName.text = team.RealName;
        middle.LocalScale = new Vector3(scale, scale, 1);
    }
}
