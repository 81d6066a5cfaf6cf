using Support.Competitions;

namespace Game.Tests.Match.Stadium;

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

    [Fact]
    public void Both_legs_of_a_final_have_its_pitch_and_only_the_second_crowns_the_winner_of_both()
    {
        var cup = SmallEdition.Begin(SmallEdition.Edition(1, 16, "oneMatch", final: "double"));
        List<(bool FinalPitch, bool Crowns)> rounds = [];
        for (var round = cup.Round; round <= cup.MaxRound; round++)
        {
            var match = cup.GetNextMatch()!;
            var user = match.UserTeam == match.homeTeam ? 0 : 1;
            // he loses the last leg by less than he won the first
            int[] goals = round == cup.MaxRound ? [user, 1 - user] : [3 - 3 * user, 3 * user];
            var verdict = MatchVerdict.Of(match, EngineMessages.MatchPhase._2NdHalf, goals);
            Assert.Equal(user, verdict.Winner);
            rounds.Add((PitchPatternManager.PatternOf(match) == "pitch07", verdict.LiftsTrophy));
            cup.PlayRound((goals[user], goals[1 - user]));
        }
        Assert.Equal([(false, false), (false, false), (false, false), (true, false), (true, true)], rounds);
    }
}
