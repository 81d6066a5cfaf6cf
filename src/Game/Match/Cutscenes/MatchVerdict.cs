using EngineMessages;

namespace HV;

/// <summary>What a whistle after the first half means for the two sides, 0 at home and 1 away.</summary>
/// <param name="Winner">Who has cause to celebrate; nobody after a draw or while the match goes on.</param>
/// <param name="IsChampion">He has won a title or a shoot-out.</param>
internal readonly record struct MatchVerdict(int? Winner, bool IsChampion = false, bool LiftsTrophy = false)
{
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

    /// <summary>A league is judged by its table, which has all results of the last day by now.</summary>
    private static int? Champion(CupMatchBase match, int? winner)
    {
        var manager = match.MatchManager;
        if (manager.Type == MatchManagerType.Friendly || match.round != manager.MaxRound) return null;
        if (manager is League league)
        {
            var champion = league.IsFinish() ? league.Rank[0].teamId : -1;
            return champion == match.homeId ? 0 : champion == match.awayId ? 1 : null;
        }
        // the match for third place follows the final in its round
        return manager.Matchs.Find(other => other.round == match.round) == match ? winner : null;
    }
}
