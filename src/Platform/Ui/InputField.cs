namespace Platform;

/// <summary>A text that the user can write.</summary>
public sealed class InputField : Selectable
{
    [Saved] private string content = "";

    /// <summary>The most characters it takes, 0 for any number.</summary>
    public int limit;

    public bool multiline;

    /// <summary>Shows the text.</summary>
    public Label label = null!;

    /// <summary>Seen while the text is empty.</summary>
    public Graphic? placeholder;

    public readonly UiEvent<string> onChange = new();

    /// <summary>Raised by Enter and by losing the focus, never from code.</summary>
    public readonly UiEvent<string> onEndEdit = new();

    [Template]
    public string text
    {
        get => content;
        set => content = value;
    }

    /// <summary>Starts typing here.</summary>
    public void Focus() { }
}
