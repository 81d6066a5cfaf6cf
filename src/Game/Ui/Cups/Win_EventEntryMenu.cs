namespace HV;

/// <summary>The hub of a cup between its knock-out matches. In the group stage it gives way to the groups' tables.</summary>
public sealed class Win_EventEntryMenu : WindowBase
{
    public CompetitionBar top = null!;
    public Button btn_back = null!, btn_continue = null!;
    public GUIPointStatisticsBoard statisticsBoard = null!;
    public RoundPage page = null!;
    public Label title = null!, matchName = null!;

    private FACup? matchMgr;

    /// <summary>Leads to the user's next match, or to the result when the cup is over for him.</summary>
    /// <param name="fACup">By default the standalone cup played last.</param>
    public static void ContinueCup(FACup? fACup)
    {
        fACup ??= FACupManager.Instance.LastPlayedCup;
        if (fACup == null) Log.Warn("There is no cup to go on with.");
        else Win_Prematch.Open(fACup.IsFinish() ? fACup.GetLastUserMatch() : fACup.GetNextMatch(), closeOther: true);
    }

    /// <summary>Lets the user pick an edition, makes a standalone cup of it and goes on to the choice of his team.</summary>
    public static void CheckCreateNewCup(CupRules rules, Action? onCreated)
    {
        if (FACupManager.Instance.GetProtoByType(rules.type) is not { Count: > 0 } editions) return;
        ViewManager.Instance.OpenWindow<Win_ChooseYears>(WindowID.Win_ChooseYears)?.Fill(editions, edition =>
        {
            CupWindows.Create(rules.type, edition);
            onCreated?.Invoke();
        });
    }

    /// <param name="parameter">The cup.</param>
    public override void OnOpen(object? parameter)
    {
        EventLog.LogEventOnce("enter_view", "view", "event_entry");
        var cup = matchMgr = (FACup)parameter!;
        btn_back.onClick.Add(Close);
        btn_back.onClick.Add(OpenSavedCups);
        btn_continue.onClick.Add(Close);
        if (cup.RegionalLeague == null) btn_continue.onClick.Add(() => ContinueCup(cup));
        this.PressOnBackKey(btn_back);
        cup.OnMatchDataUpdate.AddListener(InitializeUI);
        InitializeUI();
    }

    /// <summary>The back button does this and nothing else.</summary>
    public Win_EventEntryMenu ShowHomeBtn(Action action)
    {
        btn_back.onClick.Clear();
        btn_back.onClick.Add(action);
        btn_back.Get<BackOrHome>()!.Show(isHome: true);
        return this;
    }

    public override void OnClose()
    {
        StopListening();
        base.OnClose();
    }

    protected override void OnDestroy() => StopListening();

    private void StopListening() => matchMgr?.OnMatchDataUpdate.RemoveListener(InitializeUI);

    private void OpenSavedCups() => CupWindows.OpenSaved(FACupManager.Instance.IsActivityCup(matchMgr!));

    private void InitializeUI()
    {
        var cup = matchMgr!;
        if (!cup.CupStage(-1))
        {
            Close();
            CupWindows.OpenGroups(cup)?.Fill(IsAfterMatch: true).SetButtonAction(() => ContinueCup(cup), OpenSavedCups);
            return;
        }
        top.Show(cup);
        statisticsBoard.Owner.SetActive(false);
        title.text = cup.RoundName(-1);
        matchName.text = cup.Name;
        page.Show(cup, cup.RoundName(-1), RoundPage.FixturesOf(cup, cup.Round));
    }
}
