namespace HV;

/// <summary>Ends a fixture without playing it, as the reward for a video.</summary>
internal static class MatchSkip
{
    /// <param name="userBuff">How much stronger the user's side is taken.</param>
    public static void Simulate(CupMatchBase match, float userBuff = CompetitionRules.UserBuff)
    {
        match.FakeFinishMatch(userBuff, currentScore: null);
        var data = match.GetFakeMatchSettlementData();
        if (match.MatchManager.RegionalLeague is { } career)
        {
            career.OnMatchFinish(data);
            career.OnMatchExit(data, isFake: true, inGame: false);
        }
        else
        {
            match.OnMatchFakeFinish(data);
            match.OnMatchFakeExit(data);
        }
    }
}
