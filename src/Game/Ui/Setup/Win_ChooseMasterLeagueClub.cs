/*
 * Offers the clubs for a new master league on the left and previews the chosen level on the right.
 * OnOpen builds a ClubOffer from the calendar it is given, and that offer supplies the clubs,
 * their ability and their locks. Choosing a tile runs UpdateRightList, which stores the club in
 * selected and redraws the preview; the next button then begins with that club.
 */
namespace HV;

/// <summary>The user picks the club of a new master league, and sees the level as it would be with it.</summary>
public sealed class Win_ChooseMasterLeagueClub : WindowBase
{
    private const int MostColumns = 6;

    public RowsInView leftList = null!;
    public GridGroup rightList = null!;
    public Button btnBack = null!, btnNext = null!;
    public Label leagueName = null!;
    public Image leagueIcon = null!;

    private FixtureListData fixtureListData = null!;
    private TeamsData selected = null!;

    /// <param name="parameter">The calendar of the level.</param>
    public override void OnOpen(object? parameter)
    {
        fixtureListData = (FixtureListData)parameter!;
        var offer = new ClubOffer(fixtureListData);
        Get<MasterLeagueThemeHelper>()!.SetTheme(isMaster: true);
        leagueName.text = fixtureListData.league.Name;
        CompetitionLook.ShowLogo(leagueIcon, fixtureListData.league.leagueProto.flag);
        InitializeList(offer);
        // The id is read at the press, so it is that of the tile chosen last.
        btnNext.onClick.Add(() => offer.Begin(this, selected.id));
        btnBack.onClick.Add(Close);
    }

    private TeamsData TeamOf(int id) => fixtureListData.seasonInfo.TeamManager.GetTeamDataById(id)!;

    private void InitializeList(ClubOffer offer)
    {
        leftList.Show(offer.Teams.Count, (row, i) =>
        {
            var team = TeamOf(offer.Teams[i]);
            row.Get<TeamTile>()!.Show(team, offer.AbilityOf(team), offer.IsLocked(team.id), () => UpdateRightList(team), btnNext);
        });
        // Takes the first club once the tiles have their callbacks, which fills selected and the
        // preview.
        leftList.Owner.Children[0].Get<Toggle>()!.isOn = true;
    }

    /// <summary>The club heads the level; one from outside takes the place of its last team.</summary>
    private void UpdateRightList(TeamsData teamsData)
    {
        selected = teamsData;
        // ConvertAll builds a new list, so the swaps below leave the league's own order alone.
        var teams = fixtureListData.league.FirstTeams.ConvertAll(TeamOf);
        if (!teams.Contains(teamsData)) teams[^1] = teamsData;
        var place = teams.IndexOf(teamsData);
        (teams[0], teams[place]) = (teams[place], teams[0]);
        // Rounds up twice to keep the rows even: 8 teams need 2 rows and so get 4 columns, not 6
        // and a rest of 2; 20 teams get 4 rows of 5.
        var rows = (teams.Count + MostColumns - 1) / MostColumns;
        ListRows.Spread(rightList, teams.Count, columns: (teams.Count + rows - 1) / rows);
        ListRows.Fill<TeamRow, TeamsData>(rightList.Owner, teams, (cell, team) =>
        {
            cell.Show(team, team == teamsData);
            // Written after Show, so the short name is what stays.
            cell.teamName.text = team.TeamNameAbbr.Value;
        });
    }
}
