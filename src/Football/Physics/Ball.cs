/*
 * Moves the ball in steps of 0.01 s. Advance chooses between Roll and Fly, adds the velocity to
 * the position and calls Land if the ball ends up below the ground. Roll and Land let friction
 * trade speed for spin where the ball touches the grass, while Fly applies drag, the side force of
 * spin and gravity. As a struct it can be copied and advanced ahead without moving the ball in
 * play.
 */
using System.Numerics;

namespace Football;

/// <summary>The ball flies, bounces, slides and rolls; only touches change its way.</summary>
internal struct Ball
{
    /// <summary>
    /// AirRadius serves the formulas for spin and air; the height at which the ball rests comes
    /// from Radius.
    /// </summary>
    public const float Step = 0.01f, AirRadius = 0.11f, Gravity = 9.81f;
    private const float SlideFriction = 0.4f * Gravity, RollFriction = 0.9f;

    // Half the air's density times the ball's cross-section, by its mass.
    private const float AirFactor = 0.0530f;

    public Vector3 Position, Velocity, Spin;
    /// <summary>
    /// A default Ball skips this initialiser and has an all-zero Turn, which Rotate can't scale to
    /// length one.
    /// </summary>
    public Quaternion Turn = Quaternion.Identity;
    public float Radius;

    /// <summary>The ball hit the ground in the last step, and how fast.</summary>
    public float BounceSpeed;

    public Ball(Vector2 position, float radius)
    {
        Radius = radius;
        Position = new(position, radius);
    }

    public readonly Vector2 Ground => new(Position.X, Position.Y);

    public readonly Vector2 GroundVelocity => new(Velocity.X, Velocity.Y);

    public readonly float Speed => Calc.Length(Velocity);

    public void Place(Vector2 point)
    {
        Position = new(point, Radius);
        Velocity = Spin = default;
    }

    public void Advance()
    {
        BounceSpeed = 0;
        // Land stops slow falls, so a ball that has done bouncing meets both limits in the next
        // step and rolls.
        var onGround = Position.Z <= Radius + 0.005f && MathF.Abs(Velocity.Z) < 0.3f;
        if (onGround) Roll();
        else Fly();
        Position += Velocity * Step;
        if (Position.Z < Radius) Land();
    }

    /// <summary>Turns the ball to look at; kept apart because predictions need no picture.</summary>
    public void Rotate()
    {
        var speed = Calc.Length(Spin);
        if (speed < 0.01f) return;
        var half = speed * Step / 2;
        var axis = Spin * (Maths.Sin(half) / speed);
        var turn = new Quaternion(axis.X, axis.Y, axis.Z, Maths.Cos(half)) * Turn;
        // Scaling back to length one keeps rounding errors from building up over many steps.
        var scale = 1 / MathF.Sqrt(turn.X * turn.X + turn.Y * turn.Y + turn.Z * turn.Z + turn.W * turn.W);
        Turn = new(turn.X * scale, turn.Y * scale, turn.Z * scale, turn.W * scale);
    }

    private void Fly()
    {
        var speed = Speed;
        // Drag grows with the square of the speed: at 30 m/s the factor is about 0.157, which
        // slows the ball by some 7.5 m/s².
        var pull = Velocity * (-AirFactor * Drag(speed) * speed);
        var spin = Calc.Length(Spin);
        // Also keeps the divisions by spin and speed below away from zero.
        if (spin > 1 && speed > 1)
        {
            var lift = 1.15f * AirRadius * spin / speed;
            // At 20 m/s the cap is reached at a spin of about 51 rad/s; more spin bends the flight
            // no further.
            if (lift > 0.32f) lift = 0.32f;
            var side = Vector3.Cross(Spin, Velocity) * (1 / (spin * speed));
            pull += side * (AirFactor * lift * speed * speed);
            Spin *= 1 - 0.08f * Step;
        }
        Velocity += (pull - new Vector3(0, 0, Gravity)) * Step;
    }

    /// <summary>The drag crisis: a fast ball meets a third of the resistance of a slow one.</summary>
    private static float Drag(float speed)
    {
        var x = (speed - 12.19f) / 1.309f;
        // A rational S-curve: close to the exponential one and much quicker.
        var s = x / MathF.Sqrt(4 + x * x);
        return 0.155f + 0.346f * (0.5f - 0.5f * s);
    }

    private void Roll()
    {
        Velocity.Z = 0;
        Position.Z = Radius;
        var speed = Calc.Length(GroundVelocity);
        if (speed < 0.02f && Calc.Length(Spin) < 1)
        {
            Velocity = Spin = default;
            return;
        }
        // Slip is the speed of the ball's lowest point over the grass, zero in pure rolling.
        var slip = GroundVelocity - RollingVelocity();
        var slipping = Calc.Length(slip);
        if (slipping > 0.15f)
        {
            var push = slip * (-SlideFriction * Step / slipping);
            Velocity += new Vector3(push, 0);
            // A hollow ball gains 1.5 times the push as spin, so slip shrinks by 2.5 pushes, about
            // 0.098 m/s a step. That is less than the 0.15 limit, so sliding can't overshoot into
            // the opposite slip.
            Spin += SpinFrom(push * 1.5f);
            Spin.Z *= 0.98f;
            return;
        }
        var loss = (RollFriction + AirFactor * Drag(speed) * speed * speed) * Step;
        // Stops at 0, so that resistance never drives the ball backwards.
        var factor = speed > loss ? 1 - loss / speed : 0;
        Velocity *= factor;
        Spin = SpinFrom(-GroundVelocity) + new Vector3(0, 0, Spin.Z * 0.98f);
    }

    /// <summary>The velocity at which the ball would roll with this spin.</summary>
    private readonly Vector2 RollingVelocity() => new(Spin.Y * AirRadius, -Spin.X * AirRadius);

    /// <summary>
    /// The spin from a push rolls against it, which is why RollingSpin passes the velocity negated.
    /// </summary>
    private static Vector3 SpinFrom(Vector2 push) => new(push.Y / AirRadius, -push.X / AirRadius, 0);

    public static Vector3 RollingSpin(Vector2 velocity) => SpinFrom(-velocity);

    private void Land()
    {
        Position.Z = Radius;
        var down = -Velocity.Z;
        if (down < 0.5f)
        {
            Velocity.Z = 0;
            return;
        }
        BounceSpeed = down;
        // Harder impacts spring back relatively less: 10 m/s returns as 5.7, and from about 34 m/s
        // the floor of 0.45 holds.
        var spring = 0.62f * (1 - 0.008f * down);
        if (spring < 0.45f) spring = 0.45f;
        Velocity.Z = down * spring;
        var slip = GroundVelocity - RollingVelocity();
        var slipping = Calc.Length(slip);
        if (slipping < 0.01f) return;
        // A push of 0.4 of the slip ends it exactly, since 2.5 times 0.4 is 1; friction allows no
        // more than 0.4 of the change in vertical speed.
        var grip = slipping * 0.4f;
        var most = 0.4f * (1 + spring) * down;
        var push = slip * (-(grip < most ? grip : most) / slipping);
        Velocity += new Vector3(push, 0);
        Spin += SpinFrom(push * 1.5f);
    }
}
