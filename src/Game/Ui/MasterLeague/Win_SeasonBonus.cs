/*
 * Shows a season bonus that is already in the account, with the coin counter set back by its sum.
 * Leave clears the record of the bonus and lets the counter run up to the balance noted in OnOpen
 * before the window closes.
 */
namespace HV;

/// <summary>What the season's places and top players have earned. The coins are counted in when the user goes on.</summary>
public sealed class Win_SeasonBonus : MasterLeagueWindow
{
    public Label teamRank = null!, goalRank = null!, assistRank = null!, total = null!;
    public GUIMasterLeagueTopBar topBar = null!;

    private FinancialManager account = null!;
    private int targetCoinNum;

    /// <param name="parameter">The account, which has the bonus already.</param>
    public override void OnOpen(object? parameter)
    {
        account = (FinancialManager)parameter!;
        var earned = account.GetSeasonBonusWithDetailType(clearArchive: false);
        var sum = earned.Values.Sum();
        KeepBanner(shown: true);
        total.text = $"{sum}";
        // Kinds that were not earned count as 0, and first and second places share this one
        // figure.
        teamRank.text = $"{earned.GetValueOrDefault(SeasonBonusDetailType.Champion) + earned.GetValueOrDefault(SeasonBonusDetailType.Second)}";
        goalRank.text = $"{earned.GetValueOrDefault(SeasonBonusDetailType.PlayerGoalRank)}";
        assistRank.text = $"{earned.GetValueOrDefault(SeasonBonusDetailType.PlayerAssistRank)}";
        targetCoinNum = account.GetCurrentCoinNumber();
        topBar.Fill(account);
        topBar.CoinNumber.DisableAnimaiton();
        // With a balance of 1000 and 200 earned, the counter starts at 800 and has 1000 as its
        // target.
        topBar.CoinNumber.SetCoinNumber(targetCoinNum - sum, useAnim: false);
    }

    public override void Leave()
    {
        // Called for its clearing alone, the result is dropped. OnOpen reads without clearing, so
        // the record lasts until the user goes on.
        account.GetSeasonBonusWithDetailType(clearArchive: true);
        CloseAfterCount(topBar.CoinNumber, targetCoinNum);
    }
}
