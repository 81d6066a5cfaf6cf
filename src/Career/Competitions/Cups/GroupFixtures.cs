using Srv;

namespace HV;

/// <summary>Who meets whom in the groups of a cup.</summary>
internal static class GroupFixtures
{
    /// <summary>The places in a group of four that meet in each round of the world cup, home first.</summary>
    private static readonly int[][] WorldCupRounds = [[0, 1, 2, 3], [0, 2, 1, 3], [0, 3, 1, 2]];

    public static List<MatchData> Of(FACupGroupsData edition, int[][] groups)
    {
        var records = new List<MatchData>();
        if (edition.IsClubWorldCup) records.AddRange(Pairs(groups[0], round: 1));
        else if (edition.type == FACupGroupsData.WorldCup) records.AddRange(WorldCupRounds.SelectMany(WorldCupRound));
        else if (edition.rules.HasGroup) Array.ForEach(groups, group => MatchManagerHelper.GenerateGroupMatchs(edition.rules.groupFormat, group, records.Add));
        return records;

        IEnumerable<MatchData> WorldCupRound(int[] places, int index) => groups.SelectMany(group => Pairs(places.Select(place => group[place]), index + 1));
    }

    /// <summary>
    /// Gives each place of the groups the team that the stored fixtures name for it; a cup keeps teams from season to season that its table
    /// doesn't list. Nothing changes when the fixtures don't fit the groups.
    /// </summary>
    public static void TakeTeams(FACupGroupsData edition, IList<MatchData> stored)
    {
        var size = edition.numOfTeamsPerGroup;
        var pattern = Of(edition, [.. Enumerable.Range(0, edition.Capacity).Chunk(size)]);
        if (pattern.Count == 0 || stored.Count < pattern.Count) return;
        var seats = pattern.SelectMany(Sides).Zip(stored.SelectMany(Sides), static (place, team) => (Place: place, Team: team)).Distinct().ToList();
        if (seats.Count != edition.Capacity || seats.DistinctBy(static seat => seat.Team).Count() != seats.Count) return;

        var teams = seats.ConvertAll(static seat => seat.Team);
        var displaced = new Queue<int>(edition.groups.SelectMany(static group => group).Except(teams));
        foreach (var (place, team) in seats) edition[place / size][place % size] = team;
        for (var i = 0; i < edition.promotionTeams.Length; i++)
            if (teams.Contains(edition.promotionTeams[i]) && displaced.Count > 0) edition.promotionTeams[i] = displaced.Dequeue();

        static int[] Sides(MatchData match) => [match.HomeId, match.AwayId];
    }

    /// <summary>Each two teams in turn, the first at home. An odd last one gets no match.</summary>
    public static IEnumerable<MatchData> Pairs(IEnumerable<int> teams, int round) =>
        teams.Chunk(2).Where(static pair => pair.Length == 2).Select(pair => new MatchData { HomeId = pair[0], AwayId = pair[1], Round = round });
}
