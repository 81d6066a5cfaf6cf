/*
 * Opens each window sample that has controls and tries the video offers found in it against the
 * shipped network. For each usable offer, Try cancels the overlay once with every device and then
 * lets it run out once, while Press starts the video and makes sure that the overlay came up. The
 * samples share one game, so all windows are closed before the next one opens.
 */
using Support.Windows;

namespace Game.Tests.Ads;

public sealed class WindowOfferTests
{
    /// <summary>What presses and what cancels; none stands for the mouse.</summary>
    private static readonly (int? Press, int? Back)[] Devices = [(null, null), (Keys.Enter, Keys.Escape), (Keys.PadSouth, Keys.PadEast)];

    /// <summary>Each offer that a sample shows is cancelled with every device, and then taken with the next one in turn.</summary>
    [Fact]
    public void Every_offer_of_a_window_rewards_once_after_the_overlay_and_not_when_it_is_cancelled()
    {
        using var game = new AdvertGame(AdvertGame.Shipped);
        var taken = 0;
        foreach (var sample in WindowSamples.All().Where(static sample => sample.HasControls))
        {
            var window = sample.Open();
            game.Wait(.6f, frame: .1f);
            // The list is copied because taking an offer can change the window while the loop
            // runs.
            foreach (var offer in window.Owner.GetAll<RewardWithVideo>().ToList())
            {
                // An offer taken before may have closed this window or put another on top, and
                // then the rest cannot be pressed.
                if (!offer.IsOn || ViewManager.Instance.GetCurrentWindow() != window) continue;
                // The remainder takes the devices in turn over all windows: mouse, keyboard,
                // gamepad, and mouse again for the fourth offer.
                if (offer.rewardVideoBtn.Find(static button => button.Usable) is { } button) Try(game, offer, button, Devices[taken++ % Devices.Length].Press);
            }
            if (window.Alive()) sample.Close(window);
            ViewManager.Instance.CloseAllWindow();
            game.Wait(.6f, frame: .1f);
        }
        // Without this the test would pass even if no offer had been usable.
        Assert.NotEqual(0, taken);
    }

    private static void Try(AdvertGame game, RewardWithVideo offer, Button button, int? taking)
    {
        var rewards = 0;
        var window = ViewManager.Instance.GetCurrentWindow();
        offer.OnVideoSucceed.Add(() => rewards++);
        foreach (var (press, back) in Devices)
        {
            Press(game, button, press);
            if (back is { } key) game.Host.Key(key);
            else game.Host.Click("Win_RewardWait/btnCancel");
            game.Wait(.6f, frame: .1f);
            // After a cancel the offer's own window has to be on top again, or the next press
            // would miss it.
            Assert.True(rewards == 0 && ViewManager.Instance.GetCurrentWindow() == window, $"{button.Owner.Path} was cancelled.");
        }
        Press(game, button, taking);
        game.Wait(Win_RewardWait.Seconds + 1, frame: .1f);
        Assert.True(rewards == 1, $"{offer.VideoLogName} gave {rewards} rewards.");
    }

    private static void Press(AdvertGame game, Button button, int? key)
    {
        // Keys act on the focused control, so the button needs the focus first.
        Focus.Current = button;
        if (key is { } code) game.Host.Key(code);
        else game.Host.Click(button.Owner);
        game.Wait(.4f, frame: .1f);
        Assert.True(ViewManager.Instance.CurrentWindowId == Win_RewardWait.Id, $"{button.Owner.Path} started no video.");
        Assert.NotEqual("", game.Host.TextOf("Win_RewardWait/panel/reward"));
    }
}
