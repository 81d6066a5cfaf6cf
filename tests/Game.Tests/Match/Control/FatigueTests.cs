namespace Game.Tests.Match.Control;

public sealed class FatigueTests
{
    private const float WantsToGoOff = .7f, Minute = 60_000;

    /// <summary>With the world's own squads, not with sample players.</summary>
    [Theory]
    [InlineData(10_001, 10_026, 2.5f)]
    [InlineData(10_010, 10_040, 5)]
    [InlineData(20_101, 20_110, 11)]
    [InlineData(20_135, 20_140, 5)]
    public void Some_men_but_not_most_are_tired_enough_to_be_replaced_in_the_last_quarter(int home, int away, float minutes)
    {
        using var game = new PlayedMatch();
        var controller = game.StartFriendly(home, away);
        game.Until(() => controller.ClearReady);
        // the day's form is drawn by the clock, and would make another match of it whenever loading takes a frame more
        var luck = new Rng(1);
        foreach (var player in controller.inGamePlayers.SelectMany(static team => team)) player.clubPlayer.playerState = ClubPlayer.DrawState(luck);
        var config = controller.InitMatchConfig();
        config.ConfigString += FormattableString.Invariant($"""

            "ai_keyboard" "true"
            "fatigue_factor_inv" "0.00003"
            "match_duration" "{minutes / 90}"
            """);

        // one match may be a quiet or a wild one, so the middle of three counts
        var counts = new ulong[] { 1, 2, 3 }.Select(seed => TiredMen(new Football.Match(new Football.MatchSetup(config, seed)))).ToList();
        var early = counts.Select(static count => count.Early).Order().ElementAt(1);
        var late = counts.Select(static count => count.Late).Order().ElementAt(1);
        Assert.True(early <= 1 && late is >= 1 and <= 12, $"Tired in the 60th and 85th minute: {string.Join(' ', counts)}");
    }

    private static (int Early, int Late) TiredMen(Football.Match match)
    {
        PlayUntil(match, 60);
        var early = Tired();
        PlayUntil(match, 85);
        return (early, Tired());

        int Tired() => match.Men.Count(static man => man.Fatigue > WantsToGoOff);
    }

    private static void PlayUntil(Football.Match match, int minute)
    {
        while (match.Periods.Time < minute * Minute)
        {
            match.Step();
            match.Events.Clear();
        }
    }
}
