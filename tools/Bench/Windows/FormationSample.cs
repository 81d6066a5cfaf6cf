using Common;
using HV;

namespace Bench.Windows;

/// <summary>The line-up before a friendly.</summary>
internal sealed class FormationSample : IWindowSample
{
    public string Window => "Win_Formation";

    public object? Prepare() => null;

    public void Opened(WindowBase window)
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        ((Win_Formation)window).Fill(null, match.UserTeam!, match.Opponent!, showOppFormation: true, CloseWhenContinue: true).ShowContinueBtn().ShowBackBtn(null);
    }
}
