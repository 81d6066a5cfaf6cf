using EngineMessages;
using Schema.Rules;

namespace HV;

/// <summary>Where a set piece goes that is aimed with keys: a point on the grass for a pass, one in the goal for a shot.</summary>
internal sealed class SetPieceAim
{
    private const float GoalLine = 55, Post = 3.5f, NearPost = 6, Lowest = .25f, Highest = 2.3f, CrossRange = 42, Shortest = 6, Longest = 60;

    /// <summary>Metres from the middle of the goal.</summary>
    private const float WellAside = 2.6f;

    // degrees and metres a second
    private const float FirstTurn = 10, FastestTurn = 45, Faster = 70, Stretch = 18, Lift = 1.4f, Slide = 3.2f;

    private InGameCameraModel model;
    private Vector3 ball;
    private bool faceLeft;
    private float length, height, side, held;

    /// <summary>Degrees about the up axis, as a camera's.</summary>
    public float Yaw { get; set; }

    /// <summary>Metres to the mark on the grass.</summary>
    public float Length => length;

    /// <summary>The kick that the place suggests.</summary>
    public InputFunction Usual => Shoots ? InputFunction.Shot : length < 28 && !(Crosses && length > 16) ? InputFunction.Shortpass : InputFunction.Highpass;

    private bool Shoots => model == InGameCameraModel.PENALTY || (model == InGameCameraModel.FREE_KICK && InShootingRange);

    private bool InShootingRange => FreeKickRange.Shoots(new Vector2(GoalLine - Ahead * ball.X, ball.Z));

    private bool Crosses => model == InGameCameraModel.CORNER || model == InGameCameraModel.FREE_KICK && GoalDistance < CrossRange;

    private float GoalDistance => Vector3.Distance(ball with { Y = 0 }, new Vector3(Ahead * GoalLine, 0, 0));

    private int Ahead => faceLeft ? -1 : 1;

    /// <summary>At the far corner of the goal from before it, into the box from beside it, else to a team-mate.</summary>
    public void Start(InGameCameraModel model, Vector3 ball, bool faceLeft, Vector3? mate)
    {
        (this.model, this.ball, this.faceLeft) = (model, ball, faceLeft);
        (height, side, held) = (model == InGameCameraModel.PENALTY ? .35f : .75f, 0, 0);
        var goal = new Vector3(Ahead * GoalLine, 0, ball.Z < 0 ? 2.8f : -2.8f);
        var box = new Vector3(Ahead * (model == InGameCameraModel.CORNER ? 47.5f : Math.Clamp(Ahead * ball.X + 9, 42, 50)), 0, 0);
        var way = (Shoots ? goal : Crosses ? box : mate ?? ball + new Vector3(Ahead * 22, 0, 0)) - ball;
        Yaw = YawOf(way);
        length = Math.Clamp(way.Length() - (Shoots ? 9 : 0), Shortest, Longest);
    }

    public static float YawOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;

    /// <summary>Sideways turns, more and more quickly; ahead goes farther, or higher at goal.</summary>
    public void Steer(Vector2 stick, InputFunction kick, float delta)
    {
        held = stick.X == 0 ? 0 : held + delta;
        if (model == InGameCameraModel.PENALTY) side = Math.Clamp(side + stick.X * Slide * delta, -Post, Post);
        else Yaw += stick.X * MathF.Min(FirstTurn + Faster * held, FastestTurn) * delta;
        if (kick == InputFunction.Shot) height = Math.Clamp(height + stick.Y * Lift * delta, 0, 1);
        else length = Math.Clamp(length + stick.Y * Stretch * delta, Shortest, Longest);
    }

    /// <summary>A penalty goes to the side that is held with the key, unless it was aimed there already.</summary>
    public void Lean(float way)
    {
        if (MathF.Abs(way) > .5f && side * MathF.Sign(way) < WellAside) side = MathF.Sign(way) * WellAside;
    }

    public static bool IsKick(InputFunction function) => function is >= InputFunction.Longpass and <= InputFunction.Shot;

    /// <summary>The engine knows a flat, a high and a hard kick. A shot that can't reach the goal is a high one.</summary>
    public InputFunction Sent(InputFunction function) => function switch
    {
        InputFunction.Shortpass => function,
        InputFunction.Shot when AtGoal is not null => function,
        _ => InputFunction.Longpass,
    };

    public Vector3 Target(InputFunction function) =>
        function == InputFunction.Shot && AtGoal is { } goal ? goal : ball with { Y = 0 } + Way * length;

    private Vector3 Way => new(MathF.Sin(Yaw * MathF.PI / 180), 0, MathF.Cos(Yaw * MathF.PI / 180));

    /// <summary>A shot that would pass close by is meant for the goal.</summary>
    private Vector3? AtGoal
    {
        get
        {
            var high = Lowest + (Highest - Lowest) * height;
            if (model == InGameCameraModel.PENALTY) return new Vector3(Ahead * GoalLine, high, -Ahead * side);
            var (left, ahead) = (GoalLine - Ahead * ball.X, Ahead * Way.X);
            if (ahead <= .1f) return null;
            var across = ball.Z + Way.Z * left / ahead;
            return MathF.Abs(across) < NearPost ? new Vector3(Ahead * GoalLine, high, Math.Clamp(across, -Post, Post)) : null;
        }
    }
}
