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

    /// <summary>
    /// Whether a break after this character would cut a Japanese word or part it from its ending. Phrases begin where the script changes:
    /// after a particle, or with a katakana word.
    /// </summary>
    public static bool CutsPhrase(string text, int at)
    {
        if (at + 1 >= text.Length) return false;
        char c = text[at], next = text[at + 1];
        if (!char.IsLetterOrDigit(c) || NeverLast.Contains(next)) return false;
        return IsHiragana(next) || !(IsHiragana(c) || (IsKanji(c) && IsKatakana(next)));
    }

    /// <summary>The word up to here names a file in a folder.</summary>
    private static bool IsPath(string text, int at)
    {
        var start = text.LastIndexOf(' ', at) + 1;
        return text.IndexOf('/', start, at - start) >= 0;
    }

    /// <summary>No other language has these letters.</summary>
    public static bool IsJapanese(string text) => text.Any(static c => IsHiragana(c) || IsKatakana(c));

    private static bool IsKanji(char c) => IsIdeographic(c) && !IsHiragana(c) && !IsKatakana(c);
    private static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゟ';

    // not the dot that stands between words
    private static bool IsKatakana(char c) => c is >= 'ァ' and <= 'ヺ' or >= 'ー' and <= 'ヿ';

    // Korean is left out: its words stand between spaces
    private static bool IsIdeographic(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF' or >= '\uD840' and <= '\uD8FF';
}
