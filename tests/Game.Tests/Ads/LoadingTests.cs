/*
 * Checks how adverts are requested: the waits between failed loads, the order of the slots, the
 * unit codes that a download or the game's own file supplies, and the app open advert. The
 * scripted network answers nothing by itself unless OnRequest is set, so each test reports loads,
 * failures and closes by hand and lets frames run until the game has acted on them. Unit codes are
 * stored with EasySave, which is why tests can write them there and see them again after a
 * restart.
 */
using System.Text;
using Support.Adverts;

namespace Game.Tests.Ads;

public sealed class LoadingTests
{
    /// <summary>
    /// Sections are parted by a line with a dash, and the last one is the version, here 5. The
    /// rewarded section has two codes, and the requests below use the second, r1.
    /// </summary>
    private const string Newer = "b\n-\nr0\nr1\n-\ni\n-\no\n-\n5\n";

    [Fact]
    public void Failed_loads_are_tried_again_ever_later_up_to_a_limit()
    {
        using var game = new AdvertGame(static game => game.Network.OnRequest = static ad => ad.ReportFailedToLoad("line\r\n" + new string('x', 94)));
        // The message has 100 characters. What is left, "line" and 58 x's, equals its first 64
        // characters without the two of the line break.
        Assert.Equal("rewarded_ad_failed_to_load message:line" + new string('x', 58), game.Events("rewarded_ad_failed")[0]);
        game.Wait(450, frame: .1f);
        // Each wait is 1.5 times the one before until it stays at a limit: 57.67 grows to 86.5,
        // which then repeats. The interstitial does the same from 3 seconds up to 51.26. The first
        // twelve waits add up to about 343 seconds, so 450 are enough for them.
        AssertWaits(game.Network.Of(AdFormat.Rewarded), [1.5f, 2.25f, 3.38f, 5.06f, 7.59f, 11.39f, 17.09f, 25.63f, 38.44f, 57.67f, 86.5f, 86.5f]);
        AssertWaits(game.Network.Of(AdFormat.Interstitial), [3, 4.5f, 6.75f, 10.13f, 15.19f, 22.78f, 34.17f, 51.26f, 51.26f]);
        // A failed banner is not requested again, even after 450 seconds.
        Assert.Single(game.Network.Of(AdFormat.Banner));

        // an advert that failed to load is none, also where there is no phone
        Assert.False(AdsManager.Instance.ShowInterstitialAd(InterstitialMode.Normal, "startMatch"));
        Assert.False(ADMobSDK.Instance.ShowInterstitialAd(InterstitialMode.Normal, "startMatch", new AdsWatchedDelegate()));
        Assert.False(Halvorine.ShowingAd);

        static void AssertWaits(List<ScriptedAd> requests, float[] waits)
        {
            // A list of n waits needs n + 1 requests; with fewer the index fails the test. The
            // wider upper margin leaves room for frames of a tenth of a second.
            foreach (var (i, wait) in waits.Index()) Assert.InRange(requests[i + 1].RequestedAt - requests[i].RequestedAt, wait - .01f, wait + .35f);
        }
    }

    [Fact]
    public void Slots_fill_one_after_the_other_and_reports_act_on_the_main_thread()
    {
        using var game = new AdvertGame(played: false);
        ADMobSDK.Instance.LoadInterstitialAd();
        var first = Assert.Single(game.Network.Requests);
        Assert.Equal("halvorine/i6322", first.Unit);
        Assert.True(game.Network.PauseWhileShowing);

        ScriptedAdNetwork.FromOtherThread(first.ReportLoaded);
        // No frame has run since the report, so nothing may have happened yet.
        Assert.Empty(game.Events("Interstitial_loaded"));
        game.Wait(1.1f);
        Assert.Single(game.Events("Interstitial_loaded"));
        game.Network.Requests[1].ReportLoaded();
        game.Wait(5);
        // This compares all requests of the network, so it also fails if loading goes on after the
        // second slot is filled.
        Assert.Equal(["halvorine/i6322", "halvorine/i6324"], game.Network.Requests.Select(static ad => ad.Unit));
    }

