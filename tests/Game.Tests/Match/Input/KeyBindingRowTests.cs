namespace Game.Tests.Match.Input;

public sealed class KeyBindingRowTests
{
    [Fact]
    public void A_row_blinks_also_when_it_is_chosen_twice_and_looks_as_before_once_it_has_its_key()
    {
        using var game = new StartedGame();
        var window = ViewManager.Instance.OpenWindow<Win_ControllerConfig>("UI/Windows/Win_ControllerConfig")!;
        game.Host.Run(60);
        var ground = window.Shot.Get<CutRect>()!;
        var before = (ground.top, ground.bottom, Alpha: ground.color.A);
        for (var click = 0; click < 2; click++)
        {
            window.Shot.onClick.Invoke();
            game.Host.Run(24);
            Assert.InRange(ground.color.A, 0, .2f);
        }
        game.Host.Key('z');
        game.Host.Run(30);
        Assert.Equal((before.top, before.bottom), (ground.top, ground.bottom));
        Assert.Equal(before.Alpha, ground.color.A, .001f);
    }
}
