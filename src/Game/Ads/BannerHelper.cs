namespace Common;

/// <summary>Shows or hides the banner while a window is open, and restores it afterwards. A value: keep it in a field that is not read-only.</summary>
public struct BannerHelper
{
    private bool initStatus, targetStatus;

    /// <summary>For the window's opening.</summary>
    public void CheckBannerStatus(bool showBanner)
    {
        targetStatus = showBanner;
        initStatus = Win_HighlightBanner.Showing;
        if (initStatus != targetStatus) Show(targetStatus);
    }

    /// <summary>For the window's closing.</summary>
    public readonly void OnLeave()
    {
        if (initStatus != targetStatus) Show(initStatus);
    }

    private static void Show(bool on)
    {
        if (on) Win_HighlightBanner.ShowBanner("", BannerPosition.Bottom);
        else Win_HighlightBanner.HideBanner();
    }
}
