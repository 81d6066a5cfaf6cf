namespace HV;

/// <summary>Tells why the club can't do something.</summary>
public sealed class Win_MasterLeagueWarning : MasterLeagueWindow
{
    public GUICoinNumber coinNumber = null!;
    public StringID Tip = null!;

    public static void Open(string textId, FinancialManager financialManager) =>
        ViewManager.Instance.OpenWindow<Win_MasterLeagueWarning>(WindowID.Win_MasterLeagueWarning)?.Fill(textId, financialManager);

    public void Fill(string textId, FinancialManager financialManager)
    {
        coinNumber.Fill(financialManager);
        Tip.SetString(textId);
    }
}
