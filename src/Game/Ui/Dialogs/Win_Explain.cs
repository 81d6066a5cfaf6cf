/*
 * Shows a text whose links go to the caller's handler, with a confirm button that opens the
 * template address if one is set.
 */
namespace HV;

/// <summary>A longer explanation with links.</summary>
public sealed class Win_Explain : WindowBase
{
    public Label text = null!;
    public Button close = null!, confirm = null!;

    private Action<string>? onclick;

    /// <summary>Where kit templates can be downloaded; without an address the button only closes.</summary>
    public static string TemplateAddress { get; set; } = "";

    /// <summary>
    /// Meant to be called once per window: it adds listeners without clearing, so a second call
    /// would make one press act twice.
    /// </summary>
    public Win_Explain Fill(string textId, Action<string> onLink, string buttonId)
    {
        text.text = StringLoader.Instance.GetString(textId);
        onclick = onLink;
        text.onLink.Add(link => onclick?.Invoke(link));
        confirm.onClick.Add(() =>
        {
            if (TemplateAddress.Length > 0) Device.OpenUrl(TemplateAddress);
            Close();
        });
        // Without an address confirm merely closes, so a separate close button is needed only when
        // there is one.
        close.Owner.SetActive(TemplateAddress.Length > 0);
        confirm.Owner.GetInChildren<Label>()!.text = StringLoader.Instance.GetString(buttonId);
        return this;
    }

    public void CloseWindow() => Close();
}
