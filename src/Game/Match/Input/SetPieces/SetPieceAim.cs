using EngineMessages;

namespace HV;

/// <summary>Where a set piece goes that is aimed with keys: a point on the grass for a pass, one in the goal for a shot.</summary>
internal sealed class SetPieceAim
{
    private const float GoalLine = 55, Post = 3.5f, NearPost = 6, Lowest = .25f, Highest = 2.3f, ShotRange = 32, Shortest = 6, Longest = 60;

    // degrees and metres a second
    private const float FirstTurn = 10, FastestTurn = 45, Faster = 70, Stretch = 18, Lift = 1.4f, Slide = 3.2f;

    private InGameCameraModel model;
    private Vector3 ball;
    private bool faceLeft;
    private float length, height, side, held;

    /// <summary>Degrees about the up axis, as a camera's.</summary>
    public float Yaw { get; set; }

    /// <summary>The kick that the place suggests.</summary>
    public InputFunction Usual => Shoots ? InputFunction.Shot : length < 28 ? InputFunction.Shortpass : InputFunction.Highpass;

    private bool Shoots => model == InGameCameraModel.PENALTY || model == InGameCameraModel.FREE_KICK && GoalDistance < ShotRange;

    private float GoalDistance => Vector3.Distance(ball with { Y = 0 }, new Vector3(Ahead * GoalLine, 0, 0));

    private int Ahead => faceLeft ? -1 : 1;

    /// <summary>Into the middle of the box from near, else to the next man.</summary>
    public void Start(InGameCameraModel model, Vector3 ball, bool faceLeft, float yaw)
    {
        (this.model, this.ball, this.faceLeft) = (model, ball, faceLeft);
        (Yaw, height, side, held) = (yaw, .35f, 0, 0);
        length = model == InGameCameraModel.CORNER ? 37 : Shoots ? GoalDistance - 9 : 22;
        if (model != InGameCameraModel.CORNER) return;
        var spot = new Vector3(Ahead * 46.5f, 0, 0) - ball;
        Yaw = MathF.Atan2(spot.X, spot.Z) * 180 / MathF.PI;
    }

    /// <summary>Sideways turns, more and more quickly; ahead goes farther, or higher at goal.</summary>
    public void Steer(Vector2 stick, InputFunction kick, float delta)
    {
        held = stick.X == 0 ? 0 : held + delta;
        if (model == InGameCameraModel.PENALTY) side = Math.Clamp(side + stick.X * Slide * delta, -Post, Post);
        else Yaw += stick.X * MathF.Min(FirstTurn + Faster * held, FastestTurn) * delta;
        if (kick == InputFunction.Shot) height = Math.Clamp(height + stick.Y * Lift * delta, 0, 1);
        else length = Math.Clamp(length + stick.Y * Stretch * delta, Shortest, Longest);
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
