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
        Assert.Equal(sent, ButtonsOf(Sent(controls)));
    }

    [Fact]
    public void A_through_pass_still_held_when_the_ball_is_lost_presses_and_a_held_press_never_passes()
    {
        using var game = new WatchedMatch();
        var controls = game.Match.touchInput;
        game.Match.Pause();
        controls.Offensive = true;
        controls.OnPointerDown(2);
        controls.Offensive = false;
        Assert.Equal("down Longpass, up Longpass, down Pressure", ButtonsOf(Sent(controls)));
        controls.Offensive = true;
        controls.OnPointerUp(2);
        Assert.Equal("up Pressure", ButtonsOf(Sent(controls)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_mouse_that_is_held_while_a_set_piece_is_taken_steers_as_soon_as_the_stick_is_there(int stick)
    {
        using var game = new WatchedMatch();
        var controls = game.Match.touchInput;
        var middle = ShowStick(game, stick);
        controls.Owner.SetActive(false);
        // the swipe of a set piece is no sign that the mouse plays
        var devices = game.Match.Owner.GetInChildren<DeviceWatch>()!;
        devices.Enabled = false;
        Platform.Input.State.Move(0, middle);
        Platform.Input.State.Press(0, true);
        game.Host.Run(2);
        Platform.Input.State.Move(0, middle + new Vector2(50, 0));
        game.Host.Run(2);
        controls.Owner.SetActive(true);
        devices.Enabled = true;
        game.Host.Run(2);
        Assert.InRange(controls.joysticks[stick].Direction.X, .4f, 1);
        Assert.Equal(InputDevice.Pointer, devices.Device);
        Platform.Input.State.Press(0, false);
        game.Host.Run(2);
        Assert.Equal(Vector2.Zero, controls.joysticks[stick].Direction);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_mouse_that_pulls_the_stick_far_runs_and_sprints_at_once(int stick)
    {
        using var game = new WatchedMatch();
        var controls = game.Match.touchInput;
        var middle = ShowStick(game, stick);
        Platform.Input.State.Move(0, middle);
        Platform.Input.State.Press(0, true);
        foreach (var (pull, sent) in new[] { (60, ""), (150, "down Sprint"), (50, "up Sprint") })
        {
            Platform.Input.State.Move(0, middle + new Vector2(pull, 0));
            game.Host.Run(2);
            var step = Sent(controls);
            Assert.Equal(sent, ButtonsOf(step));
            Assert.InRange(step.Events.Single(static e => e.Type == InputEventType.Joyaxismotion && e.Jaxis == JoystickAxis.Horizontal).Jaxisvalue, .4f, 1);
        }
    }

    [Theory]
    [InlineData(true, "down Shortpass, down Shot, up Shortpass, up Shot")]
    [InlineData(false, "down Switch, down Sliding, up Switch, up Sliding")]
    public void A_hand_that_steers_kicks_and_tackles_with_the_other_buttons_of_the_mouse(bool attack, string sent)
    {
        using var game = new WatchedMatch();
        var controls = game.Match.touchInput;
        game.Match.Pause();
        controls.Offensive = attack;
        var input = Platform.Input.State;
        input.Move(0, controls.joysticks[0].background.Position.AsVector2());
        input.Press(0, true);
        foreach (var down in new[] { true, false })
        {
            input.Click(MouseButton.Right, down);
            input.Click(MouseButton.Wheel, down);
            game.Host.Run(1);
        }
        Assert.Equal(sent, ButtonsOf(Sent(controls)));
        Assert.Single(Platform.Input.Touches);
    }

    private static Vector2 ShowStick(WatchedMatch game, int type)
    {
        game.Match.Pause();
        game.Match.touchInput.ChangeJoystickType(type);
        game.Host.Run(1);
        return game.Match.touchInput.joysticks[type].background.Position.AsVector2();
    }

    private static InputData Sent(TouchInputSystem controls)
    {
        var step = new InputData();
        controls.FetchEvents(step);
        return step;
    }

    private static string ButtonsOf(InputData step) => string.Join(", ", step.Events.Where(static e => e.Type != InputEventType.Joyaxismotion)
        .Select(static e => $"{(e.Type == InputEventType.KeyDown ? "down" : "up")} {e.Func}"));
}
