using Support.Competitions;

namespace Support.Windows;

/// <summary>A window of a master league that has just begun. All samples of one game share that career.</summary>
internal abstract class MasterLeagueSample : IWindowSample
{
    public abstract string Window { get; }

    protected static RegionalLeague Career =>
        RegionalLeagueManager.Instance.MasterLeagueLoader.All[^1] is { UserTeamId: > 0, AllTeams.Count: > 0 } begun
            ? begun
            : Careers.Master(RegionalLeagueManager.Instance.MasterLeagueLoader.All.Count - 1);

    protected static FinancialManager Account => Career.financialManager!;
    protected static TeamsData Club => Career.UserTeam!;

    public virtual object? Prepare() => Account;
    public virtual void Opened(WindowBase window) { }
}

internal sealed class ScoutSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_GeneralScout;
    public override object? Prepare() => Career.ScoutManager;
}

internal sealed class SignSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_SignPlayer;

    public override void Opened(WindowBase window)
    {
        var (player, fee) = Career.ScoutManager!.GetCurrentPlayers()[0];
        ((Win_SignPlayer)window).Fill(Account, player, fee, () => Career.ScoutManager.Sign(player, fee));
    }
}

internal sealed class NewPlayerSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_GainPlayerTip;
    public override object? Prepare() => Club.Players.MaxBy(static player => player.MainRating);
}

internal sealed class SquadSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_PlayerManager;
    public override void Opened(WindowBase window) => ((WIn_PlayerManager)window).Fill(Club, Career, showValue: false);
}

internal sealed class SaleSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_SalePlayer;

    public override void Opened(WindowBase window)
    {
        var player = Club.Players[^1];
        ((Win_SalePlayer)window).Fill(Account, player, PlayerFinancialHelper.Value(player), () => Career.TransferManager!.SellPlayer(player));
    }
}

internal sealed class MoneyWarningSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_MasterLeagueWarning;
    public override void Opened(WindowBase window) =>
        ((Win_MasterLeagueWarning)window).Fill("player_num_less_16", Account, TransferManager.minPlayerCount);
}

/// <summary>After a win and a signing.</summary>
internal sealed class FinancesSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_FinancialRoom;

    public override object? Prepare()
    {
        if (!Career.Today().isFinished) Career.PlayToday((3, 1));
        if (Account.GetExpenseItemByType(ExpenseType.PlayerTransfer) == 0) ClubManager.Named("careful").BeforeMatch(Career);
        return Account;
    }
}

internal sealed class MatchBonusSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_MatchBonus;

    public override object? Prepare()
    {
        if (!Career.Today().isFinished) Career.PlayToday((3, 1));
        Account.OnMatchFinish(Career.Today());
        return Account;
    }
}

internal sealed class SeasonBonusSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_SeasonBonus;

    public override object? Prepare()
    {
        Dictionary<SeasonBonusDetailType, int> earned = new() { [SeasonBonusDetailType.Champion] = 1500, [SeasonBonusDetailType.PlayerGoalRank] = 300 };
        Account.SaveSeasonBonusDetailInfo(earned, isLeague: true, default);
        Account.GainCoin(IncomeType.SeasonBonus, earned.Values.Sum());
        return Account;
    }
}

internal sealed class SeasonIncomeSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_NewSeasonBonus;
}

internal sealed class PayDaySample : MasterLeagueSample
{
    public override string Window => WindowID.Win_PlayerSalary;

    public override object? Prepare()
    {
        Account.PaySalary();
        return Account;
    }
}

/// <summary>After a match that counts for a third of a season, so that some have gained or lost a point.</summary>
internal sealed class GrowthSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_PlayerDevelopment;

    public override void Opened(WindowBase window)
    {
        foreach (var player in Club.Players)
            Career.PlayerDevelopmentManager!.AddExp(player, playedInMatch: true, leagueMatchCount: 3, recordPlayerExp: true, hasSeasonExp: true);
        ((Win_PlayerDevelopment)window).Fill(Career, Club, nextAction: null);
    }
}

internal sealed class RetirementSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_PlayerRetire;

    public override void Opened(WindowBase window)
    {
        var farewell = (Win_PlayerRetire)window;
        farewell.Fill(Career, Club, nextAction: null);
        farewell.Show([.. Club.Players.OrderByDescending(static player => player.age).Take(2)], Career.SeasonYear + 4);
    }
}

internal sealed class FirstSquadSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_NewSeasonPlayerList;
    public override object? Prepare() => Career;
}

/// <summary>The line-up with the buttons of a master league.</summary>
internal sealed class MasterLineUpSample : MasterLeagueSample, IWindowSample
{
    public override string Window => WindowID.Win_Formation;
    public string Name => "Win_Formation.master";

    public override object? Prepare() => Career;

    public override void Opened(WindowBase window)
    {
        var lineUp = ((Win_Formation)window).Fill(changeFormationAction: null, Club, Club, showOppFormation: false, CloseWhenContinue: true);
        lineUp.SetMatchManager(Career.Calendar().league);
        SquadButtons.Show(lineUp, Career, reopen: () => ((IWindowSample)this).Open());
    }
}
