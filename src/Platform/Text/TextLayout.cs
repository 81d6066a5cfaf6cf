namespace Platform;

/// <summary>A text set in lines, ready to be drawn at any scale.</summary>
public sealed class TextLayout
{
    // scripts from stand-in fonts reach higher and lower than Latin ones
    private const float TallLine = 1.25f;

    // puts capitals in the middle of their line
    private const float BaselineBelowMiddle = .357f;

    private readonly TextStyle style;
    private readonly bool keepsPhrases;
    private float top;

    private TextLayout(string plain, List<TextSpan> spans, TextStyle style)
    {
        (Text, Spans, this.style) = (plain, spans, style);
        keepsPhrases = !style.CutsPhrases && LineBreaks.IsJapanese(plain);
    }

    /// <summary>The text without its tags.</summary>
    public string Text { get; }

    /// <summary>The widest line and the height of all.</summary>
    public Vector2 Size { get; private set; }

    public List<Glyph> Glyphs { get; } = [];
    public List<TextLine> Lines { get; } = [];

    /// <summary>A line ends within a Japanese phrase, because that is longer than a line.</summary>
    public bool CutsPhrase { get; private set; }

    /// <summary>The text runs from right to left as a whole, and its lines begin at the right.</summary>
    public bool RightToLeft { get; private init; }

    internal List<TextSpan> Spans { get; }
    internal float CapitalHeight => 2 * BaselineBelowMiddle * style.Size;
    internal float LineHeight => Size.Y / Lines.Count;

    /// <param name="maxWidth">Lines are broken to stay within, but no word is; 0 for no limit.</param>
    public static TextLayout Make(string text, TextStyle style, float maxWidth = 0)
    {
        var (plain, spans) = style.Raw ? (text, [new TextSpan(0, text.Length)]) : TaggedText.Parse(text);
        if (style.Capitals) plain = Capitals.Of(plain);
        var mixed = Bidi.IsNeeded(plain);
        var right = mixed && (Bidi.StartsRight(plain) || Fonts.Language is "ar" or "fa");
        var shaper = new TextShaper(plain, spans, style, mixed ? Bidi.Levels(plain, right) : null);
        var layout = new TextLayout(plain, spans, style) { RightToLeft = right && !style.KeepsLeft };
        layout.Break(shaper, maxWidth > 0 ? maxWidth : float.MaxValue);
        return layout;
    }

    private void Break(TextShaper shaper, float maxWidth)
    {
        var widths = new float[Text.Length];
        foreach (var s in shaper.Shapes) widths[s.Index] += s.Advance;

        var start = 0;
        for (var newline = 0; newline >= 0; start = newline + 1)
        {
            newline = Text.IndexOf('\n', start);
            var end = newline < 0 ? Text.Length : newline;
            while (LineEnd(widths, start, end, maxWidth) is var stop && stop < end)
            {
                AddLine(shaper, start, stop, Trimmed(start, stop));
                start = stop;
            }
            AddLine(shaper, start, end, end);
        }
        Size = new Vector2(Lines.Max(l => l.Width), -top);
    }

    private int LineEnd(float[] widths, int start, int end, float maxWidth)
    {
        var (width, chance, cut) = (0f, end, end);
        for (var i = start; i < end; i++)
        {
            width += widths[i];
            // spaces may hang over the edge
            if (width > maxWidth + .01f && Text[i] != ' ' && Math.Min(chance, cut) < end)
            {
                CutsPhrase |= chance == end;
                return chance < end ? chance : cut;
            }
            if (!LineBreaks.After(Text, i)) continue;
            if (keepsPhrases && LineBreaks.CutsPhrase(Text, i)) cut = i + 1;
            else chance = i + 1;
        }
        return end;
    }

    private int Trimmed(int start, int end)
    {
        while (end > start && Text[end - 1] is ' ' or '\u200B') end--;
        return end;
    }

    private void AddLine(TextShaper shaper, int start, int end, int shown)
    {
        var (first, x, size, tall) = (Glyphs.Count, 0f, style.Size, false);
        foreach (var run in InOrder(shaper.Runs, start, shown))
        {
            var runSize = run.Span.Size > 0 ? run.Span.Size : style.Size;
            size = Math.Max(size, runSize);
            tall |= run.Font.Kind == default;
            for (var i = run.FirstGlyph; i < run.FirstGlyph + run.GlyphCount; i++)
            {
                var s = shaper.Shapes[i];
                if (s.Index < start || s.Index >= shown) continue;
                Glyphs.Add(new Glyph(run.Font, s.Id, new Vector2(x, 0) + s.Offset, runSize, run.Span.Color, s.Index, s.Advance, (run.Level & 1) == 1));
                x += s.Advance;
            }
        }
        Place(new TextLine(start, end, first, Glyphs.Count - first, x, 0), size, size * style.LineHeight * (tall ? TallLine : 1));
    }

    private void Place(TextLine line, float size, float height)
    {
        var baseline = top - height / 2 - BaselineBelowMiddle * size;
        for (var i = line.FirstGlyph; i < Glyphs.Count; i++)
            Glyphs[i] = Glyphs[i] with { Place = Glyphs[i].Place + new Vector2(0, baseline) };
        Lines.Add(line with { Baseline = baseline });
        top -= height;
    }

    /// <summary>The runs of a line from left to right.</summary>
    private static List<TextRun> InOrder(List<TextRun> runs, int start, int end)
    {
        var line = runs.FindAll(r => r.Start < end && r.End > start);
        for (var level = line.Count == 0 ? 0 : line.Max(r => r.Level); level > 0; level--)
        {
            for (var i = 0; i < line.Count; i++)
            {
                var last = i;
                while (last < line.Count && line[last].Level >= level) last++;
                if (last > i) line.Reverse(i, last - i);
                i = Math.Max(i, last);
            }
        }
        return line;
    }
}
