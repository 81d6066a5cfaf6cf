/*
 * Runs the master league hub, where most of what is shown depends on whether the coins cover the
 * wages. OnOpen fills the top bar, scout, money and rankings, then subscribes to coin changes,
 * which redraw the money through UpdateFinancialInfo until OnDestroy. The squad and scout windows
 * lead back to ShowTrades, because a transfer can change wages, offers and scorers alike. When the
 * fixtures are over, the days are passed up to pay day.
 */
namespace HV;

/// <summary>The hub of a master league: beside the day it shows the club's money, its scout and its squad.</summary>
public sealed class Win_MasterLeague : CareerHub
{
    private const int RankingRows = 3, PayDayPageSize = 5;
    private const float DevelopersBuff = 5;

    public GUIMasterLeagueTopBar topBar = null!;
    public Button btnTeamManager = null!, btnScout = null!, btnFinancial = null!, cheatBtn = null!;
    public Button btnTable = null!, btnScorers = null!, btnCalendar = null!;
    public SceneObject leagueRankList = null!, leagueGoalRankList = null!, newPlayerTip = null!;
    public RewardWithVideo freeCoin = null!;
    public ScoutTile scoutTile = null!;
    public Label wageBill = null!;

    /// <summary>Seen while the coins don't cover the wages.</summary>
    public SceneObject warning = null!, deficitFg = null!;

    public SceneObject normalFg = null!;

    /// <summary>
    /// Filled by the first use of Account. OnDestroy reads this field instead, so a hub that never
    /// fetched the account has nothing to unsubscribe.
    /// </summary>
    private FinancialManager? account;

    protected override int PageSize => 7;
    protected override bool ShowsBanner => ABTest.ad_plan != 0;

    private FinancialManager Account => account ??= Career.financialManager!;
    private GeneralScoutManager Scout => Career.ScoutManager!;
    /// <summary>
    /// Coins equal to the wages are enough: 500 against 500 is no deficit, 499 is.
    /// </summary>
    private bool IsInDeficit => Account.GetCurrentCoinNumber() < Account.GetSalary();

    public override void OnOpen(object? parameter)
    {
        base.OnOpen(parameter);
        topBar.Fill(Career.UserTeam!, Account);
        // The animation stays off except while GainFreeCoins adds its coins.
        topBar.CoinNumber.DisableAnimaiton();
        // Comes before ShowScout, so that the tile is filled after the check for a free refresh.
        Scout.CheckFreeRefresh();
        ShowScout();
        Account.OnCoinNumChange += UpdateFinancialInfo;
        FillRanking();
        IdleVideoChecker = new IdleVideoChecker(nextMatch.MatchManager.GetLogTag());
        CheckDeficit();
    }

    public override void ShowEdits()
    {
        base.ShowEdits();
        FillRanking();
    }

    public override string GetMatchTimeStr(Schedule schedule, CupMatchBase match) =>
        $"{DateTexts.MatchTime(schedule.Date, DateTexts.Weather(match))}\n{match.MatchManager.RoundName(match.round)}";

    /// <summary>Warns once each time the club falls short of its wages.</summary>
    public void CheckDeficit()
    {
        // asking for the wages is what arms the warning anew
        if (!IsInDeficit || Account.DeficitTipFlag) return;
        Win_MasterLeagueWarning.Open("fund_insufficient", Account);
        // Holds back further warnings until the flag is cleared.
        Account.DeficitTipFlag = true;
        Account.InDeficitFlag = true;
    }

    /// <summary>
    /// Shows three rows or none in each list. A user's team missing from the ranking gives an empty
    /// selection, and so no rows.
    /// </summary>
    public void FillRanking()
    {
        var league = FixtureListData.league;
        var around = GetThreeAdjacent(league.Rank, league.Rank.Find(standing => standing.teamId == FixtureListData.UserTeamId)!);
        ListRows.Fill<ShortTableRow, PointRaceStatistics>(
            leagueRankList, around.Count == RankingRows ? around : [],
            (row, standing) => row.Show(league.Rank.IndexOf(standing), standing, league.UserTeamData, league));
        var scorers = RankedPlayer.Best(league.GoalRank, RankingRows);
        ListRows.Fill<ScorerRow, RankedPlayer>(leagueGoalRankList, scorers.Count == RankingRows ? scorers : [], static (row, scorer) => row.Show(scorer));
    }

