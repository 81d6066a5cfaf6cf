using System.Numerics;

namespace Football;

/// <summary>
/// Brings a man's body to where his foot can play the ball. The simulation lets him play it from farther than a leg is long,
/// so he is shown a little nearer to it, and gets there no faster than a man can hurry.
/// </summary>
internal sealed class Approach
{
    private const float Farthest = 0.5f, Stiffness = 9, Yielding = 5, Quickest = 2;

    /// <summary>Where a ball is comfortable to push or to kick: so far ahead of the body at least and at most, and to either side.</summary>
    private const float Near = 0.2f, Push = 0.5f, Kick = 0.36f, Aside = 0.2f;

    private Vector2 shift, speed;

    public void Reset() => shift = speed = Vector2.Zero;

    /// <summary>He has thrown himself somewhere, and is there now.</summary>
    public void Take(Vector2 way) => shift += way;

    public BodyState Follow(in BodyState state, Vector3 ball, Vector3 ballVelocity, Vector2 room, float toContact, bool lies)
    {
        var wanted = lies ? shift : Vector2.Zero;
        if (lies) speed = Vector2.Zero;
        else if (state.HasBall || toContact > 0)
        {
            var time = Math.Clamp(toContact, 0, 0.45f);
            var gap = Calc.Flat(ball) - state.Position + (Calc.Flat(ballVelocity) - state.Velocity) * time;
            wanted = Missing(gap, state.Heading, toContact > 0 ? Kick : Push);
        }
        wanted += room * Yielding;
        speed += ((wanted - shift) * (Stiffness * Stiffness) - speed * (2 * Stiffness)) * Settling.Step;
        var quick = Calc.Length(speed) / Quickest;
        if (quick > 1) speed /= quick;
        shift += speed * Settling.Step;
        return state with { Position = state.Position + shift, Velocity = state.Velocity + speed };
    }

    /// <summary>The way from the body to where it should be.</summary>
    private static Vector2 Missing(Vector2 gap, float heading, float far)
    {
        var (sin, cos) = Maths.SinCos(heading);
        var front = new Vector2(cos, sin);
        var ahead = Calc.Dot(gap, front);
        var aside = gap.Y * front.X - gap.X * front.Y;
        var way = front * (ahead - Math.Clamp(ahead, Near, far)) + new Vector2(-front.Y, front.X) * (aside - Math.Clamp(aside, -Aside, Aside));
        var length = Calc.Length(way);

        // Nobody stretches for a ball that has got away from him.
        return length < 0.01f ? way : way * (Math.Min(Farthest, length) / length * Curve.Ease(1.6f, 0.9f, length));
    }
}
