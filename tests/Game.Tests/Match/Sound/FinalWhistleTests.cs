using EngineMessages;
using Support.Competitions;

namespace Game.Tests.Match.Sound;

public sealed class FinalWhistleTests
{
    /// <summary>The guests won the first leg by one goal.</summary>
    [Theory]
    [InlineData(MatchPhase._2NdHalf, 1, 0, true, true, true)]
    [InlineData(MatchPhase._2NdHalf, 1, 0, false, true, true)]
    [InlineData(MatchPhase._2NdHalf, 1, 0, false, false, false)]
    [InlineData(MatchPhase._2NdHalf, 1, 1, true, true, false)]
    [InlineData(MatchPhase._1StExtraTime, 2, 0, true, true, true)]
    [InlineData(MatchPhase._2NdExtraTime, 2, 0, true, true, false)]
    [InlineData(MatchPhase._2NdExtraTime, 2, 1, true, true, true)]
    public void There_is_no_verdict_while_the_tie_goes_on(MatchPhase phase, int home, int away, bool extraTime, bool penalties, bool goesOn)
    {
        using var game = new SavedGame();
        var cup = new SmallCup(MatchManagerType.FACup);
        cup.Matchs[0].HomeScore = 1;
        var record = new Srv.MatchData { HomeId = SmallCup.Opponent, AwayId = SmallCup.User, HasExtraTime = extraTime, HasPenalties = penalties };
        var second = cup.Add(record, cup.Matchs[0]);
        Assert.Equal(goesOn, Commentator.GoesOn(second, phase, [home, away]));
    }
}
