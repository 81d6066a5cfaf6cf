namespace HV;

/// <summary>An input field of the data editor, with the button that starts the typing.</summary>
public sealed class EditorField : Component
{
    public InputField field = null!;
    public Button? btn_editor;

    /// <summary>Shows a text; what was bound before is forgotten.</summary>
    /// <param name="ended">Also called when nothing was changed.</param>
    public void Bind(string text, int limit, Action<string> ended)
    {
        field.text = text;
        field.limit = limit;
        field.refused = false;
        field.onEndEdit.Clear();
        field.onEndEdit.Add(ended);
        btn_editor?.onClick.Clear();
        btn_editor?.onClick.Add(() =>
        {
            field.Owner.SetActive(true);
            field.Focus();
        });
    }
}
