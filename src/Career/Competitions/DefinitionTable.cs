namespace HV;

/// <summary>Reads the tables that define competitions. A faulty row stops the load and is named with its file.</summary>
internal static class DefinitionTable
{
    public static List<T> Read<T>(string file, bool skipHeadline, Func<List<string>, T> parse)
    {
        var firstLine = skipHeadline ? 2 : 1;
        return [.. Util.ReadCsv(file, skipHeadline).Select((row, i) => AtRow(file, () => firstLine + i, () => parse(row)))];
    }

    /// <summary>For a row that was found by its content, in a file with a headline.</summary>
    public static T Parse<T>(string file, List<string> row, Func<T> parse) =>
        AtRow(file, () => Util.ReadCsv(file, skipHeadline: true).FindIndex(row.SequenceEqual) + 2, parse);

    /// <param name="line">Counted from 1, with the headline.</param>
    public static InvalidDataException Fault(string file, int line, string what, Exception? cause = null) => new($"{file}, row {line}: {what}", cause);

    /// <summary>The ids of teams that a cell names by their keys.</summary>
    public static int[] Teams(string cell) =>
        [.. cell.Split(',').Select(static key => TeamDataManager.GetProtoByNameStrKey(key)?.id ?? throw new InvalidDataException($"unknown team '{key}'"))];

    private static T AtRow<T>(string file, Func<int> line, Func<T> parse)
    {
        try
        {
            return parse();
        }
        catch (Exception e) when (e is InvalidDataException or FormatException or OverflowException or ArgumentException or IndexOutOfRangeException)
        {
            throw Fault(file, line(), e is ArgumentOutOfRangeException or IndexOutOfRangeException ? "a value is missing" : e.Message, e);
        }
    }
}
