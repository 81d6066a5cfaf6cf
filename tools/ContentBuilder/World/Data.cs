using Schema.Rules;

namespace ContentBuilder.World;

/// <summary>Reads the hand-written tables from which the world is made.</summary>
internal static class Data
{
    private const string Own = "tools/ContentBuilder/World/Data/";
    private const string Names = "Content/Assets/GameData/excels/gamedata/PlayersGenerater/";

    public static List<List<string>> Table(string name) => Rows(Own + name);
    public static List<List<string>> NameTable(string name) => Rows(Names + name);
    public static string[] Lines(string name) => File.ReadAllLines(Path.Combine(ProjectRoot.Path, Own + name));

    private static List<List<string>> Rows(string path) => CsvText.Rows(File.ReadAllText(Path.Combine(ProjectRoot.Path, path)), skipHeader: true);
}
