namespace Football.Tests;

public class FrameTests
{
    [Fact]
    public void Same_inputs_give_the_same_bytes_however_requests_are_cut()
    {
        ulong Play(int size)
        {
            var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70, computerOnly: false)) { Sums = true };
            for (var second = 0; second < 60; second++)
            {
                // The input of a request counts from its first frame on.
                game.Ask(size, Stick(second % 3 - 1), new InputEvent { Type = second % 2 == 0 ? InputEventType.KeyDown : InputEventType.KeyUp, Func = InputFunction.Shortpass });
                for (var frames = size; frames < 100; frames += size) game.Ask(size);
            }
            return game.Hash;
        }
        Assert.Equal(Play(100), Play(4));
    }

    private static InputEvent Stick(float x) => new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = x * 0.5f };
}
