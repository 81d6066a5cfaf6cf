/*
 * Shows a bonus that is already in the account, so the coin counter is set back by that amount at
 * first. A watched video pays the same sum once more through Double, which then runs the counter
 * up to the real balance. The reminder the figures come from is flushed only on closing.
 */
namespace HV;

/// <summary>What the last match has earned. A video doubles it.</summary>
public sealed class Win_MatchBonus : MasterLeagueWindow
{
    private const float BannerDelay = .1f;

    public Label matchBonus = null!, goalBonus = null!, total = null!, doubled = null!;
    public RewardWithVideo RewardWithVideo = null!;
    public GUIMasterLeagueTopBar topBar = null!;

    private FinancialManager account = null!;

    /// <param name="parameter">The account, which has the bonus already.</param>
    public override void OnOpen(object? parameter)
    {
        account = (FinancialManager)parameter!;
        var bonus = account.Reminder;
        topBar.Fill(account);
        topBar.CoinNumber.DisableAnimaiton();
        // With 1000 coins, 50 of them from the bonus, the counter stands at 950 without any
        // counting.
        topBar.CoinNumber.SetCoinNumber(account.GetCurrentCoinNumber() - bonus.Total, useAnim: false);
        matchBonus.text = $"{bonus.MatchBouns}";
        goalBonus.text = $"{bonus.GoalBonus}";
        total.text = $"{bonus.Total}";
        doubled.text = $"{bonus.Total} X 2";
        // Without a bonus there is nothing to double, so no video is offered.
        RewardWithVideo.Owner.SetActive(bonus.Total > 0);
        RewardWithVideo.RationBy(account.RegionalLeague, CareerReward.DoubleBonus);
        RewardWithVideo.OnVideoSucceed.Add(() => Double(bonus.Total));
        Run(MonoHelper.delayAction(BannerDelay, () => KeepBanner(ABTest.ad_plan != 0)));
    }

    public override void OnClose()
    {
        account.FlushMatchBonusReminder();
        base.OnClose();
    }

    private void Double(int bonus)
    {
        // Pays only the second half: a bonus of 50 adds 50 more, and the total then reads 100.
        account.GainCoin(IncomeType.RewardVideo, bonus, rewardVideoIncome: RewardVideoIncome.DoubleMatchBonus);
        total.text = $"{2 * bonus}";
        // Hidden once used, so that the same bonus is not offered for doubling again.
        RewardWithVideo.Owner.SetActive(false);
        topBar.CoinNumber.EnableAnimation();
        topBar.CoinNumber.SetCoinNumber(account.GetCurrentCoinNumber(), useAnim: true);
    }
}
