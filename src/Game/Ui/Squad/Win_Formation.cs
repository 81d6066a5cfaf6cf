namespace HV;

/// <summary>The line-up: the eleven on a pitch, the others beside it. Before a match and during it the user exchanges players and moves them.</summary>
public sealed partial class Win_Formation : WindowBase, IGUIFormationItemGroup, IShowsEdits
{
    public Button btnConfirm = null!, btnContinue = null!, btnBakc = null!, btnSwitch = null!, btnNextFilter = null!, btnPreFilter = null!;
    public Button btnEdit = null!, btnJersey = null!;
    public Label btnFormation = null!, filterName = null!, teamName = null!;
    public GUITeamIcon teamicon = null!;
    public GUIRatingStar teamRating = null!;
    public StringID otherTeam = null!;
    public GUIPlayerDetailInfo detailInfo1 = null!, detailInfo2 = null!;
    public LineUpDrag drag = null!;

    /// <summary>Marks the user's team, unless the buttons of a master league say as much.</summary>
    public SceneObject userFlag = null!;

    /// <summary>Tells how to exchange players by the mouse. The opponent's stay where they are.</summary>
    public SceneObject dragHint = null!;

    /// <summary>For developers: how near the team is to an injury of each class.</summary>
    public Label injuryValues = null!;

    private IngameTacticsData? ingameTacticsData;
    private TeamsData myTeam = null!, currentTeam = null!;
    private IMatchManager matchManager = null!;
    private BannerHelper bannerHelper;

    public bool isMyTeam => currentTeam == myTeam;

    /// <param name="parameter">The state of a match in progress, a master league, or nothing.</param>
    public override void OnOpen(object? parameter)
    {
        ingameTacticsData = parameter as IngameTacticsData;
        BtnGroup_ML.SetActive(parameter is RegionalLeague);
        Get<MasterLeagueThemeHelper>()!.SetTheme(parameter is RegionalLeague);
        bannerHelper.CheckBannerStatus(showBanner: false);
        btnContinue.Owner.SetActive(false);
        btnBakc.Owner.SetActive(false);
        btnNextFilter.onClick.Add(() => UpdateFilterCondition(1));
        btnPreFilter.onClick.Add(() => UpdateFilterCondition(-1));
        btnJersey.onClick.Add(() => ViewManager.Instance.OpenWindow<Win_Jersey>(WindowID.Win_Jersey)?.Fill(myTeam));
        PlayerDetailInfoViewer.Setup(detailInfo1, detailInfo2);
    }

    public Win_Formation Fill(Action? changeFormationAction, TeamsData myTeam, TeamsData oppTeam, bool showOppFormation, bool CloseWhenContinue)
    {
        this.myTeam = myTeam;
        OnFormationChange = changeFormationAction;
        if (ingameTacticsData == null && myTeam.NeedBoostMorale) AdsManager.Instance.ReportFillRate(MoraleOffer);
        btnVideo.OnVideoSucceed.Add(BoostPlayerState);
        btnConfirm.onClick.Add(Close);
        if (CloseWhenContinue) btnContinue.onClick.Add(Close);
        btnSwitch.Owner.SetActive(showOppFormation);
        btnSwitch.onClick.Add(() => UpdateUI(isMyTeam ? oppTeam : myTeam));
        UpdateUI(myTeam);
        injuryValues.Owner.SetActive(PlayerSetting.Cheated);
        injuryValues.text = FormattableString.Invariant($"{myTeam.SlightInjuryValue}\n{myTeam.InjuryValue}\n{myTeam.SeriousInjuryValue}");
        if (ABTest.ad_plan == 0 || ingameTacticsData != null) return this;
        // offered at first whatever the need, but once before a match; the next draw decides by that
        btnVideo.Owner.SetActive(myTeam.CanRestoreMorale);
        return ShowRestoreStaminaVideo();
    }

