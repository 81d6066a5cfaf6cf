using System.Text;

namespace ContentBuilder.World.Tables;

/// <summary>Writes a table in the game's dialect: cells with commas in quotes, LF line ends, UTF-8.</summary>
internal static class CsvFile
{
    /// <param name="header">Null for the tables that the game reads from their first line on.</param>
    public static void Write(string path, string? header, IEnumerable<IEnumerable<object>> rows)
    {
        var text = new StringBuilder();
        if (header is not null) text.Append(header).Append('\n');
        foreach (var row in rows) text.AppendJoin(',', row.Select(Cell)).Append('\n');
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text.ToString());
    }

    private static string Cell(object value)
    {
        var text = value.ToString()!;
        if (text.Contains('"')) throw new InvalidDataException($"A table cell can't hold a quote: {text}");
        return text.AsSpan().ContainsAny(',', '\n') ? $"\"{text}\"" : text;
    }
}
