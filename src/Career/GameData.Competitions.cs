/*
 * Reads the competition table into lists of ids by type, kept in row order, and notes which
 * competitions have player rankings.
 */
namespace HV;

public static partial class GameData
{
    public enum CompetitionType { LEAGUE, CUP, NATIONAL_CUP, None }

    /// <summary>Competition ids in the order of the table.</summary>
    public static Dictionary<CompetitionType, List<string>> CompetitionsOrder { get; } = [];

    /// <summary>Competitions that honour their best scorers.</summary>
    public static List<string> hasPlayerRankings { get; } = [];

    /// <summary>
    /// A type without rows gives a new empty list; otherwise the caller gets the stored list
    /// itself, and changing it changes the table.
    /// </summary>
    public static List<string> GetCompetitions(CompetitionType type) => CompetitionsOrder.GetValueOrDefault(type) ?? [];

    private static void LoadCompetitionsOrder()
    {
        // Load can run again, and without clearing each id would be listed twice.
        CompetitionsOrder.Clear();
        hasPlayerRankings.Clear();
        foreach (var row in Util.ReadCsv("gamedata/CompetitionsOrder.csv", true))
        {
            var type = ReadCompetitionType(row[1]);
            if (!CompetitionsOrder.TryGetValue(type, out var ids)) CompetitionsOrder[type] = ids = [];
            ids.Add(row[0]);
            if (row[2] == "1") hasPlayerRankings.Add(row[0]);
        }
    }

    private static CompetitionType ReadCompetitionType(string text)
    {
        switch (text)
        {
            case "league": return CompetitionType.LEAGUE;
            case "cup": return CompetitionType.CUP;
            case "nationalCup": return CompetitionType.NATIONAL_CUP;
            default:
                // A misspelt type doesn't stop the loading: the row is logged and filed under the
                // national cups.
                Log.Error("unknown CompetitionType:" + text);
                return CompetitionType.NATIONAL_CUP;
        }
    }
}
