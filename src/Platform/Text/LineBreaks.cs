using System.Globalization;

namespace Platform;

/// <summary>Where lines may end.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；！？）」』】〉》〕｝’”ーぁぃぅぇぉっゃゅょァィゥェォッャュョ々,.:;!?)]}";
    private const string AfterSpace = "!?:;»";
    private const string NeverLast = "（「『【〈《〔｛‘“([{";

    /// <summary>Whether a line may end after this character.</summary>
    public static bool After(string text, int at)
    {
        if (at + 1 >= text.Length) return true;
        char c = text[at], next = text[at + 1];
        // French puts a space before these
        if (c == ' ' && AfterSpace.Contains(next)) return false;
        if (c is ' ' or '\u200B' or '\t' || c == '-' && char.IsLetter(next) && !IsPath(text, at)) return next != ' ';
        if (next is ' ' or '\u200B' || NeverFirst.Contains(next) || NeverLast.Contains(c)) return false;
        if (CharUnicodeInfo.GetUnicodeCategory(next) is UnicodeCategory.NonSpacingMark || char.IsLowSurrogate(next)) return false;
        // a text that marks its breaks has no others
        return (IsIdeographic(c) || IsIdeographic(next)) && !text.Contains('\u200B');
    }

    /// <summary>The word up to here names a file in a folder.</summary>
    private static bool IsPath(string text, int at)
    {
        var start = text.LastIndexOf(' ', at) + 1;
        return text.IndexOf('/', start, at - start) >= 0;
    }

    // Korean is left out: its words stand between spaces
    private static bool IsIdeographic(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF' or >= '\uD840' and <= '\uD8FF';
}
