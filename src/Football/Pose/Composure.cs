using System.Numerics;

namespace Football;

/// <summary>
/// Lets a man away from the ball take his time. The simulation starts and stops him at full force and keeps his chest to the ball;
/// he is shown easing into each change of pace, and walking or running forwards with only his eyes on the ball.
/// </summary>
internal sealed class Composure
{
    private const float Degrees = 180 / Maths.Pi;

    /// <summary>He is shown so many seconds late, for speeds up to a jog: half a metre at most.</summary>
    private const float Delay = 0.22f, Jog = 2.3f;

    /// <summary>How far his chest stays turned from his way towards the ball.</summary>
    private const float Open = 22;

    private Vector2 eased, lag;
    private float wanted, heading;
    private bool backs;

    /// <summary>0 for a man at the ball, 1 for one who has nothing to do with it.</summary>
    public float Calm { get; private set; }

    public void Reset(in BodyState state)
    {
        eased = lag = Vector2.Zero;
        Calm = wanted = 0;
        heading = state.Heading * Degrees;
    }

    public BodyState Follow(in BodyState state, Vector3 ball, Vector3 ballVelocity)
    {
        var free = state.Steered || state.Square ? 0 : Curve.Ease(3, 7, Nearest(state, ball, ballVelocity));
        wanted += (free - wanted) * (free < wanted ? 0.07f : 0.025f);
        Calm += (wanted - Calm) * 0.1f;

        var speed = Calc.Length(state.Velocity);
        eased += (state.Velocity * (Jog / Math.Max(speed, Jog)) - eased) * (Settling.Step / Delay);
        var before = lag;
        lag = eased * (-Delay * Calm);
        var velocity = state.Velocity + (lag - before) / Settling.Step;

        var missing = Motion.Wrap(state.Heading * Degrees + ToWay(state.Heading, velocity) * Calm - heading);
        var most = 9 - 6.3f * Calm;
        heading = Motion.Wrap(heading + Math.Clamp(missing / (1 + 11 * Calm), -most, most));
        var jockeys = Calm < 0.3f && state is { HasBall: false, Waits: false, Action: BodyAction.None };
        var square = state.Square || (jockeys && !state.Official);
        return state with { Position = state.Position + lag, Velocity = velocity, Heading = heading / Degrees, Square = square };
    }

    /// <summary>The turn that lets him go forwards, or straight backwards as long as he is slow.</summary>
    private float ToWay(float facing, Vector2 velocity)
    {
        var speed = Calc.Length(velocity);
        var side = Motion.Wrap((Maths.Atan2(velocity.Y, velocity.X) - facing) * Degrees);
        backs = backs ? Math.Abs(side) > 112 && speed < 3.3f : Math.Abs(side) > 135 && speed < 2.4f;
        if (backs) side = Motion.Wrap(side + 180);
        return (side - Math.Clamp(side, -Open, Open)) * Curve.Ease(0.5f, 1.3f, speed);
    }

    /// <summary>How near he and the ball will come within the next moments.</summary>
    private static float Nearest(in BodyState state, Vector3 ball, Vector3 ballVelocity)
    {
        const float moments = 0.8f;
        var gap = Calc.Flat(ball) - state.Position;
        var way = Calc.Flat(ballVelocity) - state.Velocity;
        var time = -Calc.Dot(gap, way) / (Calc.Dot(way, way) + 0.01f);
        return Calc.Length(gap + way * Math.Clamp(time, 0, moments));
    }
}
