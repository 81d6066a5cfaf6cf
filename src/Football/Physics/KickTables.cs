using System.Numerics;

namespace Football;

/// <summary>How hard to kick so that the ball gets where it should, tried out once with the real flight.</summary>
internal static class KickTables
{
    private const float Slowest = 4, Fastest = 30;
    private const int Rows = 53;

    // By speed: how far a ground pass travels until it is down to its arrival speed, and how long it takes.
    private static readonly float[] Reach = new float[Rows], Duration = new float[Rows];

    static KickTables()
    {
        for (var i = 0; i < Rows; i++) (Reach[i], Duration[i]) = Roll(Speed(i));
    }

    private static float Speed(int row) => Slowest + (Fastest - Slowest) * row / (Rows - 1);

    /// <summary>A pass to feet arrives gently over short ways and briskly over long ones.</summary>
    private static float Arrival(float speed) => Calc.Clamp(speed * 0.62f, 3.5f, 7.5f);

    private static (float, float) Roll(float speed)
    {
        var ball = new Ball(default, 0.11f) { Velocity = new(speed, 0, 0), Spin = Ball.RollingSpin(new(speed * 0.5f, 0)) };
        var steps = 0;
        while (ball.Velocity.X > Arrival(speed) && steps < 800)
        {
            ball.Advance();
            steps++;
        }
        return (ball.Position.X, steps * Ball.Step);
    }

    public static float GroundSpeed(float distance)
    {
        var i = Row(distance, out var t);
        return Calc.Mix(Speed(i), Speed(i + 1), t);
    }

    public static float GroundTime(float distance)
    {
        var i = Row(distance, out var t);
        return distance < Reach[0] ? Duration[0] * distance / Reach[0] : Calc.Mix(Duration[i], Duration[i + 1], t);
    }

    private static int Row(float distance, out float t)
    {
        var i = 0;
        while (i < Rows - 2 && Reach[i + 1] < distance) i++;
        t = Calc.Clamp01((distance - Reach[i]) / (Reach[i + 1] - Reach[i]));
        return i;
    }

    /// <summary>Seconds in the air of a lofted ball, close enough to plan with.</summary>
    public static float LoftTime(float distance) => 0.55f + distance * 0.038f;

    /// <summary>
    /// Solves the start velocity that takes the ball through a point: corrects direction and rise by the miss of a trial flight.
    /// </summary>
    /// <param name="ball">Where it lies.</param>
    /// <param name="target">The point through which it shall fly.</param>
    /// <param name="speed">Metres a second as it leaves the foot.</param>
    /// <param name="spin">The spin that it gets.</param>
    /// <param name="trials">A far kick with topspin needs many, or it would come down before the goal.</param>
    public static Vector3 Aim(Ball ball, Vector3 target, float speed, Vector3 spin, int trials)
    {
        var way = target - ball.Position;
        var flat = new Vector2(way.X, way.Y);
        var distance = MathF.Max(Calc.Length(flat), 0.5f);
        var time = distance / speed;
        var rise = way.Z / time + Ball.Gravity * time / 2;
        var heading = Calc.Unit(flat, new(1, 0));
        var sideways = 0f;
        var velocity = Vector3.Zero;
        for (var trial = 0; trial < trials; trial++)
        {
            rise = Calc.Clamp(rise, 0, speed * 0.85f);
            var along = MathF.Sqrt(MathF.Max(speed * speed - rise * rise - sideways * sideways, 1));
            velocity = new(heading * along + Calc.Left(heading) * sideways, rise);
            var (miss, taken) = Miss(ball, target, velocity, spin, heading, distance);
            if (taken <= 0) break;
            rise -= miss.Z / taken;
            sideways -= Calc.Dot(new(miss.X, miss.Y), Calc.Left(heading)) / taken;
        }
        return velocity;
    }

    private static (Vector3 Miss, float Taken) Miss(Ball ball, Vector3 target, Vector3 velocity, Vector3 spin, Vector2 heading, float distance)
    {
        var from = ball.Ground;
        ball.Velocity = velocity;
        ball.Spin = spin;
        for (var step = 1; step < 400; step++)
        {
            ball.Advance();
            if (Calc.Dot(ball.Ground - from, heading) >= distance) return (ball.Position - target, step * Ball.Step);
        }
        return default;
    }

    /// <summary>The start velocity of a ball that first comes down to a height over the target, at a given steepness (rise by way).</summary>
    public static Vector3 Loft(Ball ball, Vector2 target, float steepness, Vector3 spin, float landingHeight)
    {
        var way = target - ball.Ground;
        var distance = MathF.Max(Calc.Length(way), 2);
        var heading = Calc.Unit(way, new(1, 0));
        var speed = MathF.Sqrt(distance * Ball.Gravity * (1 + steepness * steepness) / (2 * steepness)) * 1.1f;
        var velocity = Vector3.Zero;
        for (var round = 0; round < 4; round++)
        {
            speed = Calc.Clamp(speed, 5, 34);
            var along = speed / MathF.Sqrt(1 + steepness * steepness);
            velocity = new(heading * along, along * steepness);
            var landed = Landing(ball, velocity, spin, landingHeight) - ball.Ground;
            speed *= MathF.Sqrt(distance / MathF.Max(Calc.Length(landed), 1));
            // A bent ball starts beside its target.
            heading = Calc.Rotate(heading, Maths.WrapAngle(Calc.Angle(way) - Calc.Angle(landed)));
        }
        return velocity;
    }

    private static Vector2 Landing(Ball ball, Vector3 velocity, Vector3 spin, float height)
    {
        ball.Velocity = velocity;
        ball.Spin = spin;
        for (var step = 0; step < 500; step++)
        {
            ball.Advance();
            if (ball.BounceSpeed > 0 || (ball.Velocity.Z < 0 && ball.Position.Z < height)) break;
        }
        return ball.Ground;
    }
}
