namespace HV;

/// <summary>An advert of any format.</summary>
public interface IAd
{
    /// <summary>It fills the screen; a banner does so after a click.</summary>
    event Action? Opening;

    event Action? Closed;
    event Action<PaidEvent>? Paid;

    /// <summary>The partner of the network that served it.</summary>
    string AdapterName { get; }

    void Show();
}

/// <summary>An advert that is made empty and then loaded.</summary>
public interface ILoadableAd : IAd
{
    event Action? Loaded;
    event Action<string?>? FailedToLoad;

    void Load();
}

public interface IRewardedAd : ILoadableAd
{
    event Action<string?>? FailedToShow;
    event Action? EarnedReward;

    /// <summary>False again once it was shown.</summary>
    bool IsLoaded { get; }
}

public interface IInterstitialAd : ILoadableAd
{
    bool IsLoaded { get; }
    bool CanShow { get; }

    void Destroy();
}

/// <summary>It appears by itself when it has loaded, unless it was hidden.</summary>
public interface IBannerView : ILoadableAd
{
    bool IsDestroyed { get; }
    float HeightInPixels { get; }

    void Hide();
    void SetPosition(BannerPosition position);

    /// <summary>Its upper left corner, in pixels from that of the screen.</summary>
    void SetPosition(int x, int y);
}

public interface IAppOpenAd : IAd
{
    event Action<string?>? FailedToShow;
    event Action? ImpressionRecorded;
}
