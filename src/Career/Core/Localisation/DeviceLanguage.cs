/*
 * Maps a system tag to an interface language by its first part, looking at later parts only for
 * Chinese and English; an empty or unknown tag gives EN.
 */
using static HV.LanguageSetting;

namespace HV;

/// <summary>Finds the interface language for a language tag of the user's system.</summary>
internal static class DeviceLanguage
{
    public static eLanguage Of(string tag)
    {
        var parts = tag.ToLowerInvariant().Split('-', '_');
        return parts[0] switch
        {
            "zh" => Chinese(parts),
            "en" => parts.Contains("gb") ? eLanguage.EN_GB : eLanguage.EN,
            "in" => eLanguage.ID,
            var code when Enum.TryParse<eLanguage>(code, ignoreCase: true, out var found) && found < eLanguage.TOTAL_COUNT => found,
            _ => eLanguage.EN,
        };
    }

    /// <summary>
    /// Region is tested before script, so zh-hant-hk gives ZH_HK and not ZH_TW.
    /// </summary>
    private static eLanguage Chinese(string[] parts) =>
        parts.Contains("hk") || parts.Contains("mo") ? eLanguage.ZH_HK
        : parts.Contains("tw") || parts.Contains("hant") ? eLanguage.ZH_TW
        : eLanguage.ZH_CN;
}
