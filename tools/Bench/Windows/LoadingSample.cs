using Common;
using HV;

namespace Bench.Windows;

/// <summary>The two teams whose match is loading.</summary>
internal sealed class LoadingSample : IWindowSample
{
    public string Window => "Win_loading";

    public object? Prepare() => null;

    public void Opened(WindowBase window)
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        ((Win_Loading)window).ShowMatch(FriendlyMatchManager.Instance.GetNextMatch()!);
    }
}