    /// <summary>An item between its neighbours; at either end of the list, the three entries there.</summary>
    public static List<T> GetThreeAdjacent<T>(List<T> list, T item)
    {
        // In a list of 20, index 0 skips -1, which Skip treats as 0, and gives 0 to 2; index 10
        // gives 9 to 11; index 19 is held to a skip of 17 and gives 17 to 19. A list of two gives
        // both entries, and an unknown item gives none.
        var index = list.IndexOf(item);
        return index < 0 ? [] : [.. list.Skip(Math.Min(index - 1, list.Count - RankingRows)).Take(RankingRows)];
    }

    /// <summary>
    /// The arguments are there for the OnCoinNumChange event and aren't read; the state comes from
    /// the account itself. That is why ShowScout can pass zeros.
    /// </summary>
    public void UpdateFinancialInfo(int count, int increment, int reason)
    {
        var isInDeficit = IsInDeficit;
        wageBill.text = Account.GetSalary().ToString();
        warning.SetActive(isInDeficit);
        deficitFg.SetActive(isInDeficit);
        normalFg.SetActive(!isInDeficit);
        scoutTile.ShowLocked(isInDeficit);
    }

    /// <summary>
    /// Passes the days from the current one to pay day and hands over OnPayday as the action to go
    /// with it.
    /// </summary>
    public void ToPayDay() =>
        PassDays(FixtureListData.GetCurrentDay()!, FixtureListData.GetPayDay(), PayDayPageSize, new MasterLeagueController(Career).OnPayday);

    protected override void InitButton()
    {
        base.InitButton();
        btnTeamManager.onClick.Add(OpenSquad);
        btnScout.onClick.Add(OpenScout);
        btnFinancial.onClick.Add(() => ViewManager.Instance.OpenWindow(WindowID.Win_FinancialRoom, parameter: Account));
        btnTable.onClick.Add(() => OpenSeasonWindow(WindowID.Win_SeasonInfo));
        btnScorers.onClick.Add(() => OpenSeasonWindow(WindowID.Win_PlayerRank));
        btnCalendar.onClick.Add(() => OpenSeasonWindow(WindowID.Win_SeasonCalendar));
        // Set up before the handler that credits the coins is added.
        freeCoin.RationBy(Career, CareerReward.Coins);
        freeCoin.OnVideoSucceed.Add(GainFreeCoins);
        cheatBtn.Owner.SetActive(PlayerSetting.Cheated);
        cheatBtn.onClick.Add(SkipMatch);
    }

    protected override void OnFixturesOver() => ToPayDay();

    protected override void OnDestroy()
    {
        if (account != null) account.OnCoinNumChange -= UpdateFinancialInfo;
    }

    /// <summary>Also the money: a signing raises the wages only after its fee is paid.</summary>
    private void ShowScout()
    {
        scoutTile.Show(Scout);
        newPlayerTip.SetActive(Scout.NewPlayerTip);
        // Must follow scoutTile.Show: this call reaches ShowLocked, which shows the card only if
        // the tile already holds an offer.
        UpdateFinancialInfo(0, 0, 0);
    }

    /// <summary>Players who came or went may also be among the best scorers.</summary>
    private void ShowTrades()
    {
        ShowScout();
        FillRanking();
    }

    private void OpenSquad()
    {
        // No line-up window means nothing to attach to. Otherwise the squad buttons get this same
        // method as their way to reopen it.
        if (OpenLineUp(Career, showOppFormation: false) is not { } lineUp) return;
        SquadButtons.Show(lineUp, Career, reopen: OpenSquad);
        lineUp.OnWindowClose += ShowTrades;
    }

    private void OpenScout()
    {
        // In deficit the button does nothing; the tile shows its mask and tip then.
        if (IsInDeficit) return;
        WindowChain.Show(WindowID.Win_GeneralScout, Scout, () =>
        {
            // A signing may have pushed the wages above the coins, so the deficit is tested again
            // before the hub is redrawn.
            CheckDeficit();
            ShowTrades();
        });
    }

    private void GainFreeCoins()
    {
        // Switched on just around the credit, so that this gain is animated and later changes
        // aren't.
        topBar.CoinNumber.EnableAnimation();
        Account.GainRewardVideoCoin();
        topBar.CoinNumber.DisableAnimaiton();
    }

    private void SkipMatch()
    {
        // With the match already finished there is nothing to simulate, so the hub moves on to the
        // next day in the schedule and stays open.
        if (nextMatch.isFinished)
        {
            ToNextSchedule();
            return;
        }
        Close();
        MatchSkip.Simulate(nextMatch, DevelopersBuff);
    }
}
