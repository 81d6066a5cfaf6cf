namespace HV;

/// <summary>This season's incomes and expenses, with the wages that are still to be paid.</summary>
public sealed class Win_FinancialRoom : MasterLeagueWindow
{
    private const float RowHeight = 62;

    /// <summary>Ids of texts, by kind of income.</summary>
    private static readonly string[] incomeStr = ["Sponsor", "Club_Membership", "Club_Advertising", "Match_bonus", "Season_bonus", "Transfer_income", "other"];

    public GUIMasterLeagueTopBar topBar = null!;
    public Label total = null!;

    /// <summary>The first row of each holds the sum, the second is the model of all others.</summary>
    public SceneObject incomeList = null!, expenseList = null!;

    /// <summary>The two sums against each other.</summary>
    public BookRow totalIncome = null!, totalExpense = null!;

    public SceneObject warning = null!, warning2 = null!;
    public StringID warningText = null!;

    private FinancialManager account = null!;

    /// <param name="parameter">The account.</param>
    public override void OnOpen(object? parameter)
    {
        account = (FinancialManager)parameter!;
        KeepBanner(shown: true);
        topBar.Fill(account);
        var income = FillIncome();
        var expense = FillExpense();
        totalIncome.Show(income, Math.Max(income, expense));
        totalExpense.Show(expense, Math.Max(income, expense));
        total.text = Coins.Signed(income - expense);
        // what earlier seasons have left over pays for this one too, and so do their debts
        var isShort = account.GetCurrentCoinNumber() < (account.SalaryPaid ? 0 : account.GetSalary());
        warningText.SetString(isShort ? "fund_insufficient" : "season_loss");
        warning.SetActive(isShort || income <= expense);
        warning2.SetActive(isShort || income <= expense);
    }

    public int FillIncome() =>
        Fill(incomeList, [.. incomeStr.Select((id, type) => (id, Amount: account.GetIncomeItemByType((IncomeType)type))).Where(static row => row.Amount != 0)]);

    public int FillExpense()
    {
        var paid = account.GetExpenseItemByType(ExpenseType.PlayerSalary);
        var fees = account.GetExpenseItemByType(ExpenseType.PlayerTransfer);
        List<(string, int)> rows = [("Team_Wage", paid != 0 ? paid : account.GetSalary())];
        if (fees != 0) rows.Add(("Transfer_expenditure", fees));
        return Fill(expenseList, rows);
    }

    private static int Fill(SceneObject list, List<(string Id, int Amount)> rows)
    {
        var sum = rows.Sum(static row => row.Amount);
        list.HideChilds();
        ListRows.Take(list, 0).Get<BookRow>()!.Show(sum, sum);
        foreach (var (i, (id, amount)) in rows.Index())
        {
            var row = Util.getListItem(list, i + 1, list.Children[1]).Get<BookRow>()!;
            row.Owner.SetActive(true);
            row.itemName.SetString(id);
            row.Show(amount, sum);
        }
        list.Rect.SizeDelta = list.Rect.SizeDelta with { Y = RowHeight * list.Children.Count };
        return sum;
    }
}
