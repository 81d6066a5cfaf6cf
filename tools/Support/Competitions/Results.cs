namespace Support.Competitions;

/// <summary>Results for the user's fixtures, as a settlement takes them.</summary>
public static class Results
{
    public static CupMatchBase.MatchSettlementData Simulated(this CupMatchBase match)
    {
        match.FakeFinishMatch(CompetitionRules.UserBuff, currentScore: null);
        return match.GetFakeMatchSettlementData();
    }

    /// <summary>A given score, with drawn scorers.</summary>
    public static CupMatchBase.MatchSettlementData Ending(this CupMatchBase match, (int User, int Opponent) score)
    {
        var (home, away) = match.UserTeam == match.homeTeam ? score : (score.Opponent, score.User);
        match.HomeScore = match.homeScoreInNormalTime = home;
        match.AwayScore = match.awayScoreInNormalTime = away;
        FakeScoresCalculator.CalculateStatistics(match, Rng.Shared);
        return match.GetFakeMatchSettlementData();
    }
}
