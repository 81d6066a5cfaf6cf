namespace HV;

/// <summary>A row of the best scorers or assisters, with the player's club.</summary>
public sealed class PlayerRankRow : Component
{
    public ScorerRow scorer = null!;
    public GUITeamIcon teamIcon = null!;
    public Label team = null!;
    public SceneObject valueBg = null!;

    /// <param name="club">Null for a player who has left the competition.</param>
    public void Show(RankedPlayer entry, TeamsData? club, int userTeamId)
    {
        var isFirst = entry.Place == 1;
        Get<GUICommonListItem>()!.Select(club?.id == userTeamId);
        scorer.Show(entry);
        valueBg.SetActive(isFirst);
        if (isFirst) scorer.value.color = Styles.ParseColor("ink");
        teamIcon.Owner.SetActive(club != null);
        team.Owner.SetActive(club != null);
        if (club == null) return;
        teamIcon.Fill(club, isHome: true, opp: -1);
        team.text = club.TeamNameAbbr.Value;
    }
}
