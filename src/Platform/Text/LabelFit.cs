namespace Platform;

/// <summary>Finds a form in which a text stays inside its box: in lines, with narrower or smaller letters, at last shortened.</summary>
internal static class LabelFit
{
    private const float Smallest = .8f, SmallestWithSpaces = .95f;
    private const float Step = .95f;
    private const int ShortestSentences = 30;
    private const string Pauses = "、。，・：；！？", SentenceEnds = ".:;!?";

    /// <summary>A side of 0 or less sets no limit.</summary>
    public static TextLayout Make(string text, TextStyle style, Vector2 box)
    {
        if (box.X <= 0) return TextLayout.Make(text, style, box.X);
        if (Fitted(text, style, box) is { } layout) return layout;
        // a Japanese phrase is better small than cut, but better cut than shortened
        var plain = TextLayout.Make(text, style).Text;
        if (LineBreaks.IsJapanese(plain) && Fitted(text, style with { CutsPhrases = true }, box) is { } cut) return cut;
        return Shortened(plain, style with { Font = Narrowest(style.Font), Size = style.Size * Smallest, Raw = true, CutsPhrases = true }, box);
    }

    /// <summary>The largest form that fits, if any does. Numbers are never cut, however small they get.</summary>
    private static TextLayout? Fitted(string text, TextStyle style, Vector2 box)
    {
        var layout = TextLayout.Make(text, style, box.X);
        if (Fits(layout, box)) return Unbroken(layout, text, style, box) ?? Balanced(layout, text, style, box);

        while (Narrower(style.Font) is { } font)
        {
            style = style with { Font = font };
            layout = TextLayout.Make(text, style, box.X);
            if (Fits(layout, box)) return Balanced(layout, text, style, box);
        }
        var number = IsNumber(layout.Text);
        for (var share = Step; share >= (number ? .3f : Smallest); share *= Step)
        {
            layout = TextLayout.Make(text, style with { Size = style.Size * share }, box.X);
            if (Fits(layout, box)) return Balanced(layout, text, style with { Size = style.Size * share }, box);
        }
        return number ? layout : null;
    }

    /// <summary>A text that is only a little too long, or a single word, is better small than broken.</summary>
    private static TextLayout? Unbroken(TextLayout layout, string text, TextStyle style, Vector2 box)
    {
        if (layout.Lines.Count != 2 || text.Contains('\n')) return null;
        var isWord = IsWord(text);
        for (var font = style.Font; font != null; font = isWord ? Narrower(font) : null)
        {
            var share = .99f * box.X / TextLayout.Make(text, style with { Font = font }).Size.X;
            if (share < (isWord ? Smallest : SmallestWithSpaces)) continue;
            return TextLayout.Make(text, style with { Font = font, Size = style.Size * MathF.Min(1, share) }, box.X);
        }
        return null;
    }

    /// <summary>One word, also with a mark behind it: "Deutschland (F)".</summary>
    private static bool IsWord(ReadOnlySpan<char> text)
    {
        if (text.IndexOf(" (") is > 0 and var mark && text[^1] == ')') return IsWord(text[..mark]) && IsWord(text[(mark + 1)..]);
        return text.IndexOfAny(" \u200B") < 0;
    }

    /// <summary>Two lines of about the same length, in place of a long one and a single word.</summary>
    private static TextLayout Balanced(TextLayout layout, string text, TextStyle style, Vector2 box)
    {
        if (layout.Lines.Count != 2) return layout;
        if (AfterPause(text, style, box) is { } sensible) return sensible;
        var (tooNarrow, wide) = (layout.Lines.Sum(static line => line.Width) / 2, box.X);
        while (wide - tooNarrow > style.Size / 2)
        {
            var middle = (tooNarrow + wide) / 2;
            var other = TextLayout.Make(text, style, middle);
            if (other.Lines.Count > 2 || other.Size.X > middle || other.CutsPhrase) tooNarrow = middle;
            else (wide, layout) = (middle, other);
        }
        return layout;
    }

    /// <summary>A line had better end with a sentence or, where no spaces part the words, with a comma than within a word or after any.</summary>
    private static TextLayout? AfterPause(string text, TextStyle style, Vector2 box)
    {
        var pauses = Enumerable.Range(1, text.Length - 1).Where(i => Pauses.Contains(text[i - 1]) || EndsSentence(text, i));
        foreach (var end in pauses.OrderBy(i => Math.Abs(i - text.Length / 2)))
            if (TextLayout.Make($"{text[..end]}\n{text[end..].TrimStart(' ')}", style, box.X) is { Lines.Count: 2 } layout) return layout;
        return null;
    }

    /// <summary>Whether two sentences of about the same length meet here. Short texts are names, and their stops belong to initials.</summary>
    private static bool EndsSentence(string text, int end) =>
        text.Length >= ShortestSentences && text[end] == ' ' && SentenceEnds.Contains(text[end - 1]) && end > text.Length / 3 && end < text.Length * 2 / 3;

    private static bool Fits(TextLayout layout, Vector2 box) =>
        !layout.CutsPhrase && layout.Size.X <= box.X + .5f && (layout.Lines.Count == 1 || box.Y <= 0 || layout.Size.Y <= box.Y + 2);

    private static Font? Narrower(Font font) =>
        font.Kind == default || font.Kind.Width == FontWidth.Condensed ? null : Fonts.Get(font.Kind with { Width = font.Kind.Width + 1 });

    private static Font Narrowest(Font font)
    {
        while (Narrower(font) is { } next) font = next;
        return font;
    }

    private static bool IsNumber(string text) => text.Any(char.IsDigit) && !text.Any(char.IsLetter);

    /// <summary>As much of the text as fits, with three dots.</summary>
    private static TextLayout Shortened(string text, TextStyle style, Vector2 box)
    {
        var (fits, tooLong) = (0, text.Length);
        var best = TextLayout.Make("…", style, box.X);
        while (tooLong - fits > 1)
        {
            var middle = (fits + tooLong) / 2;
            var end = char.IsLowSurrogate(text[middle]) ? middle - 1 : middle;
            var layout = TextLayout.Make(text[..end].TrimEnd() + "…", style, box.X);
            if (Fits(layout, box)) (fits, best) = (middle, layout);
            else tooLong = middle;
        }
        return best;
    }
}
