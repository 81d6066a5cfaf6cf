/*
 * Relays what an advert reports to the actions a caller handed over. WatchVideo,
 * ShowInterstitialAd and ShowBanner store the actions first and then ask ADMobSDK for the advert,
 * passing along a result object whose overrides take the stored actions out and run them. Each
 * kind of advert has a single set of slots, so a new call replaces whatever has not run yet.
 */
namespace HV;

/// <summary>Holds what a caller wants done around an advert, and runs each action at most once.</summary>
public sealed class AdsWatchedManager : Singleton<AdsWatchedManager>
{
    private const float FailSafeSeconds = 2;

    private readonly AdsWatchedResult adsWatchedResult = new();
    private readonly AdsBannerResult bannerResult = new();
    private bool watchEnd;
    private Action? successAction, openedAction, failExtra, closedAction, bannerOpenedAction;
    private Action? interstitialSuccessAction, interstitialOpenedAction, interstitialNoSafeClosedAction, interstitialNoSafeOpenedAction;

    public void Init(bool loadAd) => ADMobSDK.Instance.initialSdk(loadAd);

    public bool IsRewardAdLoaded() => ADMobSDK.Instance.IsRewardAdLoaded();
    public bool IsInterstitialLoaded(InterstitialMode mode) => ADMobSDK.Instance.IsInterstitialAdLoaded(mode);
    public float GetBannerHeightInPixels() => ADMobSDK.Instance.GetBannerHeightInPixels();

    /// <summary>
    /// The slots are filled before ShowRewardAd is called, so a report that arrives during that
    /// call already finds its action.
    /// </summary>
    public bool WatchVideo(Action? successAction, Action? failExtra, Action? openedAction, Action? closedAction)
    {
        this.successAction = successAction;
        this.failExtra = failExtra;
        this.openedAction = openedAction;
        this.closedAction = closedAction;
        return ADMobSDK.Instance.ShowRewardAd(adsWatchedResult);
    }

    /// <summary>The first two actions run after two seconds at the latest; the other two wait for the network's reports.</summary>
    public bool ShowInterstitialAd(
        InterstitialMode mode, string position, Action? successAction, Action? openedAction, Action? noSafeClosed, Action? noSafeOpened)
    {
        interstitialSuccessAction = successAction;
        interstitialOpenedAction = openedAction;
        interstitialNoSafeClosedAction = noSafeClosed;
        interstitialNoSafeOpenedAction = noSafeOpened;
        // The timer starts whatever ShowInterstitialAd answers, so the first two actions run even
        // if no advert appears and no report comes.
        MonoHelper.StartCoroutine(DelayFailSafeInterstitial());
        return ADMobSDK.Instance.ShowInterstitialAd(mode, position, adsWatchedResult);
    }

    public void ShowBanner(BannerPosition position, Action? openedAction)
    {
        bannerOpenedAction = openedAction;
        ADMobSDK.Instance.ShowBanner(display: true, position, bannerResult);
    }

    public void HideBanner(BannerPosition position)
    {
        // a network that isn't ready yet has shown nothing
        if (ADMobSDK.Instance.Initialed) ADMobSDK.Instance.ShowBanner(display: false, position, bannerResult);
    }

    private IEnumerator DelayFailSafeInterstitial()
    {
        yield return new WaitSeconds(FailSafeSeconds);
        // Opened comes before success, the order that a real advert gives. A slot that a report
        // has already emptied is null here, and nothing runs twice.
        Take(ref interstitialOpenedAction)?.Invoke();
        Take(ref interstitialSuccessAction)?.Invoke();
    }

    /// <summary>
    /// The slot is emptied before the action runs, so an action that asks for another advert can
    /// store new ones without losing them afterwards.
    /// </summary>
    private static Action? Take(ref Action? held) => Interlocked.Exchange(ref held, null);

    private sealed class AdsWatchedResult : AdsWatchedDelegate
    {
        public override void WatchStart() => Take(ref Instance.openedAction)?.Invoke();
        /// <summary>
        /// The reward is only noted here; the success action waits for WatchedClosed.
        /// </summary>
        public override void WatchedComplete() => Instance.watchEnd = true;
        public override void WatchedFailed() => Instance.watchEnd = false;

        public override void WatchedClosed()
        {
            var relay = Instance;
            // Both slots are emptied although one action runs at most, so the other cannot linger.
            // A finished video without a success action runs the failure action instead.
            var success = Take(ref relay.successAction);
            var failure = Take(ref relay.failExtra);
            try
            {
                (relay.watchEnd && success != null ? success : failure)?.Invoke();
            }
            finally
            {
                // a reward that throws must not leave the game mute
                Take(ref relay.closedAction)?.Invoke();
                // Cleared after use, or a reward earned now would also count for the next video.
                relay.watchEnd = false;
                Halvorine.ShowingAd = false;
            }
        }

        public override void InterstitialOpened()
        {
            Take(ref Instance.interstitialOpenedAction)?.Invoke();
            Take(ref Instance.interstitialNoSafeOpenedAction)?.Invoke();
        }

        public override void InterstitialClosed()
        {
            Take(ref Instance.interstitialSuccessAction)?.Invoke();
            Take(ref Instance.interstitialNoSafeClosedAction)?.Invoke();
            Halvorine.ShowingAd = false;
        }
    }

    private sealed class AdsBannerResult : AdsBannerDelegate
    {
        public override void BannerOpend() => Take(ref Instance.bannerOpenedAction)?.Invoke();
    }
}
