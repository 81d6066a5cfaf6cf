using System.Text;

namespace Schema.Rules;

/// <summary>
/// The dialect of all tables: quotes protect commas and line ends and are dropped, wherever they stand;
/// a quote can't be part of a cell; blank lines vanish; nothing is trimmed.
/// </summary>
public static class CsvText
{
    public static List<List<string>> Rows(string text, bool skipHeader)
    {
        var rows = new List<List<string>>();
        var row = new List<string>();
        var before = new StringBuilder();
        var quoted = false;
        var rest = text.AsSpan();
        while (true)
        {
            // Searched for by whole runs: the game reads megabytes of tables before its first window.
            var end = quoted ? rest.IndexOf('"') : rest.IndexOfAny("\",\r\n");
            var piece = end < 0 ? rest : rest[..end];
            var mark = end < 0 ? '\n' : rest[end];
            if (mark == '"')
            {
                before.Append(piece);
                quoted = !quoted;
            }
            else if (mark == ',') EndCell(piece);
            else EndRow(piece);
            if (end < 0) break;
            rest = rest[(end + 1)..];
        }
        if (skipHeader && rows.Count > 0) rows.RemoveAt(0);
        return rows;

        void EndCell(ReadOnlySpan<char> piece)
        {
            row.Add(before.Length == 0 ? piece.ToString() : before.Append(piece).ToString());
            before.Clear();
        }

        void EndRow(ReadOnlySpan<char> piece)
        {
            if (before.Length == 0 && piece.Length == 0 && row.Count == 0) return;
            EndCell(piece);
            rows.Add(row);
            row = new(row.Count);
        }
    }
}
