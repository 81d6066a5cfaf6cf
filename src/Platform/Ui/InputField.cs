namespace Platform;

/// <summary>A text that the user can write.</summary>
public sealed partial class InputField : Selectable, IPointerClick, IInitDrag, IDrag
{
    private const double DoubleClickSeconds = .4;

    private readonly TextEdit edit = new();
    private string before = "";
    private double lastClick = -1;

    /// <summary>The most characters it takes, 0 for any number.</summary>
    public int limit;

    /// <summary>Enter begins a new line instead of ending.</summary>
    public bool multiline;

    /// <summary>Shows the text.</summary>
    public Label label = null!;

    /// <summary>Seen while the text is empty.</summary>
    public Graphic? placeholder;

    /// <summary>Lime while typing, red when the text was refused.</summary>
    public Graphic? underline;

    /// <summary>Set by code that can't take the text; typing clears it.</summary>
    public bool refused;

    public readonly UiEvent<string> onChange = new();

    /// <summary>Raised by Enter and by losing the focus, never from code.</summary>
    public readonly UiEvent<string> onEndEdit = new();

    static InputField() => Loop.OnReset(static () => Typing = null);

    /// <summary>Setting it raises no event.</summary>
    [Template]
    public string text
    {
        get;
        set
        {
            field = value ?? "";
            if (edit.Text != field) edit.Set(field);
            ShowText();
        }
    } = "";

    public bool IsTyping => Typing == this;

    /// <summary>The last edit was ended by Enter, not by Escape or by leaving the field.</summary>
    public bool Entered { get; private set; }

    /// <summary>The field that takes the keys.</summary>
    internal static InputField? Typing { get; private set; }

    /// <summary>Unfinished text of a composition window, shown at the caret.</summary>
    internal string Composition { get; private set; } = "";

    /// <summary>Starts typing here.</summary>
    public void Focus()
    {
        if (Typing == this || !Usable) return;
        Typing?.End(true);
        Typing = this;
        Platform.Focus.Current = this;
        (before, Composition) = (text, "");
        edit.Set(text);
        edit.SelectAll();
        PlaceInput();
    }

    public override void OnPointerDown(Pointer p)
    {
        base.OnPointerDown(p);
        if (p.Id < 0 || !Usable) return;
        var again = Clock.Real - lastClick < DoubleClickSeconds;
        lastClick = Clock.Real;
        if (Typing != this) Focus();
        if (again) edit.SelectWord(IndexAt(p.Position));
        else edit.MoveTo(IndexAt(p.Position), false);
        PlaceInput();
    }

    /// <summary>By keys the click begins the typing.</summary>
    public void OnPointerClick(Pointer p)
    {
        if (p.Id < 0) Focus();
    }

    public void OnInitDrag(Pointer p) => p.UseThreshold = false;

    public void OnDrag(Pointer p)
    {
        if (Typing == this) edit.MoveTo(IndexAt(p.Position), true);
    }

    protected internal override void Awake()
    {
        if (label == null) return;
        label.Field = this;
        edit.Set(text);
        ShowText();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (Typing == this) End(false);
    }

    /// <summary>The user pressed elsewhere.</summary>
    internal static void Leave(SceneObject? pressed)
    {
        if (Typing != null && pressed?.GetInParents<InputField>() != Typing) Typing.End(true);
    }

    private void End(bool tell, bool entered = false)
    {
        Entered = entered;
        Typing = null;
        Composition = "";
        edit.MoveTo(edit.Caret, false);
        ShowText();
        Loop.Host.TextInput(false, default);
        if (tell) onEndEdit.Invoke(text);
    }

    private void Changed()
    {
        if (text == edit.Text) return;
        refused = false;
        text = edit.Text;
        onChange.Invoke(text);
    }
}
