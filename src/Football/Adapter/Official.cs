using System.Numerics;

namespace Football;

/// <summary>How a referee or linesman gets to his place: he lets it move away a little, then walks, jogs or runs after it.</summary>
internal sealed class Official(Vector2 start, bool linesman)
{
    private const float Acceleration = 3.6f, Fastest = 6.8f, MostTurn = 0.06f;

    private readonly float slack = linesman ? 0.9f : 3.5f, keenness = linesman ? 0.9f : 0.52f;
    private Vector2 velocity;
    private float heading;
    private bool going, runs, teleported;

    public Vector2 Position { get; private set; } = start;

    public BodyState Body => new()
    {
        Position = Position,
        Velocity = velocity,
        Heading = heading,
        Height = 1.82f,
        Official = true,
        Square = linesman,
        Teleported = teleported,
    };

    /// <param name="dodge">The velocity with which he gets out of somebody's way.</param>
    public void Step(Vector2 place, Vector2 dodge, Vector2 ball, bool cut)
    {
        teleported = cut;
        if (cut) (Position, velocity) = (place, default);
        var way = place - Position;
        var distance = Calc.Length(way);
        going = distance > (going ? 0.3f * slack : slack);
        var pace = going ? Calc.Clamp(distance * keenness, linesman ? 0.6f : 1.2f, Fastest) : 0;
        var wish = Around(Calc.Unit(way) * pace, dodge) + dodge;
        velocity += Calc.Limit((Calc.Limit(wish, Fastest) - velocity) * 4, Acceleration + Calc.Length(dodge)) * Ball.Step;
        Position += velocity * Ball.Step;
        var turn = Maths.WrapAngle(Facing(ball) - heading);
        heading = Maths.WrapAngle(heading + (cut ? turn : Calc.Clamp(turn * 0.12f, -MostTurn, MostTurn)));
    }

    /// <summary>Where his way leads past what he dodges, he goes round it.</summary>
    private static Vector2 Around(Vector2 wish, Vector2 dodge)
    {
        var aside = Calc.Unit(dodge);
        return wish - aside * MathF.Min(Calc.Dot(wish, aside), 0);
    }

    /// <summary>Until he has to run, the referee faces the ball and a linesman the pitch.</summary>
    private float Facing(Vector2 ball)
    {
        runs = Calc.Length(velocity) > (runs ? 1.2f : 1.7f) + (linesman ? 0 : 1.6f);
        var pitch = new Vector2(0, -MathF.Sign(Position.Y));
        if (linesman) return Calc.Angle(runs ? Calc.Unit(velocity) + pitch * 0.25f : pitch);
        return Calc.Angle(runs ? velocity : ball - Position);
    }
}
