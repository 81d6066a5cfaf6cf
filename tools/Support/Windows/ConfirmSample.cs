namespace Support.Windows;

/// <summary>The question before the game ends.</summary>
internal sealed class ConfirmSample : IWindowSample
{
    public string Window => WindowID.Win_Confirm;

    public object? Prepare() => new Action(static () => { });

    public void Opened(WindowBase window) => ((Win_Confirm)window).Fill("quit_tip", "ok", "cancel");
}
