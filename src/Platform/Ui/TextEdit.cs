namespace Platform;

/// <summary>A text with a caret and a selection, changed as keys do it.</summary>
internal sealed class TextEdit
{
    public string Text { get; private set; } = "";

    /// <summary>The place between characters where the next one goes.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection.</summary>
    public int Anchor { get; private set; }

    public int From => Math.Min(Caret, Anchor);
    public int To => Math.Max(Caret, Anchor);
    public string Selected => Text[From..To];

    public void Set(string text)
    {
        Text = text;
        MoveTo(text.Length, false);
    }

    public void MoveTo(int index, bool select)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        while (Caret > 0 && Caret < Text.Length && IsInside(Caret)) Caret--;
        if (!select) Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void SelectWord(int at)
    {
        MoveTo(WordStart(Math.Min(at + 1, Text.Length)), false);
        MoveTo(WordEnd(Caret), true);
    }

    /// <summary>Replaces the selection, taking only as much as the limit allows (0 for none).</summary>
    public void Insert(string added, int limit)
    {
        var room = limit > 0 ? limit - Text.Length + (To - From) : added.Length;
        if (added.Length > room) added = added[..Math.Max(0, room)];
        if (added.Length > 0 && char.IsHighSurrogate(added[^1])) added = added[..^1];
        var from = From;
        Text = Text.Remove(from, To - from).Insert(from, added);
        Caret = Anchor = from + added.Length;
    }

    /// <summary>Moves one character or word on; a selection first shrinks to its end.</summary>
    public void Step(int way, bool word, bool select)
    {
        if (From != To && !select) MoveTo(way < 0 ? From : To, false);
        else MoveTo(word ? way < 0 ? WordStart(Caret) : WordEnd(Caret) : Next(way), select);
    }

    /// <summary>Deletes the selection, else the character or word next to the caret.</summary>
    public void Delete(int way, bool word)
    {
        if (From == To) Step(way, word, true);
        Insert("", 0);
    }

    private int Next(int way)
    {
        var i = Caret + way;
        // letters with their marks, and signs of two characters, stay whole
        while (i > 0 && i < Text.Length && IsInside(i)) i += way;
        return i;
    }

    private bool IsInside(int i) => char.IsLowSurrogate(Text[i]) || char.GetUnicodeCategory(Text[i]) == System.Globalization.UnicodeCategory.NonSpacingMark;

    private int WordStart(int i)
    {
        while (i > 0 && char.IsWhiteSpace(Text[i - 1])) i--;
        while (i > 0 && !char.IsWhiteSpace(Text[i - 1])) i--;
        return i;
    }

    private int WordEnd(int i)
    {
        while (i < Text.Length && char.IsWhiteSpace(Text[i])) i++;
        while (i < Text.Length && !char.IsWhiteSpace(Text[i])) i++;
        return i;
    }
}
