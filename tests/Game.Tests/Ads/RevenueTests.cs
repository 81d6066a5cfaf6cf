/*
 * Checks what happens to the money that adverts report: it is collected into batches, compared
 * with daily and lifetime goals, and passed to analytics and the attribution and app event
 * services. Pay reports an amount in millionths from another thread and returns the new events, so
 * the expected sums depend on the order of the calls. The stored sums have to outlast the restarts
 * in between.
 */
using Support.Adverts;

namespace Game.Tests.Ads;

public sealed class RevenueTests
{
    private const int Day = 24 * 60 * 60;

    [Fact]
    public void Revenue_is_sent_in_batches_over_currencies_days_and_restarts()
    {
        using var game = new AdvertGame(static _ =>
        {
            ABTest.SetRemoteValue("earn_daily_trigger", "0.005|0.012;day");
            ABTest.SetRemoteValue("Adltv_OneDay", """{"1":"cent","2":""}""");
            ABTest.ParseOnNewValue();
        });
        // nothing was sent for a long time, so a small batch will do
        Assert.Empty(Pay(game, AdFormat.Banner, 2499));
        // The banner's 2499 and this 1 make 2500, which is just enough for a batch. Counts of each
        // format go with it.
        Assert.Equal(["admob_earned currency:EUR value:0.0025", "earned2_Banner vv:2499", "earned2_Rewarded vv:1"], Pay(game, AdFormat.Rewarded, 1));
        // The day now stands at 5500 and has passed the first goal of 0.005, but the new batch of
        // 3000 is too small so soon after the last.
        Assert.Equal(["day0"], Pay(game, AdFormat.Interstitial, 3000));
        Assert.Equal(["purchase 0.011 EUR packagename"], game.Services.AppEvents.Calls);
        Assert.Equal(
            ["revenue admob_sdk 0.00075 EUR", "track q5wd8r 0.00125 EUR", "revenue admob_sdk 0 EUR", "revenue admob_sdk 0.0009 EUR"],
            game.Services.Attribution.Calls);

        game.Restart();
        Assert.Equal(["admob_earned currency:EUR value:0.0055", "earned2_Interstitial vv:5500"], Pay(game, AdFormat.Interstitial, 2500));
        // The sum reaches 12000, which meets the second daily goal and passes the first cent.
        Assert.Equal(["troas_earned currency:EUR value:0.0120", "day1", "AdLTV_DayOne_001"], Pay(game, AdFormat.Banner, 4000));
        Assert.Contains("track cent", game.Services.Attribution.Calls);
        Assert.Contains("event AdLTV_DayOne_001", game.Services.AppEvents.Calls);

        // the batch of another currency is dropped
        game.Restart();
        Assert.Empty(Pay(game, AdFormat.Banner, 2000, "USD"));
        AdvertGame.Pass(Day);
        Assert.Equal(
            ["admob_earned currency:USD value:0.0080", "earned2_Banner vv:12000", "troas_earned_002 currency:USD value:0.0200", "day0", "AdLTV_DayOne_002"],
            Pay(game, AdFormat.Banner, 6000, "USD"));
    }

    [Fact]
    public void Services_that_are_not_there_or_throw_stop_no_analytics()
    {
        using var game = new AdvertGame(static _ => ABTest.SetRemoteValue("AdjustRealTimeLog", "true"));
        game.Services.Attribution.ThrowsAt = "revenue";
        game.Services.AppEvents.IsInitialized = false;
        Assert.Empty(Pay(game, AdFormat.Banner, 1000));
        Assert.NotEmpty(Pay(game, AdFormat.Banner, 6000));
        game.Services.Attribution.IsInitialized = false;
        Assert.NotEmpty(Pay(game, AdFormat.Banner, 6000));
        // The revenue call throws, yet the tracking after it still happens. The third payment
        // finds the service gone and adds nothing.
        Assert.Equal(["track q5wd8r 0.0005 EUR", "track q5wd8r 0.003 EUR"], game.Services.Attribution.Calls);
        Assert.Empty(game.Services.AppEvents.Calls);
    }

    [Fact]
    public void A_user_is_new_on_the_day_of_installation_and_the_next()
    {
        using var game = new AdvertGame();
        // In turn: the day itself, the day before across the end of a month, two days before, the
        // same day a year earlier, and a number that is no date.
        int[] installed = [20260801, 20260731, 20260730, 20250801, 7];
        Assert.Equal([true, true, false, false, false], installed.Select(static date =>
        {
            EasySave.SetInt("install_date", date);
            return new AdmobEarnedLog.EvaluateNewuser().Isnew;
        }).ToList());
        game.Host.Expect("error 20260801 7");
    }

    private static List<string> Pay(AdvertGame game, AdFormat format, long micros, string currency = "EUR")
    {
        ScriptedAdNetwork.FromOtherThread(() => game.Network.Last(format).ReportPaid(new PaidEvent(micros, currency)));
        // The report waits for the main thread, so one frame has to run before the events are
        // read.
        game.Host.Run(1);
        return game.Events("admob_earned", "earned2_", "troas_", "day", "AdLTV_");
    }
}
