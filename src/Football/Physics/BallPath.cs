using System.Numerics;

namespace Football;

/// <summary>Where the ball will be if nobody touches it: one point every twentieth of a second, three seconds ahead.</summary>
internal sealed class BallPath
{
    public const int Points = 61, StepsBetween = 5;
    public const float Interval = StepsBetween * Ball.Step;

    private readonly Vector3[] points = new Vector3[Points];

    public int Start { get; private set; }

    /// <summary>Grows with each new path, so that others can tell an old one.</summary>
    public int Number { get; private set; }

    public void Predict(Ball ball, int now)
    {
        Start = now;
        Number++;
        points[0] = ball.Position;
        for (var i = 1; i < Points; i++)
        {
            for (var j = 0; j < StepsBetween; j++)
            {
                var before = ball.Position;
                ball.Advance();
                if (MathF.Abs(ball.Position.X) > Pitch.HalfLength - 0.5f) GoalFrame.Meet(ref ball, before);
            }
            points[i] = ball.Position;
        }
    }

    /// <summary>The first point that is not yet past.</summary>
    public int Next(int now) => Math.Min((now - Start + StepsBetween - 1) / StepsBetween, Points - 1);

    public ref readonly Vector3 this[int i] => ref points[i];

    /// <summary>Seconds from now until the ball is at a point of the path.</summary>
    public float Until(int i, int now) => (i * StepsBetween + Start - now) * Ball.Step;

    public Vector3 After(float seconds, int now)
    {
        var at = Calc.Clamp((now - Start) * (1f / StepsBetween) + seconds / Interval, 0, Points - 1.001f);
        var i = (int)at;
        return points[i] + (points[i + 1] - points[i]) * (at - i);
    }
}
