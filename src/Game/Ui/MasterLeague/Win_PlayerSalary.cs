/*
 * Reports wages that are already booked: the sum comes from the account's expense item, while each
 * player's figure is worked out by PlayerFinancialHelper. It changes nothing in the account.
 */
namespace HV;

/// <summary>Pay day: the wages that were paid, to whom, and what is left.</summary>
public sealed class Win_PlayerSalary : MasterLeagueWindow
{
    public Label salary = null!, blance = null!;
    public SceneObject playerList = null!, warning = null!, warning2 = null!;
    public GUIMasterLeagueTopBar topBar = null!;

    /// <param name="parameter">The account.</param>
    public override void OnOpen(object? parameter)
    {
        var account = (FinancialManager)parameter!;
        var balance = account.GetCurrentCoinNumber();
        KeepBanner(shown: true);
        topBar.Fill(account);
        // The expense is negated to read as money going out: 500 is passed on as -500.
        salary.text = Coins.Signed(-account.GetExpenseItemByType(ExpenseType.PlayerSalary));
        blance.text = Coins.Signed(balance);
        // Only a debt brings up the warnings; a balance of exactly 0 does not.
        warning.SetActive(balance < 0);
        warning2.SetActive(balance < 0);
        FillPlayers(account.RegionalLeague.UserTeam!.Players);
    }

    public void FillPlayers(List<ClubPlayer> players)
    {
        // The rows only inform, so they get no click action.
        foreach (var (i, player) in players.Index())
            ListRows.Take(playerList, i).Get<PricedPlayer>()!.Fill(player, PlayerFinancialHelper.Wage(player), isMyTeam: true, onClick: null);
    }
}
