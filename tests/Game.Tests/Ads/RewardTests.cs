/*
 * Checks the path from a video button to its reward. Offer builds a dialog with a RewardWithVideo
 * in it and counts successes and aborts in two fields. The tests then press the button, let the
 * overlay of the shipped network or a scripted advert run, and compare the counts. They also check
 * that clock, sound and ShowingAd return to normal on every way out they try, since a value left
 * behind would keep the game halted or silent.
 */
namespace Game.Tests.Ads;

public sealed class RewardTests
{
    /// <summary>
    /// The test framework makes a new instance for each case, so both start at zero, but every
    /// Offer within a test adds to the same two.
    /// </summary>
    private int rewards, aborts;

    [Theory]
    [InlineData(Hand.Device.Mouse)]
    [InlineData(Hand.Device.Keyboard)]
    [InlineData(Hand.Device.Gamepad)]
    public void The_shipped_network_rewards_once_after_the_overlay_and_not_when_it_is_cancelled(Hand.Device device)
    {
        using var game = new AdvertGame(AdvertGame.Shipped);
        var hand = new Hand(game.Host, device);
        Offer(game);
        // The overlay can be left with the back action of the device or by using its cancel
        // button; both have to count as an abort.
        Action[] cancels = [() => hand.Back("Win_RewardWait/btnCancel"), () => hand.Use("Win_RewardWait/btnCancel")];
        foreach (var cancel in cancels)
        {
            hand.Use("BtnVideo");
            // While the overlay is open the clock stands still and the sound is muted.
            Assert.Equal((Win_RewardWait.Id, 0, true), (ViewManager.Instance.CurrentWindowId, Clock.Scale, AudioListener.Muted));
            cancel();
            Assert.Equal((WindowID.Win_Confirm, 1, false), (ViewManager.Instance.CurrentWindowId, Clock.Scale, AudioListener.Muted));
        }
        Assert.Equal((0, 2), (rewards, aborts));

        hand.Use("BtnVideo");
        // A click beside the button neither cancels the wait nor shortens it: there is no reward
        // after 2.3 seconds, but one after 4.3.
        game.Host.Click(new Vector2(20, 300));
        game.Wait(2.3f);
        Assert.Equal(0, rewards);
        game.Wait(2);
        Assert.Equal((1, 2, 1), (rewards, aborts, EasySave.GetInt("rv_count")));
        Assert.Equal((0, 1, false), (ViewManager.Instance.WindowCount, Clock.Scale, Halvorine.ShowingAd));
        Assert.Equal(["video_success pos:Skip_Match"], game.Events("video_success"));
        Assert.Empty(game.Host.Requests);
    }

    [Fact]
    public void An_overlay_that_is_closed_with_all_windows_lets_the_game_run_again()
    {
        using var game = new AdvertGame(AdvertGame.Shipped);
        Offer(game);
        game.Host.Click("BtnVideo");
        ViewManager.Instance.CloseAllWindow();
        // This waits past the time at which the reward would have come, so a late one would be
        // noticed.
        game.Wait(4);
        Assert.Equal((0, 1, false, false), (rewards, Clock.Scale, Halvorine.ShowingAd, AudioListener.Muted));
    }

    [Fact]
    public void A_waiting_reward_comes_once_whatever_a_restless_user_does_and_a_restart_brings_the_offer_back()
    {
        using var game = new AdvertGame(AdvertGame.Shipped);
        var button = Offer(game).rewardVideoBtn[0].Owner;
        // The second click must not start another video, and neither the lost focus, the absence
        // nor the key may cost the reward or double it.
        game.Host.DoubleClick(button);
        Input.State.Focused = false;
        game.Wait(1);
        game.Leave(seconds: 30);
        Input.State.Focused = true;
        game.Host.Key(Keys.Space);
        game.Wait(3);
        Assert.Equal((1, 0, 1, false), (rewards, aborts, Clock.Scale, AudioListener.Muted));

        game.Host.Click(Offer(game).rewardVideoBtn[0].Owner);
        // The restart falls into the running video. It brings no reward and no abort, and the
        // halted clock and the muted sound must not carry over.
        game.Restart(AdvertGame.Shipped);
        Assert.Equal((1, false, false), (Clock.Scale, Halvorine.ShowingAd, AudioListener.Muted));
        Assert.True(Offer(game).rewardVideoBtn[0].interactable);
        Assert.Equal((1, 0), (rewards, aborts));
    }

