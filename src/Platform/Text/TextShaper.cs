/*
 * The constructor does all the work: SplitSpan cuts each span where the font or the bidi level
 * changes and at newlines, Add has HarfBuzz shape each piece, and Collect scales the glyphs to the
 * text size. Runs and Shapes grow together, and a run finds its glyphs in Shapes by FirstGlyph and
 * GlyphCount. Within a run the glyphs go from left to right, while Index leads back to the
 * character.
 */
using System.Globalization;
using System.Text;
using HarfBuzzSharp;

namespace Platform;

/// <summary>Turns characters into glyphs, run by run.</summary>
internal sealed class TextShaper
{
    /// <summary>
    /// Shared by all shapers, so Collect must read the glyphs before the next Add clears them.
    /// </summary>
    private static readonly HarfBuzzSharp.Buffer Buffer = new();

    /// <summary>A glyph before it has its place: sizes are those of the text.</summary>
    public readonly record struct Shape(uint Id, int Index, float Advance, Vector2 Offset);

    private readonly string text;
    private readonly TextStyle style;
    /// <summary>
    /// Null when the whole text runs from left to right, which counts as level 0; odd levels run
    /// from right to left.
    /// </summary>
    private readonly byte[]? levels;

    public TextShaper(string text, List<TextSpan> spans, TextStyle style, byte[]? levels)
    {
        (this.text, this.style, this.levels) = (text, style, levels);
        foreach (var span in spans) SplitSpan(span);
    }

    public List<TextRun> Runs { get; } = [];
    public List<Shape> Shapes { get; } = [];

    /// <summary>The character that begins here, which may take two places. Half a one counts as a sign that nobody knows.</summary>
    public static int CharacterAt(string text, int at) => (Rune.TryGetRuneAt(text, at, out var rune) ? rune : Rune.ReplacementChar).Value;

    private byte LevelAt(int i) => levels?[i] ?? 0;

    private void SplitSpan(TextSpan span)
    {
        var wanted = FontOf(span);
        Font? font = null;
        var start = span.Start;
        for (var i = span.Start; i < span.End; i += char.IsSurrogatePair(text, i) ? 2 : 1)
        {
            if (text[i] == '\n')
            {
                // A newline belongs to no run and gets no glyph. A null font means that no run is
                // open.
                Add(span, font, start, i);
                (font, start) = (null, i + 1);
                continue;
            }
            var next = font != null && StaysWithNeighbour(i) ? font : Fonts.For(CharacterAt(text, i), wanted);
            // The level is checked even where the font stays, because a run is shaped in a single
            // direction.
            if (font != null && (next != font || LevelAt(i) != LevelAt(start)))
            {
                Add(span, font, start, i);
                start = i;
            }
            font = next;
        }
        Add(span, font, start, span.End);
    }

    /// <summary>
    /// Joins the flags of text and span. The text's own font stays if there are none, or if its
    /// Kind is the default one.
    /// </summary>
    private Font FontOf(TextSpan span)
    {
        var style = this.style.Style | span.Style;
        return style == FontStyle.Normal || this.style.Font.Kind == default ? this.style.Font : Fonts.Get(this.style.Font.Kind.With(style));
    }

    // spaces and signs without a form of their own would only split a run
    private bool StaysWithNeighbour(int i) => text[i] == ' ' || CharUnicodeInfo.GetUnicodeCategory(text, i) is
        UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.Format;

    private void Add(TextSpan span, Font? font, int start, int end)
    {
        if (font == null || end <= start) return;
        var first = Shapes.Count;
        var level = LevelAt(start);
        Buffer.ClearContents();
        // HarfBuzz gets the whole text with a range, so it sees the neighbours for joining
        // letters, and clusters count from the start of the text.
        Buffer.AddUtf16(text, start, end - start);
        Buffer.GuessSegmentProperties();
        // The guess fills in script and language, but the direction has to follow the bidi level.
        Buffer.Direction = (level & 1) == 1 ? HarfBuzzSharp.Direction.RightToLeft : HarfBuzzSharp.Direction.LeftToRight;
        font.Shaper.Shape(Buffer);
        Collect(font, span.Size > 0 ? span.Size : style.Size);
        Runs.Add(new TextRun(start, end, font, span, level, first, Shapes.Count - first));
    }

    private void Collect(Font font, float size)
    {
        var infos = Buffer.GetGlyphInfoSpan();
        var places = Buffer.GetGlyphPositionSpan();
        var scale = size / font.UnitsPerEm;
        for (var i = 0; i < infos.Length; i++)
        {
            // Letter spacing is in hundredths of the size, so 5 at size 20 adds 1. Only the last
            // glyph of a cluster gets it, which keeps a letter and its marks together.
            var space = i + 1 == infos.Length || infos[i + 1].Cluster != infos[i].Cluster ? style.CharSpace * size / 100 : 0;
            var offset = new Vector2(places[i].XOffset, places[i].YOffset) * scale;
            // After shaping, Codepoint holds the glyph's number in the font, no longer a
            // character.
            Shapes.Add(new Shape(infos[i].Codepoint, (int)infos[i].Cluster, places[i].XAdvance * scale + space, offset));
        }
    }
}
