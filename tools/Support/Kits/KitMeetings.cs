/*
 * Sorts the teams that have players into three groups by the range of their ids, and for a group
 * yields the two kits worn in each match. Both orders of a pair count, as home and away offer
 * their kits differently: 3 teams make 6 meetings.
 */
using Schema.Rules;

namespace Support.Kits;

/// <summary>Every match between the teams of a group, in the kits that the game chooses for it.</summary>
internal static class KitMeetings
{
    /// <summary>Men never meet women, nor clubs countries.</summary>
    public static IEnumerable<(string Name, int[] Teams)> Groups() =>
    [
        ("men", Teams(static id => id / 100 == 100)),
        ("women", Teams(static id => id / 100 == 101)),
        ("clubs", Teams(static id => id >= TeamDataManager.FirstClub)),
    ];

    public static IEnumerable<KitMeeting> Among(IReadOnlyList<int> teams)
    {
        // Built once per kit, as the same kit can be worn in many meetings; a team listed twice
        // would throw here.
        var kits = teams.SelectMany(static team => new[] { KitIds.Home(team), KitIds.Away(team) }).ToDictionary(static id => id, static id => new WornKit(id));
        foreach (var home in teams)
        {
            foreach (var away in teams.Where(other => other != home))
            {
                var worn = TeamAvatarHelper.FixTeamMyOppClothColor([KitIds.Home(home), KitIds.Away(home)], [KitIds.Away(away), KitIds.Home(away)]);
                yield return new(kits[worn.Home], kits[worn.Away]);
            }
        }
    }

    private static int[] Teams(Func<int, bool> isOne) =>
        [.. TeamDataManager.AllProtos.Where(team => isOne(team.id) && team.OriginalPlayers.Count > 0).Select(static team => team.id)];
}
