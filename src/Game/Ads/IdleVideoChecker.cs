namespace HV;

/// <summary>Asks for an interstitial when its hub is seen again after a while.</summary>
public sealed class IdleVideoChecker(string tag)
{
    private const float interval = 40;

    private readonly string logTag = "idle" + tag;
    private float timer = Clock.Now;

    /// <summary>The hub calls this whenever it becomes active.</summary>
    public void Check()
    {
        if (ABTest.ad_plan == 0) return;
        if (timer == 0) timer = Clock.Now;
        if (Clock.Now - timer < interval) return;
        AdsManager.Instance.ShowInterstitialAd(InterstitialMode.Tidy, logTag);
        timer = Clock.Now;
    }
}
