namespace Support.Windows;

/// <summary>The first friendly.</summary>
internal sealed class PrematchSample : IWindowSample
{
    public string Window => WindowID.Win_Prematch;

    public object? Prepare()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        return null;
    }

    public void Opened(WindowBase window) => ((Win_Prematch)window).Fill(FriendlyMatchManager.Instance.GetNextMatch()!);
}
