/*
 * Loads table text through ResourcesManager and has CsvText split it into rows of cells; the
 * shorter ReadCsv looks in the definition folder.
 */
using Schema.Rules;

namespace Common;

public static partial class Util
{
    private const string Tables = "Assets/GameData/excels/";

    public static string GetCsvPath() => Tables;

    public static bool IsCsvExist(string filename) => ResourcesManager.Instance.IsFileExist(Tables + filename);

    /// <summary>The rows of a definition table.</summary>
    public static List<List<string>> ReadCsv(string fileName, bool skipHeadline) => ReadCsv(Tables, fileName, skipHeadline);

    public static List<List<string>> ReadCsv(string path, string fileName, bool skipHeadline)
    {
        Log.Info("readcsv:" + fileName);
        // Path.Combine inserts the platform's separator, a backslash on Windows, while the
        // resource paths here use forward slashes.
        var file = Path.Combine(path, fileName).Replace(Path.DirectorySeparatorChar, '/');
        // A missing table throws instead of passing for an empty one.
        var text = ResourcesManager.Instance.Load<string>(file) ?? throw new FileNotFoundException($"The table {file} is missing.");
        return ConvertStringToLLS(text, skipHeadline);
    }

    public static List<List<string>> ConvertStringToLLS(string data, bool skipHeadline) => CsvText.Rows(data, skipHeadline);
}
