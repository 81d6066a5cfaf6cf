using System.Numerics;

namespace Football;

/// <summary>
/// Lets a man move towards a ball that is about to reach him. The simulation tells of a touch only when it happens,
/// which is too late to lift a foot or to jump.
/// </summary>
internal sealed class Foresight
{
    private const float Near = 0.45f, Soon = 0.18f, SoonInTheAir = 0.28f, Catching = 3;
    private const int WaitsAfter = 8, Pause = 25;

    private BodyAction expected;
    private int step, contact, pause;

    /// <summary>What the simulation says, or the movement that is to be expected.</summary>
    public BodyState Expect(in BodyState state, Vector3 ball, Vector3 ballVelocity)
    {
        if (state.Action != BodyAction.None || state.Teleported)
        {
            expected = BodyAction.None;
            pause = Pause;
            return state;
        }
        if (expected == BodyAction.None && --pause < 0) Watch(state, ball, ballVelocity);
        if (expected == BodyAction.None) return state;
        if (++step > contact + WaitsAfter)
        {
            expected = BodyAction.None;
            pause = Pause;
        }
        return state with { Action = expected, ActionStep = step, ContactStep = contact, ActionLength = 0 };
    }

    private void Watch(in BodyState state, Vector3 ball, Vector3 ballVelocity)
    {
        var gap = new Vector2(ball.X, ball.Y) - state.Position;
        var way = new Vector2(ballVelocity.X, ballVelocity.Y) - state.Velocity;
        var speed = way.X * way.X + way.Y * way.Y;
        var closing = -(gap.X * way.X + gap.Y * way.Y);
        var inside = closing * closing - speed * (gap.X * gap.X + gap.Y * gap.Y - Near * Near);
        if (closing <= 0 || inside <= 0 || speed < 0.25f || Turns.Length(ballVelocity) < 0.5f) return;
        var time = (closing - MathF.Sqrt(inside)) / speed;
        if (time is < 0.03f or > SoonInTheAir) return;
        var height = ball.Z < 0.3f ? ball.Z : ball.Z + ballVelocity.Z * time - 4.9f * time * time;
        expected = Answer(height, state.Height, MathF.Sqrt(speed));
        if (time > Soon && expected is not (BodyAction.Header or BodyAction.JumpHeader)) expected = BodyAction.None;
        step = 0;
        contact = (int)(time / Settling.Step) + 1;
    }

    private static BodyAction Answer(float height, float man, float speed)
    {
        if (height < 0.95f) return speed < Catching ? BodyAction.Touch : BodyAction.Trap;
        if (height < 0.78f * man) return BodyAction.Chest;
        if (height < man + 0.05f) return BodyAction.Header;
        return height < man + 0.6f ? BodyAction.JumpHeader : BodyAction.None;
    }
}