    [Theory]
    [InlineData(Newer, true, false, "halvorine/r1")]
    [InlineData("b\n-\nr0\n-\ni\n-\no\n-\n2\n", true, false, "halvorine/r5212")]
    [InlineData(Newer, false, true, "halvorine/r5212")]
    [InlineData(Newer + "-", true, true, "halvorine/r5212")]
    [InlineData("", true, false, "halvorine/r5212")]
    public void Only_a_sound_and_newer_download_changes_the_next_request(string file, bool rightDigest, bool refused, string unit)
    {
        using var game = new AdvertGame(played: false);
        var bytes = Encoding.ASCII.GetBytes(file);
        var digest = Convert.ToHexString(PlayerSetting.HashBuffer(bytes));
        EasySave.SetInt("adUnitVersion", 3);
        // The value is the version, a comma and the digest. ToHexString writes capitals, so the
        // wrong digest differs only in case, and that alone has to get the file refused.
        ABTest.SetRemoteValue("AdUnit_version", "5," + (rightDigest ? digest : digest.ToLowerInvariant()));
        ABTest.ParseAdUnitParam();
        // Without a host for the unit files nothing is requested, although a newer version is
        // announced.
        Assert.Empty(game.Host.Requests);

        AdHosts.Instance.AdUnits = "units.invalid";
        // The announced version 5 is part of the file's name. The stored version is 3, so a file
        // that says 2 inside is passed over without the refusal message.
        game.Host.Web["https://units.invalid/adUnit5.txt"] = bytes;
        ABTest.ParseAdUnitParam();
        game.Host.Run(2);
        if (refused) game.Host.Expect("was refused");
        ADMobSDK.Instance.LoadRewardAdH();
        Assert.Equal(unit, game.Network.Last(AdFormat.Rewarded).Unit);
    }

    [Fact]
    public void A_new_version_of_the_game_applies_its_own_file_again_unless_the_stored_one_is_newer()
    {
        using var game = new AdvertGame();
        EasySave.SetString("rewardedCode", "");
        game.Restart();
        Assert.Equal("", game.Network.Last(AdFormat.Rewarded).Unit);

        // An older last version makes the next start look like the first one after an update.
        EasySave.SetInt("lastversion", 1);
        game.Restart();
        Assert.Equal("halvorine/r5212", game.Network.Last(AdFormat.Rewarded).Unit);

        // The stored file now has version 5 and wins over the game's own, so r1 outlives the same
        // update.
        AdmobADUnit.SaveAdUnitDataToLocalMemory(AdmobADUnit.ParseAdUnitFileData(Newer));
        EasySave.SetInt("lastversion", 1);
        game.Restart();
        Assert.Equal("halvorine/r1", game.Network.Last(AdFormat.Rewarded).Unit);
    }

    [Theory]
    [InlineData(false, 8000, 0)]
    [InlineData(true, 3072, 0)]
    [InlineData(true, 3073, 1)]
    public void Only_a_phone_with_enough_memory_asks_for_an_app_open_advert(bool phone, int memory, int requests)
    {
        using var game = new AdvertGame(game => (game.Network.IsPhone, Device.MemoryMb) = (phone, memory));
        Assert.Equal(requests, game.Network.Of(AdFormat.AppOpen).Count);
        game.Leave(60);
        // The need is logged on a phone even when too little memory kept the advert from being
        // requested.
        Assert.Equal(phone ? 1 : 0, game.Events("need_appopen").Count);
    }

    [Fact]
    public void A_return_after_a_long_absence_shows_the_app_open_advert_but_not_the_return_from_it()
    {
        using var game = new AdvertGame(static game => (game.Network.IsPhone, Device.MemoryMb) = (true, 8000));
        game.Network.Last(AdFormat.AppOpen).ReportFailedToLoad("no fill");
        // A failed app open advert is requested again after about 60 seconds: not yet at 59.8, but
        // by 60.3.
        game.Wait(59.8f, frame: .1f);
        Assert.Single(game.Network.Of(AdFormat.AppOpen));
        game.Wait(.5f);
        var ad = game.Network.Of(AdFormat.AppOpen)[1];
        Assert.Equal("halvorine/o7431", ad.Unit);
        ad.ReportLoaded();

        // An absence of 9 seconds is too short and one of 11 is long enough.
        game.Leave(9);
        Assert.Equal(0, ad.TimesShown);
        game.Leave(11);
        Assert.Equal(1, ad.TimesShown);
        ScriptedAdNetwork.FromOtherThread(() =>
        {
            ad.ReportOpening();
            ad.ReportImpression();
            ad.ReportPaid(new PaidEvent(9000, "EUR"));
            ad.ReportClosed();
        });
        game.Host.Run(2);
        Assert.Equal(4, game.Events("appopen_display", "appopen_impression", "appopen_closed", "earned2_AppOpen vv:9000").Count);

        var next = game.Network.Of(AdFormat.AppOpen)[2];
        next.ReportLoaded();
        // Showing an advert also takes the user out of the game, so the first return after one
        // does not count, however long it was. The second absence of 30 seconds shows the next
        // advert.
        game.Leave(30);
        Assert.Equal(0, next.TimesShown);
        game.Leave(30);
        next.ReportFailedToShow("busy");
        game.Host.Run(2);
        // The four requests are the failed one, the one shown, its successor, and the one that
        // replaces the successor after it failed to show.
        Assert.Equal((1, 4), (next.TimesShown, game.Network.Of(AdFormat.AppOpen).Count));
    }
}
