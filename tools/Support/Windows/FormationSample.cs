namespace Support.Windows;

/// <summary>The line-up before a friendly.</summary>
internal sealed class FormationSample : IWindowSample
{
    public string Window => WindowID.Win_Formation;

    public void Opened(WindowBase window)
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        ((Win_Formation)window).Fill(null, match.UserTeam!, match.Opponent!, showOppFormation: true, CloseWhenContinue: true).ShowContinueBtn().ShowBackBtn(null);
    }
}
