/*
 * Answers each request at once, within the call itself. A rewarded advert loads if it has a unit
 * and is shown as Win_RewardWait, whose outcome End turns into reports; interstitials, banners and
 * app-open adverts end in a failed load.
 */
namespace HV;

/// <summary>A network without adverts and without a connection. A reward costs a short wait; everything else has no fill.</summary>
internal sealed class ShippedAdNetwork : IAdNetwork
{
    private const string NoFill = "no fill", Adapter = "built in";

    public bool IsPhone => false;
    public bool PauseWhileShowing { get; set; }
    public int SafeAreaWidth => Loop.Host.Window.Width;

    /// <summary>
    /// The callback runs before Initialize returns, so the caller must be prepared for it
    /// beforehand.
    /// </summary>
    public void Initialize(Action ready) => ready();

    public IRewardedAd CreateRewarded(string unit) => new Wait(this, unit);
    public IInterstitialAd CreateInterstitial(string unit) => new Unfilled();
    public IBannerView CreateBanner(string unit, BannerSize size, BannerPosition position) => new Unfilled();
    public BannerSize LandscapeBannerSize(int width) => new(width, 0);
    public void LoadAppOpen(string unit, Action<IAppOpenAd?, string?> done) => done(null, NoFill);

    private sealed class Wait(ShippedAdNetwork network, string unit) : ReportingAd, IRewardedAd
    {
        public string AdapterName => Adapter;

        public void Load()
        {
            if (unit.Length > 0) ReportLoaded();
            else ReportFailedToLoad("no unit id");
        }

        public void Show()
        {
            // Cleared before the window is tried: one load pays for one Show, even if no window
            // opens.
            IsLoaded = false;
            // When Open answers false it has not kept End, so the failure is the only report that
            // follows.
            if (Win_RewardWait.Open(network.PauseWhileShowing, End)) ReportOpening();
            else ReportFailedToShow("no window can be opened");
        }

        private void End(bool waited)
        {
            // The reward goes out before the closing, since a listener may settle the outcome when
            // it hears Closed.
            if (waited) ReportReward();
            ReportClosed();
        }
    }

    private sealed class Unfilled : ReportingAd, IInterstitialAd, IBannerView
    {
        public string AdapterName => Adapter;
        public bool CanShow => false;
        public bool IsDestroyed { get; private set; }
        public float HeightInPixels => 0;

        /// <summary>
        /// IsLoaded therefore stays false for this class.
        /// </summary>
        public void Load() => ReportFailedToLoad(NoFill);
        public void Destroy() => IsDestroyed = true;
        public void Show() { }
        public void Hide() { }
        public void SetPosition(BannerPosition position) { }
        public void SetPosition(int x, int y) { }
    }
}
