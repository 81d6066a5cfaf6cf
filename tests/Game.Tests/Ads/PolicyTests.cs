/*
 * Checks when interstitials, milestones and the game's own promotion may appear and what they
 * leave behind. Most tests start a game whose requests are filled at once, move the clock or the
 * stored counters, ask AdsManager for an advert, and compare the logged events with what is on
 * screen. Remote values steer the rules, so they are set before the call that depends on them, and
 * milestone values before the restart or parse that reads them. WatchVideo is the shared way to
 * bring a rewarded advert to its end.
 */
using Support.Adverts;

namespace Game.Tests.Ads;

public sealed class PolicyTests
{
    private static AdsManager Ads => AdsManager.Instance;

    /// <summary>
    /// Ignoring the frequency lifts all three conditions: it shows without a played match, and with
    /// the switch off and no time passed. Otherwise the interval lies at 40 seconds, between 39.9
    /// and 40.1.
    /// </summary>
    [Theory]
    [InlineData(false, "true", 100, false, false)]
    [InlineData(false, "true", 100, true, true)]
    [InlineData(true, "true", 39.9, false, false)]
    [InlineData(true, "true", 40.1, false, true)]
    [InlineData(true, "false", 100, false, false)]
    [InlineData(true, "false", 0, true, true)]
    public void An_interstitial_needs_a_played_match_an_interval_and_the_switch(bool played, string on, double since, bool ignore, bool shown)
    {
        using var game = new AdvertGame(AdvertGame.Filled, played);
        // The video runs first, so that the time passed below is counted after the last advert.
        WatchVideo(game);
        ABTest.SetRemoteValue("all_ads_on", on);
        AdvertGame.Pass(since);
        Assert.Equal(shown, Ads.ShowInterstitialAd(InterstitialMode.Normal, "halftime", ignoreFrequency: ignore));
        Assert.Equal(shown, game.Network.Of(AdFormat.Interstitial)[0].IsOnScreen);
        // A refused interstitial is not logged as needed either.
        Assert.Equal(shown ? ["need_interstitial position:halftime"] : [], game.Events("need_"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void An_interstitial_holds_the_game_two_seconds_at_most_and_mutes_it_until_it_closes(int seconds)
    {
        using var game = new AdvertGame(AdvertGame.Filled);
        var ad = game.Network.Last(AdFormat.Interstitial);
        List<string> ran = [];
        Assert.True(Ads.ShowInterstitialAd(InterstitialMode.Normal, "halftime", () => ran.Add("success"), () => ran.Add("closed")));
        game.Wait(seconds);
        // Success does not wait for the advert to close: it has run after 5 seconds with the
        // advert still open, but not after 1.
        Assert.Equal(seconds > 2 ? ["success"] : [], ran);
        // Muting goes through the listener and leaves the user's own sound setting on.
        Assert.True(Halvorine.ShowingAd && AudioListener.Muted && SoundEffect.Instance.SoundOn);

        ScriptedAdNetwork.FromOtherThread(ad.ReportClosed);
        game.Wait(3);
        // The callbacks ran once each and in this order, also when the advert was closed before
        // the two seconds were over and success was still to come.
        Assert.Equal(["success", "closed"], ran);
        Assert.False(Halvorine.ShowingAd || AudioListener.Muted);
        // The closed advert is destroyed, and its slot has been requested and filled again.
        Assert.True(ad.IsDestroyed && ADMobSDK.Instance.IsInterstitialAdLoaded(InterstitialMode.Normal));
        Assert.Equal((1, 1), (EasySave.GetInt("iv_count"), EasySave.GetInt("interstitial_count")));
    }

    [Fact]
    public void A_hub_asks_for_the_tidy_slot_every_forty_seconds_at_most()
    {
        using var game = new AdvertGame(AdvertGame.Filled);
        var checker = new IdleVideoChecker("_master");
        game.Wait(39.5f, frame: .1f);
        // At 39.5 seconds the check does nothing. At 40.5 the first one shows an advert and the
        // second, in the same moment, does not.
        checker.Check();
        Assert.Empty(game.Events("need_"));
        game.Wait(1);
        checker.Check();
        checker.Check();
        Assert.Equal(["need_interstitial position:idle_master"], game.Events("need_"));
        // The normal slot was requested first and stays unused; only the second one is shown.
        Assert.Equal([0, 1], game.Network.Of(AdFormat.Interstitial).Select(static ad => ad.TimesShown));
    }

    [Fact]
    public void Milestones_fire_once_also_over_restarts_and_a_combined_one_waits_until_it_is_met()
    {
        using var game = new AdvertGame(static _ =>
        {
            // The outer key names a counter, the inner one its goal, and the text is the token to
            // track. An entry without a token still logs its event, as time_spent does.
            ABTest.SetRemoteValue("User_arrive_progress_value", """
                {"rv_count":{"2":"two"},"time_spent":{"60":""},"adsevent_lv_count":{"1":"a","3":"b"},"adsevent_lv_count_over":{"2":"c","3":"d"}}
                """);
            ABTest.SetRemoteValue("user_intersection_condition", """{"keen":{"rv_count":1,"adsevent_lv_count":3}}""");
        });
        // The values were set after the first start, so the restart is what brings them into
        // force.
        game.Restart(AdvertGame.Filled);
        // The video raises rv_count to 1, which meets only half of the combined milestone.
        Assert.Empty(Reach(matches: 0));
        // The second video makes rv_count 2, with 3 matches and 90 seconds. The goal of 3 matches
        // fires and that of 1 does not, while "over" fires for 2 but not for 3. The combined
        // milestone accepts an rv_count above its goal of 1.
        Assert.Equal(
            ["rv_count count:2", "adsevent_lv_count3_rv_count1 count:1", "time_spent count:60", "adsevent_lv_count count:3", "adsevent_lv_count_over count:2"],
            Reach(matches: 3));
        Assert.Equal(["track two", "track keen", "track b", "track c"], game.Services.Attribution.Calls);
        Assert.Contains("event time_spent_60", game.Services.AppEvents.Calls);

        game.Restart(AdvertGame.Filled);
        // Set back to 1, the counter reaches 2 again with the next video, so only the memory of
        // fired milestones keeps it quiet.
        EasySave.SetInt("rv_count", 1);
        Assert.Empty(Reach(matches: 3));

        // a milestone that came after the day of installation is not for this user
        ABTest.SetRemoteValue("User_arrive_progress_value", """{"rv_count":{"3":"late"}}""");
        // The next video brings rv_count to exactly 3, so it is the day that passed, not the
        // count, that holds this one back.
        AdvertGame.Pass(24 * 60 * 60);
        ABTest.ParseOnNewValue();
        Assert.Empty(Reach(matches: 3));

        List<string> Reach(int matches)
        {
            EasySave.SetInt("MatchCount", matches);
            EasySave.SetInt("time_spent", matches * 30);
            WatchVideo(game);
            AdsManager.RecordLimitAdsCountLog("time_spent");
            AdsManager.RecordLimitAdsCountLog("adsevent_lv");
            AdsManager.RecordMixedLimitAdsCountLog("adsevent_lv_count");
            return game.Events("rv_count", "time_spent", "adsevent");
        }
    }

    [Fact]
    public void The_promotion_takes_the_place_of_a_missing_interstitial_at_full_time_and_keeps_the_keys()
    {
        using var game = new AdvertGame();
        game.Network.Last(AdFormat.Banner).ReportLoaded();
        AdHosts.Instance.Impression = "seen.invalid";
        AdHosts.Instance.Click = "click.invalid";
        ABTest.SetRemoteValue("promote_Interstitial_fill_rate", "0.5");
        // Without the mailbox level there is no promotion, even at full time.
        Assert.False(Promotes("MatchFinish"));
        ABTest.SetRemoteValue("promote_mailbox_level", "0");
        // Other positions get none. The next call shows that a position only has to start with
        // MatchFinish.
        Assert.False(Promotes("halftime"));
        Assert.True(Promotes("MatchFinish_friendly"));
        Assert.Equal(["https://seen.invalid/impression?tracker=ubw7tke"], game.Host.Requests);

        // what opens beneath gets neither banner nor keys
        ViewManager.Instance.OpenWindow(WindowID.Win_Setting);
        Win_HighlightBanner.ShowBanner("", BannerPosition.Bottom);
        game.Wait(.6f);
        Assert.False(game.Network.Last(AdFormat.Banner).IsOnScreen);
        game.Host.Key(Keys.Enter);
        Assert.Equal(["https://click.invalid/ubw7tke"], game.Host.OpenedUrls);
        game.Host.Key(Keys.Escape);
        Assert.Equal(
            ["push_ads_impression games:0 position:1", "push_ads_click games:0 position:1", "show_banner position:Leave_HonorRoom"],
            game.Events("push_", "show_banner position:Leave"));
        // Escape closed the promotion alone; the window opened beneath it is still there.
        Assert.Equal(WindowID.Win_Setting, ViewManager.Instance.CurrentWindowId);
        Assert.Equal(1, ViewManager.Instance.MatchWCoverRoot.GetInParents<Canvas>()!.match);
        // The same settings gave a promotion before, but not for the next full time.
        Assert.False(Promotes("MatchFinish"));

        bool Promotes(string from)
        {
            // The promotion does not count as an interstitial, so the caller gets false even when
            // it opens.
            Assert.False(Ads.ShowInterstitialAd(InterstitialMode.Normal, from));
            return ViewManager.Instance.IsWindowOpen(WindowID.Win_MailBoxRoom);
        }
    }

    [Fact]
    public void Without_hosts_the_mailbox_offers_no_download_and_requests_nothing()
    {
        using var game = new AdvertGame(static _ => ABTest.SetRemoteValue("promote_mailbox_level", "0"));
        AdsManager.currentPromoteProject.Position = AdsManager.PromotePosition.appopen;
        game.Host.Click("MainView/mailBoxBtn");
        Assert.False(game.Host.Widget("Win_MailBoxRoom/ClickDownloadBtn").Active);
        game.Host.Key(Keys.PadEast);
        Assert.False(ViewManager.Instance.IsWindowOpen(WindowID.Win_MailBoxRoom));
        Assert.Equal(0, ViewManager.Instance.WindowCount);
        Assert.Equal(["push_ads_impression games:0 position:0"], game.Events("push_"));
        Assert.Empty(game.Host.Requests);
    }

    private static void WatchVideo(AdvertGame game)
    {
        // A game without a played match has not requested a rewarded advert by itself.
        if (!Ads.IsRewardAdLoaded()) ADMobSDK.Instance.LoadRewardAdH();
        // The advert is fetched before it closes, since a later request would make Last return
        // another one.
        var ad = game.Network.Last(AdFormat.Rewarded);
        Assert.True(Ads.WatchVideo(successAction: null, failExtra: null, "test"));
        ad.ReportReward();
        ad.ReportClosed();
        // Callers may ask for another advert right away, which needs this one to be over.
        game.Host.Until(static () => !Halvorine.ShowingAd);
    }
}
