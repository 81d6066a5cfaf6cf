/*
 * Fills the chooser's team list and keeps the selected team in step with it. Both overloads end in
 * the one that draws the rows through ShowTeam, marks and scrolls to the chosen team and hands it
 * to UpdateTeamInfo, which the tiles also get as their action.
 */
namespace HV;

public sealed partial class Win_ChooseLeagueClub
{
    /// <summary>Lists teams, with one of them chosen and in view.</summary>
    private void InitializeList(List<int> teams, int chosen)
    {
        // ShowTeam looks teams up here by row index, so this must be set before the rows are
        // shown.
        m_teams = teams;
        teamList.Show(teams.Count, ShowTeam);
        for (var i = 0; i < teams.Count; i++) Row(i).SetQuiet(teams[i] == chosen);
        UpdateTeamInfo(TeamOf(chosen));
        // The chosen team must be in the list: otherwise IndexOf gives -1, which is no valid row.
        var row = Row(teams.IndexOf(chosen));
        list.NevigateImmed(row.Owner.Rect);
        Focus.Current = row;
    }

    /// <summary>Lists the teams that are not excluded, and chooses the first.</summary>
    private void InitializeList(IEnumerable<int> teams)
    {
        // At least one team has to remain, since the first is read next.
        List<int> shown = [.. teams.Except(m_excludeTeam)];
        InitializeList(shown, shown[0]);
    }

    private ChoiceToggle Row(int i) => teamList.Owner.Children[i].Get<ChoiceToggle>()!;
    private TeamsData TeamOf(int id) => teamStore.GetTeamDataById(id)!;
    /// <summary>
    /// Only a career has an offer; elsewhere the team's own ability counts.
    /// </summary>
    private int AbilityOf(TeamsData team) => offer?.AbilityOf(team) ?? team.Ability;

    private void ShowTeam(SceneObject item, int i)
    {
        var team = TeamOf(m_teams[i]);
        item.Get<TeamTile>()!.Show(team, AbilityOf(team), offer?.IsLocked(team.id) ?? false, () => UpdateTeamInfo(team), btnContinue);
    }

    private void UpdateTeamInfo(TeamsData team)
    {
        selected = team;
        info.Show(team, AbilityOf(team));
        if (fixtureListData != null) info.ShowCups(fixtureListData, team);
    }
}
