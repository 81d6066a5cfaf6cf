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
                game.Ask(size, Stick(second % 3 - 1), new InputEvent { Type = second % 2 == 0 ? InputEventType.KeyDown : InputEventType.KeyUp, Func = InputFunction.Shortpass });
                for (var frames = size; frames < 100; frames += size) game.Ask(size);
            }
            return game.Hash;
        }
        Assert.Equal(Play(100), Play(4));
    }

    [Fact]
    public void A_keeper_swings_before_the_ball_leaves_his_hands()
    {
        var releases = 0;
        for (var seed = 0; seed < 8; seed++)
        {
            var shown = Vector3.Zero;
            var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70, more: $"\"x\" \"{seed}\""))
            {
                OnFrame = f => shown = new(f.BallPosRotation(0), f.BallPosRotation(1), f.BallPosRotation(2)),
            };
            while (!game.Match.Periods.Over && game.Frames < 30000)
            {
                var (before, keeper) = (shown, game.Match.Holder);
                game.Ask(1);
                if (keeper is not { IsKeeper: true } || !game.Match.Live || game.Match.Holder is not null) continue;
                Assert.InRange(keeper.ActionStep, 20, 30);
                Assert.InRange(Vector3.Distance(before, shown), 0, 0.6f);
                releases++;
            }
        }
        Assert.True(releases > 0);
    }

    private static InputEvent Stick(float x) => new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = x * 0.5f };
}
