using System.Globalization;
using static HV.LanguageSetting;

namespace HV;

/// <summary>The game's texts in the user's language, and the labels that show them.</summary>
public sealed class StringLoader : Singleton<StringLoader>
{
    private readonly List<StringID> labels = [];
    private TextTable texts = new([]);

    /// <summary>The system's language tag in lower case, such as en-us.</summary>
    public static string LanguageCountryTag { get; set; } = "";

    public static bool IsEnUS { get; set; }

    public void Init()
    {
        texts = new TextTable(Util.ReadCsv("ui_string.csv", true));
        Capitals.OwnWords = texts.Ids.SelectMany(id => Capitals.WordsOf(texts.Find(id, eLanguage.TR)!)).ToHashSet();
        SetLanguage(GetLocalizedLanguage());
    }

    public string this[string id] => GetString(id);

    /// <summary>The text in the current language, else in English, else that of the game's tables, else the id.</summary>
    public string GetString(string id, bool fixArabic = true)
    {
        if (texts.Find(id, language) is { } text) return fixArabic ? FixArabic(text) : text;
        if (GameData.FindString(id) == null) Log.Warn("failed load string " + id);
        return GameData.GetString(id, fixArabic);
    }

    /// <summary>The text with its places {0}, {1} filled; a text with faulty places is shown as it stands.</summary>
    public string GetString(string id, params object[] args)
    {
        var text = GetString(id, false);
        try
        {
            text = string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException)
        {
            Log.Error($"The text {id} ({language}) can't take its values: {text}");
        }
        return FixArabic(text);
    }

    /// <summary>As the language writes it, some with a space. Like any number it runs from the left, also in Arabic.</summary>
    public string Percent(int hundredths) => string.Format(CultureInfo.InvariantCulture, GetString("percent", fixArabic: false), hundredths);

    public void RegisterString(StringID label) => labels.Add(label);
    public void UnregisterString(StringID label) => labels.Remove(label);

    public void RefreshAllString()
    {
        foreach (var label in labels.ToArray()) label.Refresh();
    }

    public void CheckLocalLanguage()
    {
        var now = GetLocalizedLanguage();
        if (now == language) return;
        SetLanguage(now);
        RefreshAllString();
    }

    public static eLanguage GetLocalizedLanguage()
    {
        LanguageCountryTag = Device.Language.ToLowerInvariant();
        IsEnUS = LanguageCountryTag == "en-us";
        var found = DeviceLanguage.Of(LanguageCountryTag);
        Log.Info($"Localized language: {found}, {LanguageCountryTag}");
        return found;
    }

    public static string GetDeviceCountry()
    {
        Log.Info("Localized Country: " + Device.Region);
        return Device.Region;
    }

    /// <summary>Marks Arabic text as running from the right; the text renderer joins its letters. Latin names begin there too, but keep their order.</summary>
    public static string FixArabic(string text)
    {
        if (language != eLanguage.AR || text.Length == 0 || text[0] == RightToLeftMark) return text;
        return text.AsSpan().ContainsAnyInRange('\u0600', '\u06FF') ? $"{RightToLeftMark}{text}" : $"{RightToLeftMark}{LeftToRightMark}{text}";
    }

    private const char RightToLeftMark = '\u200F', LeftToRightMark = '\u200E';
}
