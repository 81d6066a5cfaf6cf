using ContentBuilder.World.Kits;

namespace ContentBuilder.World;

/// <summary>A country that has a national team.</summary>
/// <param name="WomenId">The women's national team, 0 when the country has none.</param>
/// <param name="Height">Mean height of the men in centimetres.</param>
/// <param name="Looks">Shares of the five <see cref="Squads.Skin"/> groups.</param>
/// <param name="FirstKit">Null where the one that its colours give will do.</param>
/// <param name="SecondKit">Together with the first kit it lets any two countries meet without sharing two colours.</param>
public sealed record Nation(
    string Name, string Short, int MenId, int WomenId, string Continent, string Zone, int MenStrength, int WomenStrength,
    int Height, int[] Looks, TeamColours Colours, ShirtDesign Shirt, KitPlan? FirstKit, KitPlan? SecondKit)
{
    public static IReadOnlyList<Nation> All { get; } = [.. Data.Table("nations.csv").Select(Read)];

    private static readonly Dictionary<string, Nation> ByName = All.ToDictionary(n => n.Name);

    public static Nation Named(string name) => ByName[name];

    private static Nation Read(List<string> row) => new(
        row[0], row[1], int.Parse(row[2]), Number(row[3]), row[4], row[5], int.Parse(row[6]), Number(row[7]),
        int.Parse(row[8]), [.. row[9].Split(' ').Select(int.Parse)], TeamColours.Parse(row[10]), Enum.Parse<ShirtDesign>(row[11], ignoreCase: true),
        KitPlan.Parse(row[12]), KitPlan.Parse(row[13]));

    private static int Number(string cell) => cell.Length == 0 ? 0 : int.Parse(cell);
}
