namespace HV;

/// <summary>Adverts between two screens. There are none yet.</summary>
public static class AdsManager
{
    /// <summary>False when none is shown: then neither action runs.</summary>
    public static bool ShowInterstitialAd(InterstitialMode mode, string from, Action? successAction, Action? noSafeClosed) => false;

    /// <summary>A stored counter has grown; none has milestones yet.</summary>
    public static void RecordLimitAdsCountLog(string counter) { }
    public static void RecordMixedLimitAdsCountLog(string counter) { }
}
