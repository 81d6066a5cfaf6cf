/*
 * Shows the state of the edit: scrolled text, selection, caret, placeholder and underline. All
 * positions come from the label's layout, and TextBox shifts them by the scroll. IndexAt goes the
 * other way, from a screen point to a place in the text, and uses the same box so that hits match
 * what is seen. ShowText has to run before positions are taken, as it puts unfinished text into
 * the label.
 */
namespace Platform;

public sealed partial class InputField
{
    private const float CaretWidth = 3, BlinkSeconds = 1;

    private float scroll;
    private double blinkStart;

    /// <summary>The box of the whole text, moved so that the caret is seen.</summary>
    internal RectF TextBox(RectF box)
    {
        var layout = label.Layout;
        var width = MathF.Max(box.Width, layout.Size.X + CaretWidth);
        if (Typing == this)
        {
            var x = TextCarets.Find(layout, ShownCaret).X;
            // Scrolls only as far as the caret needs: in a box of 100, a caret at 120 raises a
            // scroll of 0 to 23.
            scroll = Math.Clamp(scroll, x + CaretWidth - box.Width, x);
        }
        else scroll = 0;
        // After deletions the text moves back, so no gap stays behind its end.
        scroll = Math.Clamp(scroll, 0, width - box.Width);
        return box with { X = box.X - scroll, Width = width };
    }

    internal void DrawSelection(UiMesh mesh, RectF box)
    {
        if (Typing != this || edit.From == edit.To || Composition.Length > 0) return;
        var layout = label.Layout;
        var (first, last) = (TextCarets.Find(layout, edit.From), TextCarets.Find(layout, edit.To));
        for (var line = first.Line; line <= last.Line; line++)
        {
            // Only the first and last lines are marked in part; those between are marked over
            // their whole width.
            var from = line == first.Line ? first.X : 0;
            var to = line == last.Line ? last.X : layout.Lines[line].Width;
            mesh.Rectangle(Bar(layout, box, line, MathF.Min(from, to), MathF.Abs(to - from)), Lime.Faded(.35f));
        }
    }

    internal void DrawCaret(UiMesh mesh, RectF box)
    {
        // Runs even when nobody types here, so the underline also loses its lime after the focus
        // has gone.
        ShowUnderline();
        if (Typing != this) return;
        var layout = label.Layout;
        var (line, x) = TextCarets.Find(layout, ShownCaret);
        if (Composition.Length > 0)
        {
            var start = TextCarets.Find(layout, edit.From).X;
            mesh.Rectangle(Bar(layout, box, line, start, x - start) with { Height = 2 }, Lime);
        }
        // Seen in the first half of each second since blinkStart: at .3 it shows, at .7 it
        // doesn't.
        if ((Clock.Real - blinkStart) % BlinkSeconds < BlinkSeconds / 2) mesh.Rectangle(Bar(layout, box, line, x + 1, CaretWidth), Lime);
    }

    private static Color Lime => Styles.Get("lime");

    /// <summary>
    /// Unfinished text stands in place of the selection, so with From 2 and three characters the
    /// caret is at 5.
    /// </summary>
    private int ShownCaret => Composition.Length > 0 ? edit.From + Composition.Length : edit.Caret;

    private RectF Bar(TextLayout layout, RectF box, int line, float x, float width)
    {
        var start = TextPicture.Start(layout, box, label.align, layout.Lines[line]);
        var height = layout.LineHeight;
        return new RectF(start.X + x, start.Y + layout.CapitalHeight / 2 - height / 2, width, height);
    }

    private int IndexAt(Vector2 screen)
    {
        var layout = label.Layout;
        var box = TextBox(label.Rect.Rect);
        var at = label.Rect.ToLocal(screen);
        // Takes the first line whose lower edge, the same as in Bar, is below the point. A point
        // above all lines thus hits the first, and one below all finds none and gets the last.
        var line = layout.Lines.FindIndex(l => at.Y > TextPicture.Start(layout, box, label.align, l).Y + layout.CapitalHeight / 2 - layout.LineHeight / 2);
        if (line < 0) line = layout.Lines.Count - 1;
        return TextCarets.IndexAt(layout, line, at.X - TextPicture.Start(layout, box, label.align, layout.Lines[line]).X);
    }

    private void ShowText()
    {
        // The text can be set before a label is assigned.
        if (label == null) return;
        // The composition is only shown in the label; edit and text stay unchanged until it is
        // written.
        label.text = Composition.Length > 0 ? edit.Text.Remove(edit.From, edit.To - edit.From).Insert(edit.From, Composition) : text;
        if (placeholder.Alive()) placeholder.Enabled = label.text.Length == 0;
    }

    private void ShowUnderline()
    {
        if (underline.Alive()) underline.color = refused ? Styles.Get("danger") : Typing == this ? Lime : Styles.Get("white").Faded(.35f);
    }

    /// <summary>Tells the system where composition windows should open, and shows the caret at once.</summary>
    private void PlaceInput()
    {
        ShowText();
        blinkStart = Clock.Real;
        var layout = label.Layout;
        var (line, x) = TextCarets.Find(layout, ShownCaret);
        var bar = Bar(layout, TextBox(label.Rect.Rect), line, x, CaretWidth);
        var (min, max) = (label.Transform.ToWorld(new Vector3(bar.Min, 0)), label.Transform.ToWorld(new Vector3(bar.Max, 0)));
        Loop.Host.TextInput(true, new RectInt((int)min.X, (int)min.Y, (int)(max.X - min.X), (int)(max.Y - min.Y)));
    }
}
