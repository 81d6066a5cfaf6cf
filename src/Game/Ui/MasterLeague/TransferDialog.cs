namespace HV;

/// <summary>Asks whether a player shall come or go for a fee. After a yes it counts the coins, and can't be called off.</summary>
public abstract class TransferDialog : MasterLeagueWindow
{
    public GUICoinNumber coinNumber = null!;
    public StringID feeText = null!;
    public GUIPlayer gUIPlayer = null!;
    public Label playerName = null!, wage = null!;
    public Button btnSign = null!;

    /// <summary>The player, once the user has agreed.</summary>
    protected ClubPlayer? Transferred { get; private set; }

    /// <param name="transfer">Moves the player and the money.</param>
    public virtual void Fill(FinancialManager financialManager, ClubPlayer player, int fee, Action transfer)
    {
        coinNumber.Fill(financialManager);
        gUIPlayer.UpdateUI(player, isStarter: false, isMyTeam: false);
        playerName.text = player.RealName;
        wage.text = $"{PlayerFinancialHelper.Wage(player)}";
        feeText.SetString("fee", fee);
        Get<WindowCloseSelf>()!.SetCloseBtn(btnNext);
        btnSign.onClick.Clear();
        btnSign.onClick.Add(() =>
        {
            if (!BeginLeaving()) return;
            btnNext.interactable = false;
            coinNumber.DisableAnimaiton();
            transfer();
            Transferred = player;
            CloseAfterCount(coinNumber, financialManager.GetCurrentCoinNumber());
        });
    }
}
