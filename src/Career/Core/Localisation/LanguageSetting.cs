/*
 * Holds the current language and tells listeners when it changes. SetLanguage stores the value and
 * sets the font language before it raises the event, so listeners already see both; it does not
 * refresh labels itself.
 */
namespace HV;

/// <summary>The interface language.</summary>
public static partial class LanguageSetting
{
    public enum eLanguage
    {
        /// <summary>
        /// The order is data: TextTable reads column (int)language + 1, and the font rules compare
        /// ranges.
        /// </summary>
        EN, FR, IT, DE, ES, JA, PT, RU, ZH_CN, ZH_TW, ZH_HK, KO, AR, NL, TR, ID, TH, VI, EN_GB, FA, PL, SV, HI,
        TOTAL_COUNT,

        /// <summary>Spanish of Spain, for the commentary only.</summary>
        ES_ES,
    }

    static LanguageSetting() => Loop.OnReset(static () =>
    {
        language = eLanguage.EN;
        // A fresh event drops the listeners of the run before.
        OnSetLanguage = new Event<eLanguage>();
    });

    public static eLanguage language { get; private set; } = eLanguage.EN;

    /// <summary>Raised with the new language, before the labels change.</summary>
    public static Event<eLanguage> OnSetLanguage { get; set; } = new();

    public static void SetLanguage(eLanguage value)
    {
        language = value;
        Fonts.Language = value switch
        {
            eLanguage.ZH_CN => "zh-CN",
            eLanguage.ZH_TW => "zh-TW",
            eLanguage.ZH_HK => "zh-HK",
            eLanguage.EN_GB => "en-GB",
            _ => value.ToString().ToLowerInvariant(),
        };
        OnSetLanguage.Invoke(value);
    }
}
