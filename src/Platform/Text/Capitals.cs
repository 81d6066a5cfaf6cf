using System.Text.RegularExpressions;

namespace Platform;

/// <summary>Capital letters by the rules of the interface language.</summary>
public static partial class Capitals
{
    private const string Turkish = "tr", TurkishLetters = "ğışĞİŞ";

    /// <summary>
    /// The words of the interface language, in small letters. In Turkish only these take the dotted capital, and names from elsewhere keep their I.
    /// Without them all words count as Turkish.
    /// </summary>
    public static IReadOnlySet<string>? OwnWords { get; set; }

    public static string Of(string text)
    {
        var rules = Fonts.Culture;
        if (OwnWords is not { } own || rules.TwoLetterISOLanguageName != Turkish) return text.ToUpper(rules).Replace('ß', 'ẞ');
        return Word().Replace(text, word => IsTurkish(word.ValueSpan) ? word.Value.ToUpper(rules) : word.Value.ToUpperInvariant());

        bool IsTurkish(ReadOnlySpan<char> word) => word.ContainsAny(TurkishLetters) || own.Contains(word.ToString().ToLowerInvariant());
    }

    /// <summary>The words of a text, in small letters.</summary>
    public static IEnumerable<string> WordsOf(string text) => Word().Matches(text).Select(static word => word.Value.ToLowerInvariant());

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Word();
}
