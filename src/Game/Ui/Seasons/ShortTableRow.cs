namespace HV;

/// <summary>Fills a row of the short table in a hub.</summary>
public sealed class ShortTableRow : Component
{
    public GUISeasonTableItem item = null!;
    public GUICommonListItem ground = null!;
    public GUITeamIcon flag = null!;

    /// <param name="place">Counted from 0.</param>
    public void Show(int place, PointRaceStatistics standing, TeamsData? userTeam, IMatchManager mgr)
    {
        var club = mgr.TeamDataManager.Team(standing.teamId);
        ground.Select(club.id == userTeam?.id);
        item.Rank.text = (place + 1).ToString();
        flag.Fill(club, isHome: true, opp: -1);
        item.Name.text = club.TeamNameAbbr.Value;
        item.Point.text = standing.score.ToString();
    }
}
