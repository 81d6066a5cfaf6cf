namespace HV;

/// <summary>Where windows ask for the banner. While one is shown this is also its cover, which draws nothing and takes no input.</summary>
public sealed class Win_HighlightBanner : WindowBase
{
    private const float CanvasWidth = 1242;

    public RectTransform rt = null!;

    static Win_HighlightBanner() => Loop.OnReset(static () => Showing = false);

    /// <summary>The game wants the banner, whether or not there is one.</summary>
    public static bool Showing { get; private set; }

    public static void ShowBanner(string from, BannerPosition position)
    {
        if (ABTest.AllAdsOn && AdsManager.HasCompletedMatch)
        {
            AdsManager.Instance.ShowBanner(from, position);
            BannerSwitch.inst?.StartWorking();
        }
        Showing = true;
    }

    public static void HideBanner()
    {
        AdsManager.Instance.HideBanner(BannerPosition.Bottom);
        BannerSwitch.inst?.StopWorking();
        Showing = false;
    }

    public override void OnOpen(object? parameter)
    {
        var height = AdsManager.Instance.GetBannerHeightInPixels() * CanvasWidth / Math.Max(1, Loop.Host.Window.Width);
        rt.SizeDelta = rt.SizeDelta with { Y = height };
        rt.Owner.SetActive(false);
    }
}