    public Win_Formation SetMatchManager(IMatchManager matchManager)
    {
        this.matchManager = matchManager;
        btnEdit.onClick.Add(OpenEditor);
        btnRecoverInjury.onClick.Add(() => ShowRecoverInjury());
        btnVideo.VideoLogName = $"boost_morale_{matchManager.GetLogTag()}";
        // in a match both are always there
        var career = ingameTacticsData == null ? matchManager.RegionalLeague : null;
        btnVideo.RationBy(career, CareerReward.Morale);
        btnRestoreStaminaVideo.RationBy(career, CareerReward.Stamina);
        btnRestoreStaminaVideo.VideoLogName = $"boost_stamina{matchManager.GetLogTag()}";
        return this;
    }

    /// <param name="caption">The id of a text.</param>
    public Win_Formation ShowContinueBtn(string caption = "kick_off")
    {
        btnContinue.Owner.SetActive(true);
        btnContinue.Owner.GetInChildren<StringID>()!.SetString(caption);
        btnConfirm.Owner.SetActive(false);
        LeadFromKeeper();
        this.PressOnBackKey(btnContinue);
        return this;
    }

    public Win_Formation ShowBackBtn(Action? nextAction)
    {
        btnBakc.Owner.SetActive(true);
        if (nextAction != null) btnBakc.onClick.Add(nextAction);
        btnBakc.onClick.Add(Close);
        this.PressOnBackKey(btnBakc);
        return this;
    }

    public Win_Formation SetNextAction(Action nextAction)
    {
        btnContinue.onClick.Add(nextAction);
        btnConfirm.onClick.Add(nextAction);
        return this;
    }

    public void UpdateUI(TeamsData team)
    {
        drag.PutDown();
        currentTeam = team;
        userFlag.SetActive(isMyTeam && !btnPlayerManager.Owner.ActiveSelf);
        btnJersey.Owner.SetActive(false);
        dragHint.SetActive(isMyTeam);
        ShowPlayers();
        ShowStrength();
        ShowOffers();
        teamicon.Fill(team, true, -1);
        teamName.text = team.RealName;
        otherTeam.SetString(isMyTeam ? "opponent" : "my_team");
        // no offers stand between them, and a defender aslant is nearer
        btnConfirm.toUp = btnContinue.toUp = isMyTeam ? null : btnSwitch;
    }

    public void ShowEdits() => UpdateUI(currentTeam);

    /// <param name="freePlaces">Whoever is dragged may go there.</param>
    internal void ShowDragHint(bool freePlaces) =>
        dragHint.GetInChildren<StringID>()!.SetString(freePlaces ? "drag_to_swap" : "drag_substitute");

    /// <summary>The back key first puts down whoever is held, then puts the detail cards away.</summary>
    public override void OnCurrentWindowUpdate(float deltaTime)
    {
        if ((drag.IsHolding || PlayerDetailInfoViewer.IsAnyShown) && BackKey.Take()) PutAway();
        else if (!drag.IsHeldByMouse && (Input.KeyDown('i') || Input.KeyDown(Keys.PadNorth))) ToggleCard();
    }

    public override void OnClose()
    {
        base.OnClose();
        PlayerDetailInfoViewer.Forget(detailInfo1);
        if (ingameTacticsData == null) bannerHelper.OnLeave();
    }

    protected override void OnDisable()
    {
        detailInfo1.Owner.SetActive(false);
        detailInfo2.Owner.SetActive(false);
    }

    private void ShowStrength()
    {
        btnFormation.text = FormationTool.GetFormationName(formation);
        teamRating.Init(currentTeam);
    }

    private void PutAway()
    {
        if (drag.IsHolding) drag.PutDown();
        else PlayerDetailInfoViewer.Reset();
    }

    /// <summary>With the focus on a button, of the player whose figures are shown.</summary>
    private void ToggleCard()
    {
        var slot = Focus.Current?.Get<GUIFormationItem>() ?? AllItems.FirstOrDefault(slot => slot.player == shown);
        if (slot != null && !PlayerDetailInfoViewer.Hide(slot)) slot.OnClick();
    }

    private void OpenEditor()
    {
        if (ViewManager.Instance.OpenWindow<Win_Editor>(WindowID.Win_Editor) is not { } editor) return;
        editor.Layout(enterFromSettings: false).SelectTeam(myTeam, matchManager);
        editor.Get<MasterLeagueThemeHelper>()!.SetTheme(matchManager.RegionalLeague is { IsMasterLeague: true });
    }
}
