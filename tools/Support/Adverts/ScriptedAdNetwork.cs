namespace Support.Adverts;

/// <summary>A network for tests and the bench: it records what is asked of it and reports only when told. It never pauses the game.</summary>
internal sealed class ScriptedAdNetwork : IAdNetwork
{
    private Action? ready;

    public bool IsPhone { get; set; }
    public bool PauseWhileShowing { get; set; }
    public int SafeAreaWidth => Loop.Host.Window.Width;

    /// <summary>Every advert that was asked to load, in order.</summary>
    public List<ScriptedAd> Requests { get; } = [];

    /// <summary>Answers each request as it comes; without it they wait.</summary>
    public Action<ScriptedAd>? OnRequest { get; set; }

    /// <summary>The same for each advert that is shown.</summary>
    public Action<ScriptedAd>? OnShow { get; set; }

    /// <summary>Raises reports as a real network would, and returns when that is done.</summary>
    public static void FromOtherThread(Action report)
    {
        var thread = new Thread(() => report());
        thread.Start();
        thread.Join();
    }

    public List<ScriptedAd> Of(AdFormat format) => Requests.FindAll(ad => ad.Format == format);
    public ScriptedAd Last(AdFormat format) => Of(format)[^1];

    public void Initialize(Action ready) => this.ready = ready;
    public void ReportReady() => (ready ?? throw new InvalidOperationException("Nobody has started the network."))();

    public IRewardedAd CreateRewarded(string unit) => new ScriptedAd(this, AdFormat.Rewarded, unit);
    public IInterstitialAd CreateInterstitial(string unit) => new ScriptedAd(this, AdFormat.Interstitial, unit);

    public IBannerView CreateBanner(string unit, BannerSize size, BannerPosition position) =>
        new ScriptedAd(this, AdFormat.Banner, unit) { Size = size, Position = position };

    /// <summary>As high as the band at the foot of the windows.</summary>
    public BannerSize LandscapeBannerSize(int width) => new(width, (int)(AdPlate.BandHeight * AdPlate.PixelsPerUnit));

    public void LoadAppOpen(string unit, Action<IAppOpenAd?, string?> done)
    {
        var ad = new ScriptedAd(this, AdFormat.AppOpen, unit);
        ad.Loaded += () => done(ad, null);
        ad.FailedToLoad += error => done(null, error);
        ad.Load();
    }
}
