namespace HV;

/// <summary>Where adverts come from. It is called on the main thread; its answers and the reports of its adverts may come on any.</summary>
public interface IAdNetwork
{
    bool IsPhone { get; }

    /// <summary>The game stands still while an advert fills the screen.</summary>
    bool PauseWhileShowing { get; set; }

    /// <summary>In pixels.</summary>
    int SafeAreaWidth { get; }

    void Initialize(Action ready);

    IRewardedAd CreateRewarded(string unit);
    IInterstitialAd CreateInterstitial(string unit);
    IBannerView CreateBanner(string unit, BannerSize size, BannerPosition position);

    /// <summary>The size that a banner of this width has at an edge of a wide screen.</summary>
    BannerSize LandscapeBannerSize(int width);

    /// <summary>Loads one for a screen turned to the left; answers with the advert, or with none and the reason.</summary>
    void LoadAppOpen(string unit, Action<IAppOpenAd?, string?> done);
}

/// <summary>In pixels.</summary>
public readonly record struct BannerSize(int Width, int Height);
