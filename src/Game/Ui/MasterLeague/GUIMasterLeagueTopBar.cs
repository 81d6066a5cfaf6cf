namespace HV;

/// <summary>Heads the windows of a master league: the club, its stars, its coins and the way to the settings.</summary>
public sealed class GUIMasterLeagueTopBar : Component, IShowsEdits
{
    public GUICoinNumber CoinNumber = null!;
    public GUITeamIcon TeamIcon = null!;
    public Label teamName = null!;
    public GUIRatingStar GUIRatingStar = null!;
    public Button btnSetting = null!;

    private TeamsData? team;

    public void Fill(TeamsData team, FinancialManager financialManager)
    {
        this.team?.RemoveAbilityListener(UpdateTeamRating);
        this.team = team;
        team.AddAbilityListener(UpdateTeamRating);
        CoinNumber.Fill(financialManager);
        UpdateTeamRating();
        ShowEdits();
        btnSetting.onClick.Clear();
        btnSetting.onClick.Add(static () => MainView.OpenSettings("master_league")?.HideDifficultyOption());
    }

    /// <summary>With the club that the account belongs to.</summary>
    public void Fill(FinancialManager financialManager) => Fill(financialManager.RegionalLeague.UserTeam!, financialManager);

    public void ShowEdits()
    {
        if (team == null) return;
        TeamIcon.Fill(team, isHome: true, opp: -1);
        teamName.text = team.TeamName.Value;
    }

    public void UpdateTeamRating() => GUIRatingStar.Init(team!);

    protected override void OnDestroy() => team?.RemoveAbilityListener(UpdateTeamRating);
}
