using EngineMessages;

namespace HV;

/// <summary>What a whistle after the first half means for the two sides, 0 at home and 1 away.</summary>
/// <param name="Winner">Who has cause to celebrate; nobody after a draw or while the match goes on.</param>
/// <param name="IsChampion">He has won a title or a shoot-out.</param>
internal readonly record struct MatchVerdict(int? Winner, bool IsChampion = false, bool LiftsTrophy = false)
{
    private const int WinPoints = 3, DrawPoints = 1;

    /// <param name="goals">Of this match, with those of a shoot-out.</param>
    public static MatchVerdict Of(CupMatchBase match, MatchPhase phase, IReadOnlyList<int> goals)
    {
        var firstLegLead = match.HomeScoreOfTwoMatchs - match.homeScore - (match.AwayScoreOfTwoMatchs - match.awayScore);
        var lead = goals[0] - goals[1] + firstLegLead;
        int? winner = lead == 0 ? null : lead > 0 ? 0 : 1;
        if (phase == MatchPhase._1StExtraTime) return default;
        if (phase == MatchPhase.Penalties) return new(winner, IsChampion: winner != null);
        return Champion(match, winner) is { } champion ? new(champion, IsChampion: true, LiftsTrophy: true) : new(winner);
    }

    /// <summary>The side that this result of the last round makes champion, by the table before it.</summary>
    /// <param name="table">Team ids with their points, from the top.</param>
    internal static int? LeagueChampion(IReadOnlyList<(int Team, int Points)> table, int home, int away, int? winner)
    {
        var (leader, top) = table[0];
        if (top - table[1].Points > WinPoints) return leader == home ? 0 : leader == away ? 1 : null;
        if (winner is { } side) return Reaches(side == 0 ? home : away, WinPoints) ? side : null;
        return Reaches(home, DrawPoints) ? 0 : Reaches(away, DrawPoints) ? 1 : null;

        bool Reaches(int team, int gain) => table.Any(row => row.Team == team && row.Points + gain >= top);
    }

    private static int? Champion(CupMatchBase match, int? winner)
    {
        var manager = match.MatchManager;
        if (manager.Type == MatchManagerType.Friendly || match.round != manager.MaxRound) return null;
        if (manager is League league)
            return LeagueChampion([.. league.Rank.Select(static row => (row.teamId, row.score))], match.homeId, match.awayId, winner);
        // the match for third place follows the final in its round
        return manager.Matchs.Find(other => other.round == match.round) == match ? winner : null;
    }
}
