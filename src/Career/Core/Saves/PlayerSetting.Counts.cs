/*
 * Derives the date number and keeps two match counters in EasySave, where a missing counter reads
 * as 0 and so becomes 1 at the first add.
 */
namespace HV;

public sealed partial class PlayerSetting
{
    /// <summary>Today in UTC as 20260131.</summary>
    public static int GetCurrentDate()
    {
        var today = Clock.Utc();
        // Later days give larger numbers: 2026 * 10000 + 1 * 100 + 31 = 20260131.
        return today.Year * 10000 + today.Month * 100 + today.Day;
    }

    public static int GetMatchCount() => EasySave.GetInt("MatchCount");
    public static void AddMatchCount() => EasySave.SetInt("MatchCount", GetMatchCount() + 1);
    public static int GetMatchEndCount() => EasySave.GetInt("MatchEndCount");
    public static void AddMatchEndCount() => EasySave.SetInt("MatchEndCount", GetMatchEndCount() + 1);
}
