namespace HV;

/// <summary>The line-up: the eleven on a pitch, the others beside it. Before a match and during it the user exchanges players and moves them to other places.</summary>
public sealed partial class Win_Formation : WindowBase
{
    public Button btnConfirm = null!, btnContinue = null!, btnBakc = null!, btnSwitch = null!, btnNextFilter = null!, btnPreFilter = null!;
    public Label btnFormation = null!, filterName = null!, teamName = null!;
    public GUITeamIcon teamicon = null!;
    public GUIRatingStar teamRating = null!;
    public StringID otherTeam = null!;

    private IngameTacticsData? ingameTacticsData;
    private TeamsData myTeam = null!, oppTeam = null!, currentTeam = null!;

    public bool isMyTeam => currentTeam == myTeam;

    /// <param name="parameter">The state of a match in progress, a master league, or nothing.</param>
    public override void OnOpen(object? parameter)
    {
        ingameTacticsData = parameter as IngameTacticsData;
        BtnGroup_ML.SetActive(parameter is RegionalLeague);
        Get<MasterLeagueThemeHelper>()!.SetTheme(parameter is RegionalLeague);
        btnContinue.Owner.SetActive(false);
        btnBakc.Owner.SetActive(false);
        btnNextFilter.onClick.Add(() => UpdateFilterCondition(1));
        btnPreFilter.onClick.Add(() => UpdateFilterCondition(-1));
    }

    public Win_Formation Fill(Action? changeFormationAction, TeamsData myTeam, TeamsData oppTeam, bool showOppFormation, bool CloseWhenContinue)
    {
        (this.myTeam, this.oppTeam, OnFormationChange) = (myTeam, oppTeam, changeFormationAction);
        before = [.. myTeam.Players.Take(StarterCount)];
        btnConfirm.onClick.Add(Close);
        if (CloseWhenContinue) btnContinue.onClick.Add(Close);
        btnSwitch.Owner.SetActive(showOppFormation);
        btnSwitch.onClick.Add(() => UpdateUI(isMyTeam ? this.oppTeam : this.myTeam));
        UpdateUI(myTeam);
        return this;
    }

    public Win_Formation SetMatchManager(IMatchManager matchManager) => this;

    /// <summary>Stand-in: offers no cure.</summary>
    public Win_Formation ShowRecoverInjury() => this;

    public Win_Formation ShowContinueBtn()
    {
        btnContinue.Owner.SetActive(true);
        btnConfirm.Owner.SetActive(false);
        return this;
    }

    public Win_Formation ShowBackBtn(Action? nextAction)
    {
        btnBakc.Owner.SetActive(true);
        if (nextAction != null) btnBakc.onClick.Add(nextAction);
        btnBakc.onClick.Add(Close);
        Get<WindowCloseSelf>()!.SetCloseBtn(btnBakc);
        return this;
    }

    public Win_Formation SetNextAction(Action nextAction)
    {
        btnContinue.onClick.Add(nextAction);
        btnConfirm.onClick.Add(nextAction);
        return this;
    }

    // No adverts are shown, so there is nothing to be earned by one.
    public Win_Formation ShowBoostMorale() => this;
    public Win_Formation ShowRestoreStaminaVideo() => this;

    /// <summary>Whoever was picked up is put back first.</summary>
    public override void OnCurrentWindowUpdate(float deltaTime)
    {
        if (currentDrag == null || !BackKey.Take()) return;
        covered = null;
        Drop();
    }

    private void UpdateUI(TeamsData team)
    {
        currentTeam = team;
        currentDrag?.ShowPicked(false);
        (currentDrag, covered) = (null, null);
        dragProto.Owner.SetActive(false);
        ShowPlayers();
        UpdatePlayerInfo(team.Players[0]);
        btnFormation.text = FormationTool.GetFormationName(formation);
        teamicon.Fill(team, true, -1);
        teamName.text = team.RealName;
        teamRating.Init(team);
        otherTeam.SetString(isMyTeam ? "opponent" : "my_team");
    }
}
