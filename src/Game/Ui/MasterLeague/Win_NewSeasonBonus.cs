/*
 * Reads three kinds of income from the account, shows each with their sum, and books nothing
 * itself.
 */
namespace HV;

/// <summary>The incomes with which a season begins.</summary>
public sealed class Win_NewSeasonBonus : MasterLeagueWindow
{
    public Label sponsor = null!, clubMember = null!, advertising = null!, total = null!;
    public GUIMasterLeagueTopBar topBar = null!;

    /// <param name="parameter">The account.</param>
    public override void OnOpen(object? parameter)
    {
        var account = (FinancialManager)parameter!;
        // Writes the label and also returns the amount, so the total is made of the very figures
        // shown: 300, 120 and 80 give 500.
        int Show(Label label, IncomeType type)
        {
            var amount = account.GetIncomeItemByType(type);
            label.text = $"{amount}";
            return amount;
        }

        total.text = $"{Show(sponsor, IncomeType.Sponsorship) + Show(clubMember, IncomeType.Membership) + Show(advertising, IncomeType.Advertisement)}";
        topBar.Fill(account);
    }
}
