/*
 * Ranks the user's squad by MainRating and splits it over two lists, the best three in one and the
 * rest in the other. Both are filled by the same static Fill, which reuses the rows of the list it
 * is given.
 */
namespace HV;

/// <summary>The squad with which a career begins, its three best players first.</summary>
public sealed class Win_NewSeasonPlayerList : MasterLeagueWindow
{
    private const int Best = 3;

    public GUITeamIcon teamIcon = null!;
    public Label teamName = null!;
    public GUIRatingStar stars = null!;
    public SceneObject list = null!, top3List = null!;

    public static void Fill(IEnumerable<ClubPlayer> players, SceneObject parent)
    {
        parent.HideChilds();
        foreach (var (i, player) in players.Index()) ListRows.Take(parent, i).GetInChildren<GUIPlayer>()!.UpdateUI(player, isStarter: false, isMyTeam: true);
    }

    /// <param name="parameter">The career.</param>
    public override void OnOpen(object? parameter)
    {
        var club = ((RegionalLeague)parameter!).UserTeam!;
        // Sorted into a list of its own, so the club's order of players stays untouched and both
        // parts are cut from one ranking.
        List<ClubPlayer> ranked = [.. club.Players.OrderByDescending(static player => player.MainRating)];
        teamIcon.Fill(club, isHome: true, opp: -1);
        teamName.text = club.TeamName.Value;
        stars.Init(club);
        Fill(ranked.Take(Best), top3List);
        // A squad of 23 gives 3 and 20; one of three or fewer leaves this list empty.
        Fill(ranked.Skip(Best), list);
    }
}
