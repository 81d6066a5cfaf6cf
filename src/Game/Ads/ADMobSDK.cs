namespace HV;

/// <summary>Adverts.</summary>
public static class ADMobSDK
{
    /// <summary>Loads a rewarded advert ahead of its use.</summary>
    public static void CheckLoadRewardAd() { }
}
