/*
 * Checks the way from a system language tag to a language, and from a language to its column in
 * the text table, with English as the fallback in both.
 */
using static HV.LanguageSetting;

namespace Career.Tests.Core;

public sealed class LanguageTests
{
    /// <summary>
    /// Chinese is told apart by script and region, tags may use an underscore, and "in" is the
    /// older code for Indonesian.
    /// </summary>
    [Theory]
    [InlineData("de-DE", eLanguage.DE)]
    [InlineData("en-GB", eLanguage.EN_GB)]
    [InlineData("zh-Hans-CN", eLanguage.ZH_CN)]
    [InlineData("zh-Hant-TW", eLanguage.ZH_TW)]
    [InlineData("zh-HK", eLanguage.ZH_HK)]
    [InlineData("in_ID", eLanguage.ID)]
    [InlineData("fi-FI", eLanguage.EN)]
    [InlineData("", eLanguage.EN)]
    public void Each_system_language_leads_to_its_own_and_an_unknown_one_to_English(string tag, eLanguage language) =>
        Assert.Equal(language, DeviceLanguage.Of(tag));

    [Fact]
    public void Each_language_has_its_own_column()
    {
        (eLanguage Language, string Word)[] known =
        [
            (eLanguage.EN, "Fixtures"), (eLanguage.FR, "Rencontres"), (eLanguage.IT, "Partite"), (eLanguage.DE, "Begegnungen"),
            (eLanguage.ES, "Partidos"), (eLanguage.JA, "対戦カード"), (eLanguage.PT, "Jogos"), (eLanguage.RU, "Матчи"),
            (eLanguage.ZH_CN, "对阵"), (eLanguage.ZH_TW, "對戰組合"), (eLanguage.ZH_HK, "對賽"), (eLanguage.KO, "경기 일정"),
            (eLanguage.AR, "المباريات"), (eLanguage.NL, "Programma"), (eLanguage.TR, "Fikstür"), (eLanguage.ID, "Jadwal"),
            (eLanguage.TH, "โปรแกรมการแข่งขัน"), (eLanguage.VI, "Lịch thi đấu"), (eLanguage.EN_GB, "Fixtures"), (eLanguage.FA, "بازی\u200cها"),
            (eLanguage.PL, "Mecze"), (eLanguage.SV, "Matcher"), (eLanguage.HI, "मुकाबले"),
        ];
        var texts = new TextTable(Util.ReadCsv("ui_string.csv", true));
        // The pairs are looked up again and compared with themselves, so a shifted column fails
        // with the language and the word it gave.
        Assert.Equal(known, known.Select(text => (text.Language, texts.Find("fixtures", text.Language)!)));
    }

    [Fact]
    public void A_text_that_a_language_lacks_is_shown_in_English()
    {
        // The key comes first, then English, French and Italian. Italian is empty and the row ends
        // before Swedish, so both give Yes; an unknown key gives null instead.
        var texts = new TextTable([["yes", "Yes", "Oui", ""]]);
        Assert.Equal(["Yes", "Oui", "Yes", "Yes"], new[] { eLanguage.EN, eLanguage.FR, eLanguage.IT, eLanguage.SV }.Select(l => texts.Find("yes", l)));
        Assert.Null(texts.Find("no", eLanguage.EN));
    }
}
