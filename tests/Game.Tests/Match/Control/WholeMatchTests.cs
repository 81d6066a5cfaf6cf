namespace Game.Tests.Match.Control;

public sealed class WholeMatchTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Friendlies_run_from_the_lobby_to_their_result_and_back()
    {
        for (var i = 0; i < 2; i++)
        {
            game.StartFriendly();
            var fixture = TestSample.matchData!;
            game.Until(() =>
            {
                Continue();
                return PlayedMatch.InLobby;
            }, 100);
            Assert.True(fixture.isFinished);
            game.Until(() => ViewManager.Instance.WindowCount == 0, 10);
        }
        Assert.Equal(2, PlayerSetting.GetMatchEndCount());
    }

    /// <summary>Presses the button that leads on, between two periods and at the end.</summary>
    private static void Continue()
    {
        if (ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics) is { btnHome.Owner.Active: true } window) window.btnHome.onClick.Invoke();
    }
}
