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
        var cell = new StringBuilder();
        var quoted = false;
        foreach (var c in text)
        {
            if (c == '"') quoted = !quoted;
            else if (quoted || c is not (',' or '\r' or '\n')) cell.Append(c);
            else if (c == ',') EndCell();
            else EndRow();
        }
        EndRow();
        if (skipHeader && rows.Count > 0) rows.RemoveAt(0);
        return rows;

        void EndCell()
        {
            row.Add(cell.ToString());
            cell.Clear();
        }

        void EndRow()
        {
            if (cell.Length == 0 && row.Count == 0) return;
            EndCell();
            rows.Add(row);
            row = new(row.Count);
        }
    }
}
