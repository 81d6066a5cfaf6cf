namespace HV;

public partial class CupMatchBase
{
    private const int Starters = 11;

    /// <summary>Finishes the fixture with a simulated result.</summary>
    /// <param name="userBuff">How much stronger the user's side is taken.</param>
    /// <param name="currentScore">Home and away goals of an interrupted match, of which only the rest is simulated.</param>
    /// <param name="timeLeft">That rest as a part of ninety minutes.</param>
    public void FakeFinishMatch(float userBuff, int[]? currentScore, float timeLeft = 1)
    {
        if (isFinished) return;
        FakeScoresCalculator.CalculateFakeScores(this, userBuff, shootOut: currentScore == null, timeLeft);
        if (currentScore != null) AddCurrentScore(currentScore[0], currentScore[1]);
        IsFinished = true;
    }

    /// <summary>The settlement of a simulated match.</summary>
    public MatchSettlementData GetFakeMatchSettlementData() => new(
        [Side(0, homeTeam, 0), Side(1, awayTeam, homeTeam.Players.Count)], [homeScore, awayScore], this,
        new Dictionary<int, int>(Goals), new Dictionary<int, int>(Assists));

    /// <summary>A tie that needs a winner gets one: whoever leaves a level match gains a goal.</summary>
    private void AddCurrentScore(int home, int away)
    {
        HomeScore += home;
        AwayScore += away;
        if (!HasPenalties || HomeScoreOfTwoMatchs != AwayScoreOfTwoMatchs) return;
        if (UserTeam == homeTeam) HomeScore++;
        else AwayScore++;
    }

    private static InGamePlayer[] Side(int index, TeamsData team, int firstId)
    {
        var values = new InGameTeamData(team);
        return [.. team.Players.Select((player, i) => new InGamePlayer(index, firstId + i, player, null, i >= Starters, values))];
    }
}
