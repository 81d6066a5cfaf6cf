/*
 * Plays a cup from a start with three wins and checks the pitch pattern of its matches: those of a
 * round before the last get pitch03 to pitch06, the next match of the last round gets pitch07.
 */
using Game.Tests.Career;
using Support.Competitions;

namespace Game.Tests.Match.Field;

public sealed class CupDressingTests : IDisposable
{
    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("worldCup", "_national")]
    [InlineData("worldCup_W", "_national_female")]
    public void Knockout_rounds_have_their_own_pitches_and_the_final_has_one(string type, string tag)
    {
        var cup = Cups.Begin(type, wins: 3);
        Assert.Equal(tag, cup.GetLogTag());
        for (; cup.Round < cup.MaxRound; cup.PlayRound((1, 0)))
            Assert.All(cup.GetMatchByRound(cup.Round), static match => Assert.Matches("^pitch0[3-6]$", PitchPatternManager.PatternOf(match)));
        Assert.Equal("pitch07", PitchPatternManager.PatternOf(cup.GetNextMatch()!));
    }
}
