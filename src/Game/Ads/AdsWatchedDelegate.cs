namespace HV;

/// <summary>Hears, on the main thread, what became of a rewarded advert or an interstitial.</summary>
public class AdsWatchedDelegate
{
    public virtual void WatchStart() { }

    /// <summary>The reward is earned; the advert may still be on screen.</summary>
    public virtual void WatchedComplete() { }

    /// <summary>The rewarded advert is gone, or could not be shown.</summary>
    public virtual void WatchedClosed() { }

    public virtual void WatchedFailed() { }
    public virtual void InterstitialOpened() { }
    public virtual void InterstitialClosed() { }
}
