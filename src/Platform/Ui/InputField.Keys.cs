/*
 * Applies keyboard and text events to the field that is being typed in. Handle sends each event to
 * Write, Press or the composition, and these change only the edit. Changed then copies the result
 * into text and raises onChange, and PlaceInput updates the label and the caret.
 */
namespace Platform;

public sealed partial class InputField
{
    internal void Handle(InputEvent e)
    {
        if (e.Kind == InputKind.Text) Write(e.Text);
        else if (e.Kind == InputKind.Compose) Composition = e.Text;
        else if (e.Kind == InputKind.KeyDown) Press(e.Code, e.With);
        // Enter and Escape end the typing inside Press; going on would switch the system's text
        // input on again.
        if (Typing != this) return;
        Changed();
        PlaceInput();
    }

    private void Press(int key, Modifiers with)
    {
        // nobody else reacts to keys that are typed
        Input.State.Use(key);
        // a composition window handles its own keys
        if (Composition.Length > 0) return;
        var select = with.HasFlag(Modifiers.Shift);
        var word = with.HasFlag(Modifiers.Control);
        switch (key)
        {
            case Keys.Left: edit.Step(-1, word, select); break;
            case Keys.Right: edit.Step(1, word, select); break;
            case Keys.Up: MoveLine(-1, select); break;
            case Keys.Down: MoveLine(1, select); break;
            case Keys.Home: edit.MoveTo(LineStart(), select); break;
            case Keys.End: edit.MoveTo(LineEnd(), select); break;
            case Keys.Backspace: edit.Delete(-1, word); break;
            case Keys.Delete: edit.Delete(1, word); break;
            case Keys.Enter when multiline: edit.Insert("\n", limit); break;
            case Keys.Enter or Keys.PadSouth: End(tell: true, entered: true); break;
            case Keys.Escape or Keys.PadEast: Cancel(); break;
            default:
                if (word || with.HasFlag(Modifiers.Command)) Command(key);
                break;
        }
    }

    private void Command(int key)
    {
        if (key == 'a') edit.SelectAll();
        if (key is 'c' or 'x' && edit.Selected.Length > 0) Loop.Host.Clipboard = edit.Selected;
        // Cutting has to follow the copy above, which still reads the selection.
        if (key == 'x') edit.Insert("", 0);
        if (key == 'v') Write(Loop.Host.Clipboard);
    }

    private void Write(string added)
    {
        Composition = "";
        // In a single line, breaks become spaces, so "a\r\nb" is written as "a b"; other control
        // characters such as tabs are dropped below.
        var clean = multiline ? added.ReplaceLineEndings("\n") : added.ReplaceLineEndings(" ");
        edit.Insert(string.Concat(clean.Where(c => !char.IsControl(c) || c == '\n')), limit);
    }

    private void Cancel()
    {
        edit.Set(before);
        // Must precede End, so that onEndEdit gets the restored text.
        Changed();
        End(true);
    }

    /// <summary>
    /// Lines here end at breaks in the text: in "ab\ncd" with the caret at 4, the start is 3 and
    /// the end 5.
    /// </summary>
    private int LineStart() => edit.Caret == 0 ? 0 : edit.Text.LastIndexOf('\n', edit.Caret - 1) + 1;
    private int LineEnd() => edit.Text.IndexOf('\n', edit.Caret) is >= 0 and var end ? end : edit.Text.Length;

    /// <summary>
    /// Goes by the lines of the layout and keeps the caret's x. Above the first line it goes to the
    /// start of the text, below the last to its end.
    /// </summary>
    private void MoveLine(int way, bool select)
    {
        var (line, x) = TextCarets.Find(label.Layout, edit.Caret);
        if (line + way < 0) edit.MoveTo(0, select);
        else if (line + way >= label.Layout.Lines.Count) edit.MoveTo(edit.Text.Length, select);
        else edit.MoveTo(TextCarets.IndexAt(label.Layout, line + way, x), select);
    }
}
