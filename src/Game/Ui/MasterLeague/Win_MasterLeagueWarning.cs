namespace HV;

/// <summary>Tells why the club can't do something.</summary>
public sealed class Win_MasterLeagueWarning : MasterLeagueWindow
{
    public GUICoinNumber coinNumber = null!;
    public StringID Tip = null!;

    /// <param name="values">For the places of the text.</param>
    public static void Open(string textId, FinancialManager financialManager, params object[] values) =>
        ViewManager.Instance.OpenWindow<Win_MasterLeagueWarning>(WindowID.Win_MasterLeagueWarning)?.Fill(textId, financialManager, values);

    public void Fill(string textId, FinancialManager financialManager, params object[] values)
    {
        coinNumber.Fill(financialManager);
        Tip.SetString(textId, values);
    }
}
