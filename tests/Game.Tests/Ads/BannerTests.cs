using Support.Adverts;

namespace Game.Tests.Ads;

public sealed class BannerTests
{
    private static bool Covered => ViewManager.Instance.IsWindowOpen(WindowID.Win_HighlightBanner);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_banner_opens_its_cover_when_it_has_loaded_unless_it_was_hidden_meanwhile(bool hidden)
    {
        using var game = new AdvertGame();
        var banner = game.Network.Last(AdFormat.Banner);
        Assert.Equal((new BannerSize(640, 48), "halvorine/b4107", false), (banner.Size, banner.Unit, Covered));
        if (hidden) Win_HighlightBanner.HideBanner();
        ScriptedAdNetwork.FromOtherThread(banner.ReportLoaded);
        game.Host.Run(3);
        Assert.Equal((!hidden, !hidden, !hidden), (banner.IsOnScreen, Covered, ADMobSDK.Instance.BannerShowing));
        Assert.Equal(hidden ? 0 : 1, game.Events("banner_on_load").Count);

        Win_HighlightBanner.ShowBanner("replay", BannerPosition.Top);
        Assert.Equal((true, true, BannerPosition.Top), (banner.IsOnScreen, Covered, banner.Position));
        MonoHelper.StartCoroutine(ADMobSDK.Instance.BannerAnimation(600, 20, 48));
        game.Host.Run(10);
        Assert.Equal((20, 601), banner.Pixels);
        Assert.Equal((320, 640), (BannerMark.BannerPosX, BannerMark.BannerWidth), (a, b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) <= 2);
    }

    [Theory]
    [InlineData(WindowID.Win_Setting, true)]
    [InlineData(WindowID.Win_Rating, true)]
    [InlineData(WindowID.Win_Rating, false)]
    public void A_window_hides_the_banner_and_restores_it(string id, bool played)
    {
        using var game = new AdvertGame(AdvertGame.Filled, played);
        var window = ViewManager.Instance.OpenWindow(id)!;
        game.Wait(.5f);
        Assert.Equal((false, false, false), (Win_HighlightBanner.Showing, Covered, ADMobSDK.Instance.BannerShowing));
        window.Close();
        game.Wait(.5f);
        Assert.Equal((true, played), (Win_HighlightBanner.Showing, game.Network.Requests.Exists(static ad => ad.IsOnScreen)));
    }

    [Fact]
    public void A_window_may_open_before_the_network_is_ready()
    {
        using var game = new AdvertGame(static _ => OutsideServices.Network = new ScriptedAdNetwork());
        ViewManager.Instance.OpenWindow(WindowID.Win_Setting);
        Assert.Equal((false, false), (ADMobSDK.Instance.Initialed, Win_HighlightBanner.Showing));
    }

    [Theory]
    [InlineData(44, false)]
    [InlineData(45, true)]
    public void A_slow_device_loses_the_banner(int fps, bool keeps)
    {
        using var game = new AdvertGame(AdvertGame.Filled);
        game.Wait(10, 1f / fps);
        Assert.True(Covered);
        game.Wait(5, 1f / fps);
        Assert.Equal(keeps, game.Network.Last(AdFormat.Banner).IsOnScreen);
    }
}
