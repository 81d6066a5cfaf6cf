namespace Football.Tests;

public class MessageTests
{
    [Fact]
    public void A_match_runs_from_the_first_whistle_to_one_game_over()
    {
        var game = new FakeGame();
        game.Send(OpCode.StartMatch, SampleMatch.Config(2.5f, 70, 70));
        game.PlayOut();

        Assert.Equal(OpCode.StartMatch, game.Codes.First());
        Assert.Equal([1, 2], game.Messages.Where(m => m.Code == OpCode.MatchPhaseChanged).Select(m => (int)MatchPhaseChanged.Parser.ParseFrom(m.Payload).ChangeToPhase));
        Assert.Equal(OpCode.GameOver, game.Codes.Last());
        Assert.Single(game.Codes, OpCode.GameOver);
    }
}
