namespace HV;

/// <summary>Signs a player and then presents him. Before that it tells what the season's end will cost.</summary>
public sealed class Win_SignPlayer : TransferDialog
{
    public Label wagesDue = null!, afterWages = null!;

    public override void Fill(FinancialManager financialManager, ClubPlayer player, int fee, Action transfer)
    {
        base.Fill(financialManager, player, fee, transfer);
        var due = financialManager.GetSalaryWith(player);
        var left = financialManager.GetCurrentCoinNumber() - fee - due;
        wagesDue.text = Coins.Signed(due);
        afterWages.text = Coins.Signed(left);
        if (left < 0) afterWages.color = Styles.ParseColor("down");
    }

    public override void OnClose()
    {
        base.OnClose();
        if (Transferred != null) ViewManager.Instance.OpenWindow(WindowID.Win_GainPlayerTip, parameter: Transferred);
    }
}
