using EngineMessages;

namespace Game.Tests.Match.Input;

public sealed class TouchButtonTests
{
    [Theory]
    [InlineData(true, "down Shortpass, up Shortpass, down Highpass, up Highpass")]
    [InlineData(false, "down Switch, down Pressure, up Switch, up Pressure")]
    public void A_finger_that_slides_from_the_last_button_to_the_one_beside_it_lifts_the_pass_or_presses(bool attack, string sent)
    {
        using var game = new WatchedMatch();
        var controls = game.Match.touchInput;
        // nobody takes the events away or changes the side
        game.Match.Pause();
        controls.Offensive = attack;
        game.Host.Hover("touchInput/through");
        game.Host.Drag("touchInput/pass", "touchInput/through");
        game.Host.Run(2);

        var step = new InputData();
        controls.FetchEvents(step);
        var buttons = step.Events.Where(static e => e.Type != InputEventType.Joyaxismotion);
        Assert.Equal(sent, string.Join(", ", buttons.Select(static e => $"{(e.Type == InputEventType.KeyDown ? "down" : "up")} {e.Func}")));
    }
}
