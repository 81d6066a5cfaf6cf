namespace HV;

/// <summary>One team on the banner before the kick-off.</summary>
public sealed class KickOffSide : Component
{
    public Image icon = null!;
    public Label name = null!;

    /// <summary>Marks the side that the user plays.</summary>
    public SceneObject userMark = null!;

    public void Fill(CupMatchBase match, bool isHome)
    {
        var team = isHome ? match.homeTeam : match.awayTeam;
        TeamAvatarHelper.MakeTeamLogo(icon, team, isHome, icon.Rect.Rect, isHome ? match.awayId : match.homeId, match);
        name.text = team.RealName;
        userMark.SetActive(match.UserTeam == team);
    }
}
