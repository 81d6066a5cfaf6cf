namespace HV;

public static partial class GameData
{
    private static TextTable names = new([]);

    /// <summary>Names of teams, competitions and places.</summary>
    public static void LoadStrings() => names = new TextTable(Util.ReadCsv("gamedata/strings.csv", true));

    /// <summary>Null for an id that the table lacks.</summary>
    public static string? FindString(string id) => names.Find(id, LanguageSetting.language);

    public static string GetString(string id, bool fixArabic = true)
    {
        var text = FindString(id) ?? id;
        return fixArabic ? StringLoader.FixArabic(text) : text;
    }
}
