using System.Numerics;

namespace Football;

/// <summary>One place in a line-up and the footballer who fills it.</summary>
internal sealed class Man(Side side, int slot, int index)
{
    public readonly Side Side = side;

    /// <summary>His place among the eleven, and among all twenty-two.</summary>
    public readonly int Slot = slot, Index = index;

    public int EngineId;
    public Profile Profile = null!;

    /// <summary>Sent off or taken off injured, or his team began with fewer men.</summary>
    public bool Off = true;
    public bool Injured, Booked;

    public Vector2 Position, Velocity;
    public float Heading;
    public float Fatigue;

    /// <summary>Where his legs shall take him, how fast at most, and what he looks at meanwhile.</summary>
    public Vector2 Target;
    public float Pace;
    public Vector2 LookAt;
    public bool Looks;
    public bool Teleported;

    public BodyAction Action;
    public int ActionStep, ContactStep, ActionLength;
    public Vector3 Contact;
    public bool Left;

    /// <summary>Down, beaten or landing: until this step he can neither run nor play.</summary>
    public int BusyUntil;
    public int LastTouch = -1000;

    /// <summary>Sliding until this step, and whether the slide has met ball or man already.</summary>
    public int SlideUntil;
    public bool SlideSpent;

    /// <summary>The ball's path that he has already reached for in vain.</summary>
    public int MissedPath = -1;

    public KickOrder Order;

    /// <summary>Seconds until he can reach the ball, and where.</summary>
    public float BallTime = 99;
    public Vector3 BallPoint;

    /// <summary>The step in which the ball is there.</summary>
    public int BallAt;

    public Job Job;
    public Vector2 JobPoint;
    public Man? Marks;

    /// <summary>Whom he marked until now: markers don't exchange their men without need.</summary>
    public Man? Marked;
    public int JobUntil;

    /// <summary>What he did last in an attack, so that men don't exchange their tasks all the time.</summary>
    public int Task;

    /// <summary>How far from his place in the shape he offers himself, and until when he stays with it.</summary>
    public Vector2 Aside;
    public int AsideUntil;

    /// <summary>How well he times his run: metres beyond the last defender, mostly below zero.</summary>
    public float Timing;
    public int NextThought;

    /// <summary>On his way back to his place; he leaves it again only when it has moved well away.</summary>
    public bool Drifting;

    /// <summary>With the ball: which way he takes it, and how fast.</summary>
    public Vector2 Way;
    public float WayPace;

    /// <summary>He stood offside when a team-mate last played the ball.</summary>
    public bool Offside;

    public bool IsKeeper => Side.Keeper == this;

    /// <summary>He waits for the next attack instead of defending near the own goal.</summary>
    public bool IsForward => Side.Formation[Slot].X > 0.5f;

    public bool IsBack => Side.Formation[Slot].IsBack;

    public float TopSpeed => Profile.TopSpeed * (1 - 0.08f * Fatigue);

    public float TopSpeedWithBall => TopSpeed * (0.88f + 0.07f * Profile.Dribble);

    public float Acceleration => Profile.Acceleration * (1 - 0.15f * Fatigue);

    public Vector2 Front => Calc.Direction(Heading);

    /// <summary>Down on the grass, after a slide or a fall.</summary>
    public bool Lies(int now) => BusyUntil > now && Action is BodyAction.Slide or BodyAction.FallForward or BodyAction.FallSide;

    /// <summary>
    /// It is his turn to think again, as it is every so many steps. The men take turns, and each has the same turn for
    /// all that he thinks about, or some would never get round to a part of it.
    /// </summary>
    public bool IsDue(int now, int every) => (now + Index * 7) % every == 0;

    public void Go(Vector2 target, float pace)
    {
        Target = target;
        Pace = pace;
        Looks = false;
    }

    public void Go(Vector2 target, float pace, Vector2 lookAt)
    {
        Target = target;
        Pace = pace;
        LookAt = lookAt;
        Looks = true;
    }

    /// <summary>Runs towards a point without slowing down for it.</summary>
    public void Cross(Vector2 point, float pace) => Go(Position + Calc.Unit(point - Position, Front) * 9, pace);

    public void Act(BodyAction action, int contact, int length, Vector3 at, bool left = false)
    {
        Action = action;
        ActionStep = 0;
        ContactStep = contact;
        ActionLength = length;
        Contact = at;
        Left = left;
    }

    public void Put(Vector2 position, float heading)
    {
        Position = Target = position;
        Velocity = default;
        Heading = heading;
        Teleported = true;
        BusyUntil = 0;
        Action = BodyAction.None;
        Order = default;
    }
}
