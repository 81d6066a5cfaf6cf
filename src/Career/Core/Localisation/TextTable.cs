using static HV.LanguageSetting;

namespace HV;

/// <summary>Texts by id, one column a language.</summary>
public sealed class TextTable
{
    private readonly Dictionary<string, List<string>> rows = [];

    /// <param name="table">Rows without the header: an id, then the texts in the order of the languages.</param>
    public TextTable(IEnumerable<List<string>> table)
    {
        foreach (var row in table)
            if (row.Count >= 2) rows[row[0]] = row;
    }

    public IEnumerable<string> Ids => rows.Keys;

    /// <summary>The text, English where the language has none; null for an unknown id.</summary>
    public string? Find(string id, eLanguage language)
    {
        if (!rows.TryGetValue(id, out var row)) return null;
        var column = (int)language + 1;
        var text = column < row.Count && row[column].Length > 0 ? row[column] : row[1];
        return text.Replace("\\n", "\n");
    }
}
