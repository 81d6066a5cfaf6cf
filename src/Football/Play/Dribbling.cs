using System.Numerics;

namespace Football;

/// <summary>
/// The user's man with the ball. He runs where the stick says and plays the ball to where that takes him,
/// so it is in reach whenever the user wants to turn or kick.
/// </summary>
internal sealed class Dribbling(Match match)
{
    /// <summary>Steps from touch to touch: in a turn, in a run, in a sprint.</summary>
    private const int Turning = 28, Running = 85, Sprinting = 105;

    /// <summary>
    /// Metres ahead of him at which he meets the ball again, at which it is getting
    /// away because he was jostled, and has got away.
    /// </summary>
    private const float Ahead = 0.5f, Slipping = 1.15f, Away = 1.4f;

    /// <summary>
    /// Metres a second squared by which the user's man turns more sharply than others, or he would seem to obey late.
    /// </summary>
    private const float Quickness = 3;

    private Vector2 touchWay;
    private float touchPace;
    private int due;

    /// <summary>False if he has to run after the ball first.</summary>
    public bool Run(Man man)
    {
        var gap = match.Ball.Ground - man.Position;
        if (Calc.Length(gap) > Away) return false;
        var left = Calc.Left(man.Way);
        var isOnCourse = IsOnCourse(man);
        Steer(man, isOnCourse ? left * (Calc.Dot(gap, left) * 3) : default);
        if (!isOnCourse && man.WayPace > 0) Hasten(man);
        return true;
    }

    private static void Hasten(Man man)
    {
        var pace = MathF.Min(man.WayPace, man.TopSpeedWithBall);
        man.Velocity += Calc.Limit(man.Way * pace - man.Velocity, Quickness * Ball.Step);
    }

    public bool WantsTouch(Man man)
    {
        var turn = Calc.Dot(touchWay, man.Way);
        if (turn < 0.7f) return true;
        if (Slips(man)) return true;
        if (match.Now - man.LastTouch < 20) return false;
        if (turn < 0.98f || touchPace != man.WayPace) return true;
        var overtakes = IsOnCourse(man) && Calc.Dot(match.Ball.Ground - man.Position, man.Way) < Ahead / 2;
        return overtakes || match.Now >= due && (man.WayPace > 0 || match.Ball.Speed > 0.5f);
    }

    /// <summary>In a moment the ball will be out of reach.</summary>
    public bool Slips(Man man) => Calc.Distance(match.Ball.Ground, man.Position) > Slipping;

    /// <summary>The velocity with which the ball rolls to his next touch.</summary>
    public Vector2 Touch(Man man)
    {
        var sprints = man.WayPace > 7 && Calc.Length(man.Velocity) > 6;
        var turns = !IsOnCourse(man) || match.User.IsAboutToKick(man);
        var steps = turns ? Turning : sprints ? Sprinting : Running;
        (touchWay, touchPace, due) = (man.Way, man.WayPace, match.Now + steps);
        Steer(man, default);
        var seconds = steps * Ball.Step;
        var mean = (Movement.Foresee(man, steps) + man.Way * Ahead - match.Ball.Ground) / seconds;
        // What grass and air take from a rolling ball, in metres a second squared.
        var slowing = 0.9f + 0.026f * Calc.Dot(mean, mean);
        return mean + Calc.Unit(mean) * (slowing * seconds / 2);
    }

    /// <summary>A stick that points along the touchline and a little across it means along.</summary>
    public static Vector2 AlongLine(Man man, Vector2 way)
    {
        way = PastOwnGoal(man, way);
        if (way.Y * man.Position.Y <= 0 || MathF.Abs(way.X) < 0.5f) return way;
        var most = MathF.Max(Pitch.HalfWidth - 1.5f - MathF.Abs(man.Position.Y + man.Velocity.Y * 0.3f), 0) * 0.4f;
        return Calc.Unit(new(way.X, Calc.Clamp(way.Y, -most, most)));
    }

    /// <summary>Nobody runs into his own net with the ball: before the line he turns off to the side.</summary>
    private static Vector2 PastOwnGoal(Man man, Vector2 way)
    {
        const float room = 2, besidePosts = 1;
        var own = (man.Position + man.Velocity * 0.4f) * man.Side.Direction;
        var most = MathF.Max(own.X + Pitch.HalfLength - room, 0) * 0.4f;
        if (-way.X * man.Side.Direction <= most || MathF.Abs(own.Y) > Pitch.GoalHalfWidth + besidePosts) return way;
        var outwards = MathF.Abs(way.Y) > 0.1f ? way.Y : man.Position.Y;
        return new(-most * man.Side.Direction, MathF.Sqrt(1 - most * most) * (outwards < 0 ? -1 : 1));
    }

    private static bool IsOnCourse(Man man) => man.WayPace > 0 && Calc.Dot(Calc.Unit(man.Velocity), man.Way) > 0.95f;

    private static void Steer(Man man, Vector2 aside)
    {
        var pace = MathF.Min(man.WayPace, man.TopSpeedWithBall);
        var target = man.Position + Calc.Unit(man.Way * pace + aside, man.Front) * 9;
        // His body turns at once, while his legs are still braking.
        if (pace > 0 && !IsOnCourse(man)) man.Go(target, pace, target);
        else man.Go(target, pace);
    }
}
