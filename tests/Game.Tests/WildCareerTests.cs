namespace Game.Tests;

public sealed class WildCareerTests
{
    /// <summary>The windows between matches; a logged error or a dead end fails it. The bench "wild" also plays the matches.</summary>
    [Fact]
    public void Nothing_breaks_the_last_weeks_of_a_master_league()
    {
        using var game = new PlayedMatch();
        var evening = new WildEvening(game.Host, WildEvening.Mode.Master, seed: 2, skipChance: 1);
        for (var i = 0; i < 1500; i++) evening.Act();
        evening.Stop();
        Assert.Contains("Win_MatchBonus", evening.Visits.Keys);
    }
}