    [Fact]
    public void An_offer_is_locked_until_a_first_match_was_played_and_says_so_when_pressed()
    {
        using var game = new AdvertGame(AdvertGame.Shipped, played: false);
        var button = Offer(game).rewardVideoBtn[0];
        Assert.Equal((false, "locked"), (button.interactable, Sign(button)));
        // A locked button is not interactable but still takes the click, which opens a tip that
        // closes by itself.
        game.Host.Click(button.Owner);
        Assert.True(ViewManager.Instance.IsWindowOpen(WindowID.Win_Tips));
        game.Wait(2.5f);
        Assert.False(ViewManager.Instance.IsWindowOpen(WindowID.Win_Tips));
        EasySave.SetInt("match_completed_count", 1);
        // The stored count unlocks the offer, and this call gets the advert loaded. The button
        // then changes within the next 0.6 seconds, not at once.
        ADMobSDK.Instance.CheckLoadRewardAd();
        game.Wait(.6f);
        Assert.Equal((true, "play"), (button.interactable, Sign(button)));
    }

    [Fact]
    public void A_button_follows_the_advert_and_its_close_button_stays_away_during_the_video()
    {
        using var game = new AdvertGame();
        var offer = Offer(game);
        var button = offer.rewardVideoBtn[0];
        Assert.Equal((false, "loading", .5f, false), Looks());
        var ad = game.Network.Last(AdFormat.Rewarded);
        ad.ReportLoaded();
        game.Wait(.55f);
        Assert.Equal((true, "play", 1, true), Looks());
        game.Host.Until(() => offer.closeBtn!.Owner.Active, maxSeconds: 1);

        game.Wait(.6f);
        game.Host.Click("BtnVideo");
        game.Wait(3);
        // The close button had already appeared, so the video must have hidden it again.
        Assert.False(offer.closeBtn!.Owner.Active);
        ad.ReportFailedToShow("busy");
        game.Wait(1.1f);
        // An advert that fails to show counts as an abort, and the close button comes back.
        Assert.Equal((0, 1, false), (rewards, aborts, Halvorine.ShowingAd));
        Assert.True(offer.closeBtn.Owner.Active);

        (bool, string, float, bool) Looks() => (
            button.interactable,
            Sign(button),
            button.Owner.GetInChildren<Label>()!.color.A,
            button.Owner.Find("shine")!.Get<Shine>()!.Enabled);
    }

    [Fact]
    public void Vibration_is_off_at_first_and_keeps_its_interval()
    {
        using var game = new AdvertGame();
        var felt = 0;
        Log.Written += Feel;
        // Off, nothing is felt. On, the first call is felt, the one a second later is not, and the
        // last is, 3 seconds after the one that was felt. That makes two.
        foreach (var (on, seconds) in new[] { (false, 5), (true, 5), (true, 1), (true, 2) })
        {
            if (on) SoundEffect.Instance.VibrateOn = true;
            AdvertGame.Pass(seconds);
            SoundEffect.Instance.LongVibrate(2);
        }
        // The log outlives the test, so the handler has to be taken off again.
        Log.Written -= Feel;
        Assert.Equal(2, felt);

        void Feel(LogLevel level, string text) => felt += text.Contains("Vibrate", StringComparison.Ordinal) ? 1 : 0;
    }

    /// <summary>
    /// Single also fails when no icon or more than one is active.
    /// </summary>
    private static string Sign(Button button) => button.Owner.Children.Single(static child => child.Active && child.Get<Icon>() != null).Name;

    /// <summary>A dialog with the game's video button in it.</summary>
    private RewardWithVideo Offer(AdvertGame game)
    {
        var window = ViewManager.Instance.OpenWindow(WindowID.Win_Confirm)!.Owner;
        window.FindDeep("btnOk")!.SetActive(false);
        var button = ResourcesManager.Instance.LoadPrefab("Assets/GameData/UI/GUI/BtnVideo")!.Clone(window.Find("panel")).Get<Button>()!;
        button.Owner.Name = "BtnVideo";
        var offer = window.Add<RewardWithVideo>();
        // The component stays disabled until its buttons, tunnel and callbacks are set, so that it
        // finds them when it is enabled.
        offer.Enabled = false;
        offer.rewardVideoBtn.Add(button);
        offer.closeBtn = window.FindDeep("btnCancel")!.Get<Button>();
        offer.closeBtn!.Owner.SetActive(false);
        offer.SetTunnel(VideoTunnel.Skip_Match);
        offer.OnVideoSucceed.Add(() => rewards++);
        offer.OnVideoAbort += () => aborts++;
        button.onClick.Add(offer.OnVideoButton);
        offer.Enabled = true;
        game.Wait(.3f);
        return offer;
    }
}
