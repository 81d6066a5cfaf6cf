using System.Numerics;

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
                game.Ask(size, Stick(second % 3 - 1, 0.3f), new InputEvent { Type = second % 2 == 0 ? InputEventType.KeyDown : InputEventType.KeyUp, Func = InputFunction.Shortpass });
                for (var frames = size; frames < 100; frames += size) game.Ask(size);
            }
            return game.Hash;
        }
        Assert.Equal(Play(100), Play(4));
    }

    private static InputEvent Stick(float x, float _) => new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = x * 0.5f };

    [Fact]
    public void Nobody_jumps_while_the_ball_is_in_play()
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70));
        var men = new Vector2[22];
        var ball = Vector3.Zero;
        var wasLive = false;
        var count = 0;
        game.OnFrame = frame =>
        {
            count++;
            Assert.Equal(count, frame.FrameCount);
            Assert.InRange(frame.Playercount(0), 7, 11);
            Assert.InRange(frame.Playercount(1), 7, 11);
            var match = game.Match;
            if (match.Live && wasLive)
            {
                for (var i = 0; i < 22; i++)
                    if (!match.Men[i].Off) Assert.InRange(Vector2.Distance(match.Men[i].Position, men[i]), 0, 0.16f);
                Assert.InRange(Vector3.Distance(match.Ball.Position, ball), 0, 1.3f);
            }
            for (var i = 0; i < 22; i++) men[i] = match.Men[i].Position;
            ball = match.Ball.Position;
            wasLive = match.Live;
        };
        game.PlayOut();
    }
}
