/*
 * Finds the languages that can be chosen by looking for files in each one's sound folder. Until
 * Load has run the list is empty, and Commentator.language turns every choice into English.
 */
using static HV.LanguageSetting;

namespace HV;

/// <summary>Knows the languages that have a recorded commentary.</summary>
public sealed class CommentatorBundleLoader : Singleton<CommentatorBundleLoader>
{
    /// <summary>
    /// English is not listed, so IsSupported denies it, but Commentator.language falls back to it
    /// anyway.
    /// </summary>
    private static readonly eLanguage[] Possible =
    [
        eLanguage.FR, eLanguage.IT, eLanguage.DE, eLanguage.ES, eLanguage.JA, eLanguage.PT, eLanguage.RU,
        eLanguage.KO, eLanguage.AR, eLanguage.TR, eLanguage.ID, eLanguage.TH, eLanguage.VI, eLanguage.ES_ES,
    ];

    private List<eLanguage> supportedLanguages = [];

    public void Load() =>
        supportedLanguages = [.. Possible.Where(static l => ResourcesManager.Instance.SearchAllFilesInPath($"{Const.CommentatorSoundRoot}{l}/").Count > 0)];

    public bool IsSupported(eLanguage language) => supportedLanguages.Contains(language);
    public IReadOnlyList<eLanguage> GetSupported() => supportedLanguages;
}
