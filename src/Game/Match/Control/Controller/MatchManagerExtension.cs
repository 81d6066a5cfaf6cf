/*
 * Derives a log suffix from a number for the kind of competition: a friendly is 0 even with a
 * regional league; otherwise such a league gives 2 and none gives 1.
 */
namespace HV;

/// <summary>How adverts, counters and reports name a competition.</summary>
public static class MatchManagerExtension
{
    public static string GetLogTag(this IMatchManager manager) => manager.GetLogTagNumValue() switch
    {
        0 => "_friendly",
        1 => "_national",
        _ => "_club",
    };

    public static int GetLogTagNumValue(this IMatchManager manager) =>
        manager.Type == MatchManagerType.Friendly ? 0 : manager.RegionalLeague != null ? 2 : 1;
}
