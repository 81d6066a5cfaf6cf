using ContentBuilder.World.Checks;

namespace ContentBuilder;

/// <summary>Proves the cross-references between tables and assets. Each fault is one line.</summary>
public static class Check
{
    public static IReadOnlyList<string> Run(string root, string content) => [.. Tables(root, content), .. Assets(root, content)];

    /// <summary>Whether the tables fit each other.</summary>
    public static IReadOnlyList<string> Tables(string root, string content)
    {
        var tables = new GameTables(Files(root, content));
        return
        [
            .. TeamCheck.Faults(tables),
            .. PlayerCheck.Faults(tables),
            .. LeagueCheck.Faults(tables),
            .. CupCheck.Faults(tables),
            .. MoneyCheck.Faults(tables),
            .. TextCheck.Faults(tables),
        ];
    }

    /// <summary>Whether the files exist that the tables name.</summary>
    public static IReadOnlyList<string> Assets(string root, string content)
    {
        var files = Files(root, content);
        var tables = new GameTables(files);
        return [.. AssetKind.All.SelectMany(kind => kind.Faults(tables, files))];
    }

    private static ContentFiles Files(string root, string content) => new(Path.Combine(root, "Content"), content);
}
