using System.Numerics;

namespace Football;

/// <summary>The referee follows play on the diagonal, the linesmen keep level with the offside lines.</summary>
internal sealed class Officials
{
    public const int Count = 3;

    private readonly Vector2[] places = [new(0, -14), new(30, -37.2f), new(-30, 37.2f)];
    private readonly Vector2[] velocities = new Vector2[Count];
    private readonly float[] headings = new float[Count];
    private readonly Signals signals = new();

    public void Step(Match match)
    {
        signals.Step(match);
        var ball = match.Ball.Ground;
        var aside = new Vector2(-9 * MathF.Sign(ball.X + 0.01f), -11 + ball.Y * -0.1f);
        Move(0, Pitch.Inside(ball + aside, 3), ball);
        foreach (var side in match.Sides)
        {
            var line = Calc.Clamp(match.Runs.OffsideLine(side), 0, Pitch.HalfLength) * side.Direction;
            if (side.Direction > 0) Move(1, new(line, -37.2f), ball);
            else Move(2, new(line, 37.2f), ball);
        }
    }

    private void Move(int i, Vector2 target, Vector2 ball)
    {
        var way = target - places[i];
        var distance = Calc.Length(way);
        var pace = distance < 0.8f ? 0 : MathF.Min(distance * 0.8f, 6.5f);
        velocities[i] += Calc.Limit(Calc.Unit(way) * pace - velocities[i], 4 * Ball.Step);
        places[i] += velocities[i] * Ball.Step;
        var speed = Calc.Length(velocities[i]);
        var wanted = Calc.Angle(speed > 3.5f ? velocities[i] : ball - places[i]);
        headings[i] = Maths.WrapAngle(headings[i] + Calc.Clamp(Maths.WrapAngle(wanted - headings[i]), -0.06f, 0.06f));
    }

    public BodyState Body(int i) =>
        signals.Show(i, new() { Position = places[i], Velocity = velocities[i], Heading = headings[i], Height = 1.82f, Official = true });
}
