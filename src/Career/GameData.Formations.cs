namespace HV;

public static partial class GameData
{
    /// <summary>By name the x and y of eleven places in turn.</summary>
    public static Dictionary<string, float[]> formations { get; } = [];

    /// <summary>The names in the order of the table.</summary>
    public static List<string> formationsSequence { get; } = [];

    public static float[] getFormationByName(string name) => formations[name];

    private static void LoadFormations()
    {
        formations.Clear();
        formationsSequence.Clear();
        foreach (var row in Util.ReadCsv("gamedata/Formation.csv", true))
        {
            formations[row[0]] = [.. row.Skip(1).SelectMany(place => place.Split(',')).Select(FloatUS.Parse)];
            formationsSequence.Add(row[0]);
        }
    }
}
