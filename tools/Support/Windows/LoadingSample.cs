namespace Support.Windows;

/// <summary>The two teams whose match is loading.</summary>
internal sealed class LoadingSample : IWindowSample
{
    public string Window => WindowID.Win_Loading;
    public bool HasControls => false;

    public void Opened(WindowBase window)
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        ((Win_Loading)window).ShowMatch(FriendlyMatchManager.Instance.GetNextMatch()!);
    }
}
