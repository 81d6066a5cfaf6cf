/*
 * Fills up to ten rows from a ranking, or shows a notice when it is empty.
 */
namespace HV;

/// <summary>The ten best of a ranking of players.</summary>
public sealed class PlayerRankList : Component
{
    private const int Rows = 10;

    public SceneObject rows = null!, no_data = null!;

    public void Show(List<HVKeyValuePair<ClubPlayer, int>> ranking, IMatchManager competition, int userTeamId)
    {
        no_data.SetActive(ranking.Count == 0);
        ListRows.Fill<PlayerRankRow, RankedPlayer>(
            rows, RankedPlayer.Best(ranking, Rows), (row, entry) => row.Show(entry, ClubOf(entry.Player, competition), userTeamId));
    }

    /// <summary>
    /// In a league, a player whose team isn't among its teams gets null, and the row then hides the
    /// club. Cups skip this test.
    /// </summary>
    private static TeamsData? ClubOf(ClubPlayer player, IMatchManager competition) =>
        competition is League league && !league.Teams.Contains(player.TeamId) ? null : player.Team;
}
