/*
 * Fills the confirm window in two ways, with a question and with a notice; the notice has a Name
 * of its own because both share one Window.
 */
namespace Support.Windows;

/// <summary>The question before the game ends.</summary>
internal sealed class ConfirmSample : IWindowSample
{
    public string Window => WindowID.Win_Confirm;

    /// <summary>
    /// The action does nothing when it is called.
    /// </summary>
    public object? Prepare() => new Action(static () => { });

    public void Opened(WindowBase window) => ((Win_Confirm)window).Fill("quit_tip", "ok", "cancel");
}

/// <summary>The longest notice.</summary>
internal sealed class NoticeSample : IWindowSample
{
    public string Window => WindowID.Win_Confirm;
    public string Name => "Win_Confirm.notice";

    public void Opened(WindowBase window) => ((Win_Confirm)window).Fill("save_failed", "ok", "cancel");
}
