using System.Text.RegularExpressions;

namespace ContentBuilder.World.Checks;

/// <summary>Every text in every language, with the same places for numbers and names.</summary>
internal static partial class TextCheck
{
    private const int Languages = 23;

    public static Faults Faults(GameTables tables)
    {
        var faults = new Faults();
        var labels = tables.Read("ui_string.csv");
        var names = tables.Read("gamedata/strings.csv");
        foreach (var (table, rows) in new[] { ("ui_string.csv", labels), ("strings.csv", names) })
        {
            faults.ExpectUnique(rows.Select(r => r[0]), table);
            foreach (var row in rows) CheckRow(table, row, faults);
        }
        faults.Expect(labels.Select(r => r[0]).SequenceEqual(labels.Select(r => r[0]).Order(StringComparer.Ordinal)), "ui_string.csv isn't sorted by id");

        var known = names.Concat(labels).Select(r => r[0]).ToHashSet();
        foreach (var key in Needed(tables).Where(k => !known.Contains(k))) faults.Add($"no text for {key}");
        return faults;
    }

    private static void CheckRow(string table, List<string> row, Faults faults)
    {
        if (row.Count != Languages + 1 || row.Contains(""))
        {
            faults.Add($"{table}: {row[0]} isn't given in all languages");
            return;
        }
        foreach (var text in row.Skip(2)) faults.Expect(Places(text).SetEquals(Places(row[1])), $"{table}: {row[0]} has other places for values in \"{text}\"");
    }

    private static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(m => m.Value)];

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Place();

    private static IEnumerable<string> Needed(GameTables tables) =>
    [
        .. tables.Nations,
        .. tables.Teams.Where(t => t.IsClub).Select(t => $"Str_National_{t.Nation}").Distinct(),
        .. tables.Teams.Where(t => t.Plays).Select(t => t.Continent).Distinct(),
        .. tables.Read("gamedata/CompetitionsOrder.csv").Select(r => r[0]),
        .. tables.Read("gamedata/WorldCupGroups.csv").Select(r => $"{r[1]}_{r[0]}"),
    ];
}
