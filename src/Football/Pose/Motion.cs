using System.Numerics;

namespace Football;

/// <summary>How a man travels: his speed, his way against the way he faces, and how far he leans into it.</summary>
internal sealed class Motion
{
    private const float Gravity = 9.81f, MostLean = 0.36f, MostTurn = 7, MostHipTurn = 3.5f, Degrees = 180 / Maths.Pi;

    private Vector2 acceleration;
    private float turning;
    private bool backwards;

    public Vector2 Position { get; private set; }
    public Vector2 Velocity { get; private set; }
    public float Speed { get; private set; }

    /// <summary>The direction of his way; standing, the last one. Shorter than 1 while he turns back.</summary>
    public Vector2 Way { get; private set; }

    /// <summary>Where trunk and hips face, in degrees to the left of +y. The hips turn towards the way.</summary>
    public float Facing { get; private set; }
    public float HipTurn { get; private set; }
    public float Hips => Facing + HipTurn;

    /// <summary>1 for long strides ahead, 0 for the short, low and quick steps of a man going sideways or backwards.</summary>
    public float Running { get; private set; }

    /// <summary>How much of his way goes to the side of his hips, 0 to 1.</summary>
    public float Sideways { get; private set; }

    /// <summary>The way his head is ahead of his feet, in radians of tilt.</summary>
    public Vector2 Lean { get; private set; }

    /// <summary>How hard he speeds up, brakes or turns, 0 to 1.</summary>
    public float Strain { get; private set; }

    /// <summary>The speed at which his arms work: they are ahead of a start and slow to come to rest.</summary>
    public float Effort { get; private set; }

    public void Reset(in BodyState state)
    {
        acceleration = Vector2.Zero;
        Lean = Vector2.Zero;
        HipTurn = turning = 0;
        backwards = false;
        Facing = FacingOf(state);
        Way = Ahead(Facing);
        Position = state.Position;
        Velocity = state.Velocity;
        Speed = Calc.Length(Velocity);
        if (Speed > 0.1f) Way = Velocity / Speed;
        (Strain, Effort) = (0, Speed);
        Judge(1);
    }

    public void Advance(in BodyState state)
    {
        acceleration += ((state.Velocity - Velocity) / Settling.Step - acceleration) * 0.12f;
        Position = state.Position;
        Velocity = state.Velocity;
        Speed = Calc.Length(Velocity);
        if (Speed > 0.05f) Way += (Velocity / Speed - Way) * Math.Min(0.3f * Speed, 0.25f);

        // The simulation turns him at full speed from one step to the next, which would fling his arms.
        turning += (Math.Clamp(0.5f * Wrap(FacingOf(state) - Facing), -MostTurn, MostTurn) - turning) * 0.5f;
        Facing += turning;

        // A small change of pace is over before the body has leant into it.
        var lean = acceleration * ((0.3f + 0.25f * Curve.Ease(1.5f, 4, Math.Max(Speed, Effort))) / Gravity);
        Lean += (lean * (MostLean / Math.Max(Calc.Length(lean), MostLean)) - Lean) * 0.08f;
        Strain += (Curve.Ease(1, 8, Calc.Length(acceleration)) - Strain) * 0.1f;
        var effort = Speed + 0.25f * Math.Max(0, Calc.Dot(acceleration, Way) - 3);
        Effort += (effort - Effort) * (effort > Effort ? 0.08f : 0.035f);
        HipTurn += Math.Clamp((WantedHipTurn(state.Square) - HipTurn) * 0.09f, -MostHipTurn, MostHipTurn);
        Judge(0.15f);
    }

    /// <summary>The unit vector of a facing.</summary>
    public static Vector2 Ahead(float facing)
    {
        var (sin, cos) = Maths.SinCos(facing / Degrees);
        return new Vector2(-sin, cos);
    }

    public static Vector2 RightOf(Vector2 ahead) => new(ahead.Y, -ahead.X);

    public static float Wrap(float degrees) => degrees - 360 * MathF.Floor(degrees / 360 + 0.5f);

    private void Judge(float share)
    {
        var hips = Ahead(Hips);
        var forwards = Calc.Dot(hips, Way);
        Running += (Curve.Ease(0.2f, 0.85f, forwards) - Running) * share;
        Sideways += (MathF.Sqrt(Math.Max(0, 1 - forwards * forwards)) - Sideways) * share;
    }

    private static float FacingOf(in BodyState state) => state.Heading * Degrees - 90;

    /// <summary>Hips help the legs as far as the waist allows; running backwards they help the other way round.</summary>
    private float WantedHipTurn(bool square)
    {
        var side = Wrap(Maths.Atan2(-Way.X, Way.Y) * Degrees - Facing);
        backwards = Math.Abs(side) > (backwards ? 95 : 115);
        if (backwards) side = Wrap(side + 180);
        return Math.Clamp(side, -55, 55) * (square ? Curve.Ease(1.2f, 3, Speed) : Curve.Ease(0.3f, 1.5f, Speed));
    }
}
