/*
 * Makes up a random name for a player of a given nation from three CSV tables. Load fills static
 * lists that all callers share; until it has run, every name comes out empty. A nation leads to
 * its areas, one area is drawn, and the last name comes from that area, while first names come
 * from one common list.
 */
namespace HV;

/// <summary>Names that fit a nation.</summary>
public sealed class RegionalPlayerData
{
    private const string Folder = "gamedata/PlayersGenerater/";
    private const string UsualNation = "UNITED STATES";
    private const int UsualArea = 1;

    private static List<string> firstname = [];
    private static Dictionary<int, List<string>> lastname = [];
    private static Dictionary<string, RegionalPlayerData> regionData = [];

    private List<int> areaId = [];

    public static void Load()
    {
        // A nation may have only one row, as ToDictionary throws on a repeated key. A second
        // column of "1,3" gives areas 1 and 3.
        regionData = Util.ReadCsv(Folder + "RegionalData.csv", true)
            .ToDictionary(row => row[0], row => new RegionalPlayerData { areaId = [.. row[1].Split(',').Select(IntUS.Parse)] });
        firstname = [.. Util.ReadCsv(Folder + "firstname.csv", true).Select(row => row[1])];
        lastname = Util.ReadCsv(Folder + "lastname.csv", true)
            .GroupBy(row => IntUS.Parse(row[2]), row => row[1])
            .ToDictionary(area => area.Key, area => area.ToList());
    }

    public static string RandomNameByNation(string nation) => RandomNameByNation(nation, Rng.Shared);

    /// <summary>The first name brings the blank that parts it from the last.</summary>
    public static string RandomNameByNation(string nation, Rng rng)
    {
        var first = Pick(firstname, rng);
        // An unknown nation uses the areas of UsualNation, and area 1 if that row is missing too.
        var areas = (regionData.GetValueOrDefault(nation) ?? regionData.GetValueOrDefault(UsualNation))?.areaId ?? [UsualArea];
        var area = areas.Count > 0 ? rng.Pick(areas) : UsualArea;
        return first + Pick(lastname.GetValueOrDefault(area) ?? lastname.GetValueOrDefault(UsualArea) ?? [], rng);
    }

    private static string Pick(List<string> names, Rng rng) => names.Count > 0 ? rng.Pick(names) : "";
}
