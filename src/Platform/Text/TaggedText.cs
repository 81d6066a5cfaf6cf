/*
 * Walks once through the text, copying characters and keeping a list of the tags that are open. At
 * each known tag Parse closes the running span and starts another, whose style Styled works out
 * anew from that list. Span positions count in the plain text, not in the tagged one. The result
 * holds at least one span, even for an empty text.
 */
using System.Globalization;
using System.Text;

namespace Platform;

/// <summary>Splits a text with the tags size, i, b, color and link into plain characters and spans. Anything else in angle brackets is text.</summary>
internal static class TaggedText
{
    /// <summary>
    /// Compared with case, so "&lt;B&gt;" stays text.
    /// </summary>
    private static readonly string[] Names = ["size", "i", "b", "color", "link"];

    public static (string Plain, List<TextSpan> Spans) Parse(string text)
    {
        if (!text.Contains('<') && !text.Contains('\0')) return (text, [new TextSpan(0, text.Length)]);

        var plain = new StringBuilder(text.Length);
        var spans = new List<TextSpan>();
        var open = new List<(string Name, string Value)>();
        var now = new TextSpan();
        for (var i = 0; i < text.Length; i++)
        {
            // For an unknown tag ReadTag gives null, and the bracket is copied like any other
            // character.
            if (text[i] == '<' && ReadTag(text, i) is var (name, value, closes, end))
            {
                // Closing takes away the latest open tag of that name, so tags may overlap:
                // "<b>a<i>b</b>c</i>" gives bold, bold italic and italic. A closing tag without a
                // partner removes nothing.
                if (!closes) open.Add((name, value));
                else if (open.FindLastIndex(t => t.Name == name) is >= 0 and var last) open.RemoveAt(last);
                Close(spans, now, plain.Length);
                now = Styled(plain.Length, open);
                i = end;
            }
            else if (text[i] != '\0')
            {
                plain.Append(text[i]);
            }
        }
        Close(spans, now, plain.Length);
        if (spans.Count == 0) spans.Add(now);
        return (plain.ToString(), spans);
    }

    /// <summary>
    /// Tags that stand side by side leave no empty span between them.
    /// </summary>
    private static void Close(List<TextSpan> spans, TextSpan span, int end)
    {
        if (end > span.Start) spans.Add(span with { End = end });
    }

    /// <summary>
    /// Takes everything up to the next '&gt;', so in "a &lt; b &lt;i&gt;" the first bracket fails
    /// and the second is read on its own turn. Only the first '=' splits, which lets a link contain
    /// more of them.
    /// </summary>
    private static (string Name, string Value, bool Closes, int End)? ReadTag(string text, int at)
    {
        var end = text.IndexOf('>', at);
        if (end < 0) return null;
        var inside = text[(at + 1)..end];
        var closes = inside.StartsWith('/');
        var parts = inside.TrimStart('/').Split('=', 2);
        return Names.Contains(parts[0]) ? (parts[0], parts.Length > 1 ? parts[1].Trim('"') : "", closes, end) : null;
    }

    /// <summary>
    /// Later tags override earlier ones, so closing an inner size brings back the outer. A size or
    /// colour that can't be read changes nothing, though its tag is still gone from the text.
    /// </summary>
    private static TextSpan Styled(int start, List<(string Name, string Value)> open)
    {
        var span = new TextSpan(start, start);
        foreach (var (name, value) in open)
        {
            span = name switch
            {
                "b" => span with { Style = span.Style | FontStyle.Bold },
                "i" => span with { Style = span.Style | FontStyle.Italic },
                "size" when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) => span with { Size = size },
                "color" when Styles.TryColor(value, out var color) => span with { Color = color },
                "link" => span with { Link = value },
                _ => span,
            };
        }
        return span;
    }
}
