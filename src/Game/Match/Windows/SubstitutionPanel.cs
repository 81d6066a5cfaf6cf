namespace HV;

/// <summary>Who leaves and who comes on, for one team.</summary>
public sealed class SubstitutionPanel : Component
{
    public GUITeamIcon icon = null!;

    /// <summary>Its first row is the pattern of the others.</summary>
    public SceneObject list = null!;

    public void FillSwitchUI(TeamsData team, List<(ClubPlayer Leaving, ClubPlayer Entering)> changes, bool isHome, TeamsData opponent)
    {
        Owner.SetActive(true);
        icon.Fill(team, isHome, opponent.id);
        foreach (var row in list.Children) row.SetActive(false);
        foreach (var (i, change) in changes.Index())
        {
            var row = Util.getListItem(list, i).Get<SubstitutionRow>()!;
            row.Owner.SetActive(true);
            row.off.text = change.Leaving.RealName;
            row.on.text = change.Entering.RealName;
        }
    }
}
