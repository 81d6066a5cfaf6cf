using static HV.LanguageSetting;

namespace HV;

public sealed partial class Commentator
{
    private const string Key = "Commentator_lan";

    static Commentator() => Loop.OnReset(static () => language = eLanguage.EN);

    /// <summary>English for a language without recordings.</summary>
    public static eLanguage language
    {
        get;
        set => field = CommentatorBundleLoader.Instance.IsSupported(value) ? value : eLanguage.EN;
    }

    public static void SaveLanguage() => EasySave.SetInt(Key, (int)language);

    /// <summary>The stored choice; the number of languages when there is none.</summary>
    public static eLanguage LoadLanguage() => (eLanguage)EasySave.GetInt(Key, (int)eLanguage.TOTAL_COUNT);

    /// <summary>Takes the stored choice, else the interface language; Spain has a commentator of its own.</summary>
    public static void ChooseLanguage()
    {
        var chosen = LoadLanguage();
        language = chosen != eLanguage.TOTAL_COUNT ? chosen
            : LanguageSetting.language == eLanguage.ES && StringLoader.LanguageCountryTag is "es-es" or "es_es" or "es.es" or "es" ? eLanguage.ES_ES
            : LanguageSetting.language;
    }
}
