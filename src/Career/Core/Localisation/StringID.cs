namespace HV;

/// <summary>Keeps the label on its object in the user's language. The label's own text is its id until code sets another.</summary>
public sealed class StringID : Component
{
    [Saved] private string? stringid;
    [Saved] private object[]? args;
    private Label? label;

    /// <summary>A value for the text when code sets none.</summary>
    public string defaultArgs = "";
    public bool UpperCaseDisplay;

    public void SetString(string id, params object[]? args)
    {
        stringid = id;
        this.args = args is { Length: > 0 } ? args : null;
        Refresh();
    }

    /// <summary>The same text with new values.</summary>
    public void SetParam(params object[]? args) => SetString(stringid ?? Label?.text ?? "", args);

    public void Refresh()
    {
        if (Label is not { } shown || stringid == null) return;
        if (stringid.Length == 0)
        {
            shown.text = "";
            return;
        }
        var text = args == null ? StringLoader.Instance.GetString(stringid) : StringLoader.Instance.GetString(stringid, args);
        shown.text = UpperCaseDisplay ? Capitals.Of(text) : text;
    }

    protected override void Awake()
    {
        StringLoader.Instance.RegisterString(this);
        if (stringid != null) return;
        stringid = Label?.text ?? "";
        if (args == null && defaultArgs.Length > 0) args = [defaultArgs];
        Refresh();
    }

    protected override void OnDestroy() => StringLoader.Instance.UnregisterString(this);

    private Label? Label => label ??= Get<Label>();
}
