/*
 * Shows and hides one banner view, which is created by the first show and reused by later ones.
 * ShowBanner records the latest request in BannerHideFlag; as loading ends later, OnBannerLoaded
 * reads that flag again before it counts the banner as seen. BannerShowing is set when the banner
 * is seen, but a hide clears it only at the next Update.
 */
namespace HV;

public sealed partial class ADMobSDK
{
    private const float BannerArrivedPixels = 3;

    private AdsBannerDelegate? bannerDelegate;
    private IBannerView? bannerView;

    public bool BannerShowing { get; private set; }

    /// <summary>A hide was asked for since the last show.</summary>
    public bool BannerHideFlag { get; private set; }

    public void Update()
    {
        if (BannerHideFlag) BannerShowing = false;
    }

    public void ShowBanner(bool display, BannerPosition position, AdsBannerDelegate? adsDelegate)
    {
        if (!IsReadyFor(nameof(ShowBanner))) return;
        BannerHideFlag = !display;
        if (!display)
        {
            if (bannerView == null) return;
            bannerView.Hide();
            AdLog.Extra("banner_hide");
            return;
        }
        // Each show replaces the delegate, even with null; a hide leaves it in place.
        bannerDelegate = adsDelegate;
        if (bannerView == null)
        {
            CreateBanner(position);
            return;
        }
        bannerView.SetPosition(position);
        bannerView.Show();
        OnBannerSeen();
    }

    public float GetBannerHeightInPixels()
    {
        var height = bannerView?.HeightInPixels ?? 0;
        Log.Info($"Banner Height:{height}");
        return height;
    }

    /// <summary>Slides the banner up into its place.</summary>
    public IEnumerator BannerAnimation(float targetPosY, int posX, float bannerHeight)
    {
        var y = targetPosY + bannerHeight;
        // Each frame halves the remaining way, so a height of 100 leaves 50, 25, 12.5, 6.25, 3.125
        // and 1.5625, then ends just short of the target. A height below 3 moves nothing, and a
        // view destroyed meanwhile ends the slide.
        while (y - targetPosY >= BannerArrivedPixels && bannerView is { IsDestroyed: false })
        {
            y = (y + targetPosY) / 2;
            bannerView.SetPosition(posX, (int)y);
            yield return null;
        }
    }

    private void CreateBanner(BannerPosition position)
    {
        var size = Network.LandscapeBannerSize(Network.SafeAreaWidth / 2);
        var view = bannerView = Network.CreateBanner(UnitOf(AdmobADUnit.BannerKey, ABTest.BannerPlan), size, position);
        // Handlers are attached before Load, so that no result can come before they listen.
        view.Loaded += OnMain(() => OnBannerLoaded(view));
        view.FailedToLoad += static error =>
            MonoHelper.AddTaskToMainThread(() => AdLog.Extra("banner_failed_load", "message", ParseLoadErrorLog(error)));
        view.Opening += OnMain(static () => EventLog.LogEvent("banner_open", "position", "InMatch"));
        view.Closed += OnMain(static () =>
        {
            EventLog.LogEvent("banner_close", "position", "InMatch");
            Halvorine.JustWatchedVideo = 1;
        });
        ForwardPaid(view, AdFormat.Banner);
        view.Load();
        AdLog.Extra("banner_request");
    }

    private void OnBannerLoaded(IBannerView view)
    {
        // A hide during loading wins: BannerShowing stays unset and the delegate hears nothing.
        if (BannerHideFlag)
        {
            view.Hide();
            return;
        }
        AdLog.Extra("banner_on_load", "tunnel", view.AdapterName);
        OnBannerSeen();
    }

    private void OnBannerSeen()
    {
        BannerShowing = true;
        bannerDelegate?.BannerOpend();
    }
}
