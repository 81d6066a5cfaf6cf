namespace Support.Windows;

/// <summary>The wait for a reward. It goes by itself, but not before its one button was tried.</summary>
internal sealed class RewardWaitSample : IWindowSample
{
    public string Window => Win_RewardWait.Id;

    public void Opened(WindowBase window) => ((Win_RewardWait)window).Announce("new_offers");
}

/// <summary>The promotion, with a host for its download button.</summary>
internal sealed class PromotionSample : IWindowSample
{
    public string Window => WindowID.Win_MailBoxRoom;

    public WindowBase Open()
    {
        AdHosts.Instance.Click = "click.invalid";
        return ViewManager.Instance.OpenCover(Window, alwaysMatchWidth: true)!;
    }

    public void Close(WindowBase window) => ViewManager.Instance.CloseCover(Window);
}

internal sealed class BannerCoverSample : IWindowSample
{
    public string Window => WindowID.Win_HighlightBanner;
    public bool HasControls => false;

    public WindowBase Open() => ViewManager.Instance.OpenCover(Window, alwaysMatchWidth: true)!;

    public void Close(WindowBase window) => ViewManager.Instance.CloseCover(Window);
}
