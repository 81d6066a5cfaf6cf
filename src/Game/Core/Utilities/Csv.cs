using System.Text;

namespace Common;

/// <summary>Splits comma-separated text into rows of fields.</summary>
internal sealed class Csv(bool skipHeadline)
{
    private readonly List<List<string>> rows = [];
    private readonly StringBuilder field = new();
    private List<string> row = [];
    private int completed;

    public static List<List<string>> Read(string data, bool skipHeadline) => new Csv(skipHeadline).Split(data);

    private List<List<string>> Split(string data)
    {
        var quoted = false;
        foreach (var c in data)
        {
            if (c == '"') quoted = !quoted;
            else if (quoted) field.Append(c);
            else if (c is '\r' or '\n') EndRow();
            else if (c == ',') EndField();
            else field.Append(c);
        }
        EndRow();
        return rows;
    }

    private void EndField()
    {
        row.Add(field.ToString());
        field.Clear();
    }

    private void EndRow()
    {
        if (field.Length == 0 && row.Count == 0) return;
        EndField();
        if (completed++ > 0 || !skipHeadline) rows.Add(row);
        row = new List<string>(row.Count);
    }
}
