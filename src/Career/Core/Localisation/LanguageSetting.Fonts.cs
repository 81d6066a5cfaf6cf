namespace HV;

public static partial class LanguageSetting
{
    private const float Tight = -2;

    /// <summary>One packaged family serves every language; what it lacks comes from the system's fonts.</summary>
    public static Font? GetFontByLanguage(eLanguage language) => language < eLanguage.TOTAL_COUNT ? Fonts.Default : null;

    /// <summary>Some languages are never slanted.</summary>
    public static Font? GetItalicFont(eLanguage language) =>
        language is eLanguage.FR or eLanguage.RU or eLanguage.TH or >= eLanguage.TOTAL_COUNT ? GetFontByLanguage(language) : Fonts.Italic;

    /// <summary>The font of headings.</summary>
    public static Font? GetFontTMPByLanguage(eLanguage language) => language < eLanguage.TOTAL_COUNT ? Fonts.Bold : null;

    /// <summary>What is added between the characters of a heading, in hundredths of their size.</summary>
    public static float FontTMPCharSpace(eLanguage language) =>
        language is eLanguage.FR or eLanguage.RU or (>= eLanguage.TH and not eLanguage.PL) ? 0 : Tight;

    public static FontStyle FontTMPStyle(eLanguage language) =>
        language is eLanguage.JA or eLanguage.AR or eLanguage.TH or eLanguage.VI or eLanguage.HI ? FontStyle.Bold : FontStyle.Normal;
}
