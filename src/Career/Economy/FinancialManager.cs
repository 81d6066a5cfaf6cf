using Srv;

namespace HV;

/// <summary>The coins of a master league's club and the books of its season. It refuses nothing: the balance may be negative.</summary>
public sealed partial class FinancialManager(RegionalLeague regionalLeague, FinancialConfig config, LocalArchives storer)
    : RegionalLeagueEventListener, CompetitionFinshListener
{
    public const int FreeCoins = 100;

    private FinancialArchive archive = new();

    public RegionalLeague RegionalLeague { get; set; } = regionalLeague;
    public FinancialConfig Configs { get; } = config;

    /// <summary>Raised with the new balance, the signed change, and the kind of income or expense.</summary>
    public event Action<int, int, int>? OnCoinNumChange;

    /// <summary>The user was warned that his coins don't cover the wages.</summary>
    public bool DeficitTipFlag
    {
        get => archive.DeficitTip;
        set
        {
            if (archive.DeficitTip != value) storer.MarkDirty();
            archive.DeficitTip = value;
        }
    }

    /// <summary>The shortfall of which he was warned still lasts.</summary>
    public bool InDeficitFlag
    {
        get => archive.InDeficit;
        set
        {
            if (archive.InDeficit != value) storer.MarkDirty();
            archive.InDeficit = value;
        }
    }

    /// <summary>The last match's bonus, until the user has read of it. He may close the game before.</summary>
    public FinancialReminder Reminder
    {
        get => new(archive.UntoldMatchBonus, archive.UntoldGoalBonus);
        private set
        {
            (archive.UntoldMatchBonus, archive.UntoldGoalBonus) = (value.MatchBouns, value.GoalBonus);
            storer.MarkDirty();
        }
    }

    private MasterLeagueLogEventManager SeasonLog => RegionalLeague.MasterLeagueLogEventManager!;

    public int GetCurrentCoinNumber() => archive.Coin;
    public int GetIncomeItemByType(IncomeType type) => archive.IncomeBook.Entry((int)type);
    public int GetExpenseItemByType(ExpenseType type) => archive.ExpenseBook.Entry((int)type);

    public void GainCoin(
        IncomeType incomeType, int count, GainCoinOption option = GainCoinOption.GainAndKeepAccounts,
        RewardVideoIncome rewardVideoIncome = RewardVideoIncome.None)
    {
        storer.MarkDirty();
        if (option.HasFlag(GainCoinOption.KeepAccountsOnly)) archive.IncomeBook.Book((int)incomeType, count);
        if (!option.HasFlag(GainCoinOption.GainOnly)) return;
        archive.Coin += count;
        SeasonLog.LogGainCoin(count, incomeType, rewardVideoIncome);
        OnCoinNumChange?.Invoke(archive.Coin, count, (int)incomeType);
    }

    public void ConsumeCoin(ExpenseType expenseType, int count)
    {
        storer.MarkDirty();
        archive.Coin -= count;
        archive.ExpenseBook.Book((int)expenseType, count);
        SeasonLog.LogConsumeCoin(count, expenseType);
        OnCoinNumChange?.Invoke(archive.Coin, -count, (int)expenseType);
    }

    public void GainRewardVideoCoin() => GainCoin(IncomeType.RewardVideo, FreeCoins, rewardVideoIncome: RewardVideoIncome.FreeCoin);

    /// <summary>The squad's wages for a season. Asking also ends a known shortfall, or arms the warning for a new one.</summary>
    public int GetSalary()
    {
        var sum = Wages(RegionalLeague.UserTeam!.Players);
        if (sum <= archive.Coin) InDeficitFlag = false;
        else if (!InDeficitFlag) DeficitTipFlag = false;
        return (int)sum;
    }

    /// <summary>The same with one more player.</summary>
    public int GetSalaryWith(ClubPlayer newcomer) => (int)Wages([.. RegionalLeague.UserTeam!.Players, newcomer]);

    /// <summary>This season's wages were paid; the game may have been closed before the season changed.</summary>
    public bool SalaryPaid => GetExpenseItemByType(ExpenseType.PlayerSalary) > 0;

    /// <summary>False when this season's wages were paid before.</summary>
    public bool PaySalary()
    {
        if (SalaryPaid) return false;
        var wages = GetSalary();
        if (wages > 0) ConsumeCoin(ExpenseType.PlayerSalary, wages);
        return true;
    }

    /// <summary>The last match's bonus; it is told once.</summary>
    public FinancialReminder FlushMatchBonusReminder()
    {
        var last = Reminder;
        Reminder = default;
        return last;
    }

    public void OnInitialize()
    {
        archive = RegionalLeague.FinancialArchive ?? new FinancialArchive();
        Configs.Load(this);
    }

    public void OnChooseTeam()
    {
        RegionalLeague.SetFinancialArchive(archive = new FinancialArchive());
        OnStartNewSeason();
    }

    public void OnUpdateSeason() => OnStartNewSeason();

    public void OnMatchFinish(CupMatchBase match) =>
        Configs.OnMatchFinish(match, RegionalLeague, (forResult, forGoals) => Reminder = new FinancialReminder(forResult, forGoals));

    public void OnUpdateRound() { }
    public void OnFinishSeason() { }
    public void OnRest() { }

    private float Wages(IEnumerable<ClubPlayer> players) =>
        players.Sum(player => Math.Max(PlayerFinancialHelper.CalculatePlayerSalary(player, RegionalLeague.GetPlayerHonorTimes(player.id)), 0));

    private void OnStartNewSeason()
    {
        archive.ExpenseBook.Clear();
        archive.IncomeBook.Clear();
        archive.SeasonBonusDetailInfo.Clear();
        Configs.OnStartNewSeason(RegionalLeague);
        storer.MarkDirty();
    }

    /// <summary>For saves of older games, which paid only when a match was left and may have been closed before.</summary>
    internal void PayMissedMatchBonus()
    {
        if (RegionalLeague.FinancialArchive == null || RegionalLeague.GetCurrentFixtureList() is not { UserTeamId: > 0 } season) return;
        IMatchManager[] competitions = [season.league, .. season.fACups];
        var earned = competitions.SelectMany(static competition => competition.Matchs)
            .Where(static match => match.isFinished && match.UserTeam != null)
            .Sum(match => Configs.EarnedBy(match, RegionalLeague).Total);
        var missed = earned - GetIncomeItemByType(IncomeType.MatchBonus);
        if (missed <= 0) return;
        GainCoin(IncomeType.MatchBonus, missed);
        BookMissedSeasonBonus();
    }
}
