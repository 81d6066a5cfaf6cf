using Support.Competitions;

namespace Game.Tests.Ui;

public sealed class SlotResumeTests
{
    private static ViewManager Views => ViewManager.Instance;

    [Theory]
    [InlineData("Cup")]
    [InlineData("League")]
    public void A_slot_marks_an_interrupted_match_and_leads_straight_back_into_it(string mode)
    {
        using var game = new PlayedMatch();
        CommonConfig.AIKeyboard = true;
        var fixture = mode == "Cup" ? Cups.Begin().GetNextMatch()! : Careers.Club().Today();
        MatchKits.Choose(fixture);
        MatchKits.Change(fixture, isHome: true);
        var worn = (fixture.HomeJersey, fixture.AwayJersey);
        var match = game.Start(fixture);
        game.Until(() => match.CurrentState == AIMatchState.Runing && fixture.IsInProgress);
        MonoHelper.StartCoroutine(match.StopMatch(static () => SceneHelper.BackToMain()));
        game.Until(static () => PlayedMatch.Match == null && PlayedMatch.InLobby);

        // a restarted program shows them too
        (fixture.HomeJersey, fixture.AwayJersey) = (0, 0);
        MatchKits.Choose(fixture);
        Assert.Equal(worn, (fixture.HomeJersey, fixture.AwayJersey));

        var mouse = new Hand(game.Host, Hand.Device.Mouse);
        game.Host.Run(25);
        mouse.Use($"MainView/{mode}");
        Assert.True(game.Host.Widget("Win_Archives/returnToGame").Active);
        game.Host.Click("Win_Archives/Toggle");
        game.Until(static () => PlayedMatch.Match is { CurrentState: AIMatchState.Runing });
        Assert.Same(fixture, TestSample.matchData);
        Assert.False(Views.IsWindowOpen(WindowID.Win_Archives) || Views.IsWindowOpen(WindowID.Win_SeasonInfo));
    }
}
