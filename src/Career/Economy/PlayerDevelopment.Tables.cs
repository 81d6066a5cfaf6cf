/*
 * Loads the growth tables from three CSV files and answers lookups in them. A player's growth type
 * and age give his stage, and the stage then leads to his points for a match and for a season.
 * LoadConfig has to run first: until then the tables are empty, stages and points come out as 0
 * and growth ids as the usual one.
 */
using System.Globalization;

namespace HV;

public sealed partial class PlayerDevelopment
{
    private const string Folder = "gamedata/MasterLeague/PlayerDevelopment/";
    private const int UsualGrowthId = 1001;

    private static Dictionary<int, (int Limit, int Value)[]> growthConfig = [];
    private static int[] growthIds = [];
    private static Dictionary<int, (int Limit, float Value)[]> matchExp = [];
    private static Dictionary<int, float> seasonExp = [];

    public static void LoadConfig()
    {
        matchExp = Rows("match.csv").ToDictionary(static row => row.Key, static row => Steps(row.Value, Points));
        seasonExp = Rows("season.csv").ToDictionary(static row => row.Key, static row => Points(row.Value));
        var types = Rows("playerTypes.csv");
        growthConfig = types.ToDictionary(static row => row.Key, static row => Steps(row.Value, IntUS.Parse));
        // Keeps the file's order, which GetTempGrowthId relies on: with three rows, id 2000 gets
        // the third, as 2000 % 3 = 2. Adding or moving rows changes what ids map to.
        growthIds = [.. types.Select(static row => row.Key)];
    }

    /// <summary>Whether a player ripens early or late goes by his id.</summary>
    public static int GetTempGrowthId(int playerId) => growthIds.Length > 0 ? growthIds[playerId % growthIds.Length] : UsualGrowthId;

    /// <summary>The stage of his career at his age; 0 beyond the table.</summary>
    public static int GetPlayerGrowthType(ClubPlayer player) => At(growthConfig.GetValueOrDefault(player.growthType), player.age);

    /// <summary>Points of rating for a match, by how many he has played.</summary>
    public static float getMatchExp(int stage, int matchCount) => At(matchExp.GetValueOrDefault(stage), matchCount);

    /// <summary>
    /// The first limit not below the number wins, so steps must be listed in ascending order. With
    /// "23:1|30:2", 23 gives 1, 24 gives 2 and 31 gives 0.
    /// </summary>
    private static T At<T>((int Limit, T Value)[]? steps, int reached) where T : struct
    {
        foreach (var (limit, value) in steps ?? [])
            if (limit >= reached) return value;
        return default;
    }

    private static List<(int Key, string Value)> Rows(string file) =>
        [.. Util.ReadCsv(Folder + file, skipHeadline: true).Where(static row => row[0].Length > 0).Select(static row => (IntUS.Parse(row[0]), row[1]))];

    /// <summary>Reads "limit:value|limit:value".</summary>
    private static (int Limit, T Value)[] Steps<T>(string cell, Func<string, T> parse) =>
        [.. cell.Split('|').Select(static step => step.Split(':')).Select(pair => (IntUS.Parse(pair[0]), parse(pair[1])))];

    /// <summary>
    /// The invariant culture reads "0.5" alike whatever the device's language.
    /// </summary>
    private static float Points(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
