using ContentBuilder.World.Checks;

namespace ContentBuilder;

/// <summary>Proves the cross-references between tables and assets.</summary>
public static class Check
{
    /// <summary>One line for each fault.</summary>
    public static IReadOnlyList<string> Run(string root, string content)
    {
        var files = new ContentFiles(Path.Combine(root, "Content"), content);
        var tables = new GameTables(files);
        return
        [
            .. TeamCheck.Faults(tables),
            .. PlayerCheck.Faults(tables),
            .. LeagueCheck.Faults(tables),
            .. CupCheck.Faults(tables),
            .. MoneyCheck.Faults(tables),
            .. TextCheck.Faults(tables),
            .. AssetKind.All.SelectMany(kind => kind.Faults(tables, files)),
        ];
    }
}
