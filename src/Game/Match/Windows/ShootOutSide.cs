namespace HV;

/// <summary>One team and its kicks on the board of a shoot-out.</summary>
public sealed class ShootOutSide : Component
{
    private const int Scored = 1, Missed = -1;

    public Label title = null!;
    public GUITeamIcon icon = null!;

    /// <summary>Holds a <see cref="ShootOutKick"/> for each kick.</summary>
    public SceneObject kicks = null!;

    public void FillPenalty(TeamsData team, IReadOnlyList<int> results, bool isHome)
    {
        title.text = team.RealName;
        icon.Fill(team, isHome, opp: -1);
        foreach (var (i, result) in results.Index())
        {
            var kick = Util.getListItem(kicks, i).Get<ShootOutKick>()!;
            kick.Owner.SetActive(true);
            kick.goal.SetActive(result == Scored);
            kick.miss.SetActive(result == Missed);
        }
    }
}
