namespace HV;

/// <summary>For a developer's scene: turns the one logo column of old kit tables into three, in the files themselves.</summary>
public sealed class DealExcel : Component
{
    private static readonly string[] LogoColumns = ["ShortsLogo", "ChestLogo", "SockLogo"];

    /// <summary>Below the first content folder, unless it is a full path.</summary>
    public string folder = "Assets/GameData/excels/teamAvatar";

    protected override void Start()
    {
        var tables = Path.Combine(Device.ContentFolders[0], folder);
        foreach (var file in Directory.Exists(tables) ? Directory.GetFiles(tables, "*.csv") : [])
        {
            var name = Path.GetFileNameWithoutExtension(file);
            // kits are named by their ids; the tables of hair colours lie beside them
            if (!IntUS.TryParse(name, out _)) continue;
            Log.Info("deal file:" + name);
            var rows = Util.ConvertStringToLLS(File.ReadAllText(file), skipHeadline: false);
            if (IsOldKit(rows)) File.WriteAllText(file, string.Concat(rows.Select((row, i) => Line(Widened(row, isHeader: i == 0)))));
        }
        Log.Info("ok");
    }

    /// <summary>A second run must not widen a table again.</summary>
    private static bool IsOldKit(List<List<string>> rows) =>
        rows.Count > 0 && rows.TrueForAll(static row => row.Count >= 2) && !rows[0].Contains(LogoColumns[0]);

    private static List<string> Widened(List<string> row, bool isHeader)
    {
        var logos = isHeader ? LogoColumns : Enumerable.Repeat(row[^2], LogoColumns.Length);
        return [.. row[..^2], .. logos, row[^1]];
    }

    private static string Line(List<string> cells) => string.Join(',', cells.Select(static cell => cell.Contains(',') ? $"\"{cell}\"" : cell)) + "\r\n";
}
