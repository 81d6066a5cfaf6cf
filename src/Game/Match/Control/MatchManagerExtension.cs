/*
 * Sorts a competition into a numbered kind, which is also the index of its name in Tags, so both
 * must change together.
 */
namespace HV;

/// <summary>How adverts, counters and reports name a competition.</summary>
public static class MatchManagerExtension
{
    private static readonly string[] Tags = ["_friendly", "_national", "_club", "_ml", "_national_female"];

    public static string GetLogTag(this IMatchManager manager) => Tags[manager.GetLogTagNumValue()];

    /// <summary>
    /// The first fit counts: a master league has a RegionalLeague too, so 3 must be tested before
    /// 2.
    /// </summary>
    public static int GetLogTagNumValue(this IMatchManager manager) => manager switch
    {
        { Type: MatchManagerType.Friendly } => 0,
        { RegionalLeague.IsMasterLeague: true } => 3,
        { RegionalLeague: not null } => 2,
        FACup { CupProto.type: FACupGroupsData.WomenWorldCup } => 4,
        _ => 1,
    };
}
