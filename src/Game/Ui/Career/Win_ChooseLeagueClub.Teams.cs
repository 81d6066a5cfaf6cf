namespace HV;

public sealed partial class Win_ChooseLeagueClub
{
    /// <summary>Lists teams, with one of them chosen and in view.</summary>
    private void InitializeList(List<int> teams, int chosen)
    {
        m_teams = teams;
        teamList.Show(teams.Count, ShowTeam);
        for (var i = 0; i < teams.Count; i++) Row(i).SetQuiet(teams[i] == chosen);
        UpdateTeamInfo(TeamOf(chosen));
        var row = Row(teams.IndexOf(chosen));
        list.NevigateImmed(row.Owner.Rect);
        Focus.Current = row;
    }

    private ChoiceToggle Row(int i) => teamList.Owner.Children[i].Get<ChoiceToggle>()!;
    private TeamsData TeamOf(int id) => matchManager.TeamDataManager.GetTeamDataById(id)!;

    private void ShowTeam(SceneObject item, int i)
    {
        var team = TeamOf(m_teams[i]);
        item.Find("name")!.Get<Label>()!.text = team.RealName;
        item.Find("rating")!.Get<Label>()!.text = $"{Player.GetUIAbilityValue(team.Ability)}";
        ShowLogo(item, team);
        var toggle = Row(i);
        toggle.onChange.Clear();
        toggle.onChange.Add(on =>
        {
            if (on) UpdateTeamInfo(team);
        });
        toggle.onSettle.Clear();
        toggle.onSettle.Add(btnContinue.onClick.Invoke);
    }

    private void UpdateTeamInfo(TeamsData team)
    {
        selected = team;
        info.Find("name")!.Get<Label>()!.text = team.RealName;
        info.GetInChildren<GUIRatingStar>()!.Init(team);
        info.Find("ground")!.Get<CutRect>()!.top = SideColour.Of(team.HomeJersey);
        ShowLogo(info, team);
        ShowShirt("home", team.HomeJersey);
        ShowShirt("away", team.AwayJersey);

        void ShowShirt(string place, int jersey)
        {
            var root = info.Find(place)!;
            TeamAvatarHelper.MakeTeamLogo(root, jersey, team, false, root.Rect.Rect);
        }
    }

    private static void ShowLogo(SceneObject place, TeamsData team)
    {
        var icon = place.Find("logo/icon")!.Get<Image>()!;
        TeamAvatarHelper.MakeTeamLogo(icon, team, true, ((RectTransform)icon.Rect.Parent!).Rect);
    }
}
