/*
 * One dialog for both questions and notices; the parameter given on opening decides which. An
 * action makes it a question with a cancel button, anything else a notice with one button. Fill
 * sets the texts afterwards, and Tell does both steps for a notice.
 */
namespace HV;

/// <summary>Asks for a yes. Every other way out does nothing.</summary>
public sealed class Win_Confirm : WindowBase
{
    public Button btnOk = null!;
    public Label context = null!;
    public Button btnCancel = null!;
    public Label mark = null!;

    private bool asks;

    public override void OnOpen(object? parameter)
    {
        btnOk.onClick.Add(Close);
        asks = parameter is Action;
        // Added after Close, so that the action comes second and may open a window of its own.
        if (parameter is Action confirmed) btnOk.onClick.Add(confirmed);
        btnCancel.Owner.SetActive(asks);
        mark.text = asks ? "?" : "!";
    }

    public Win_Confirm Fill(string contextId, string confirmId, string cancelId)
    {
        context.Get<StringID>()!.SetString(contextId);
        btnOk.Owner.GetInChildren<StringID>()!.SetString(confirmId);
        btnCancel.Owner.GetInChildren<StringID>()!.SetString(cancelId);
        return this;
    }

    /// <summary>A second text below the question.</summary>
    public void Add(string textId) => context.text += "\n" + StringLoader.Instance.GetString(textId);

    public void CloseWindow() => Close();

    /// <summary>Shows a text with one button.</summary>
    public static void Tell(string textId) => ViewManager.Instance.OpenWindow<Win_Confirm>(WindowID.Win_Confirm)?.Fill(textId, "ok", "cancel");
}
