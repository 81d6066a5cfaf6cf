namespace HV;

/// <summary>Lets the user play set pieces with the mouse or a finger: a swipe from the ball kicks it, one beside it turns the camera.</summary>
public sealed partial class SlideInput : MatchListener
{
    /// <summary>Metres round the line between ball and window in which a swipe means a team-mate.</summary>
    private const float MateRadius = .6f, MateHeight = 1.8f;

    /// <summary>Pixels by which a hand moves while it clicks.</summary>
    private const float Slack = 5;

    /// <summary>The line that the finger draws.</summary>
    public SceneObject _touchTrack = null!;

    public SlideArea _slideArea = null!;

    /// <summary>The line from the ball to where the kick will go.</summary>
    public KickHint tutorial = null!;

    private IMatch aiMatch = null!;
    private Fsm<SlideInput, Type> m_fsm = null!;
    private Vector2 lastTouch;
    private bool faceLeft;

    /// <summary>Gestures count.</summary>
    public bool EnableInput { get; private set; }

    /// <summary>The user takes a goal kick.</summary>
    public bool IsGoalKick { get; private set; }

    internal bool ValidInput { get; private set; }
    internal int TouchCount { get; private set; }
    internal Touch Touch { get; private set; }

    /// <summary>A single finger has moved. Two, or the wheel, only change the distance of the camera, and a click is meant for a button.</summary>
    internal bool Drags => ValidInput && TouchCount == 1 && Vector2.Distance(Touch.Start, Touch.Position) > Slack;

    internal Vector3 Ball => aiMatch.Ball.Position;
    internal string MatePrefix { get; private set; } = "";

    internal Vector2 BallOnScreen => CameraSetting.ControlCamera?.ToScreen(Ball) is { } seen ? new Vector2(seen.X, seen.Y) : default;

    /// <summary>The kick state is on: the trail grows.</summary>
    public bool Kicking => m_fsm.CurrentState is KickBallState;

    /// <summary>The kick is chosen and the taker about to run up; the mark stays where it will go.</summary>
    public bool Kicked { get; private set; }

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        aiMatch = match;
        MatePrefix = $"player:{match.UserTeamId}";
        m_fsm = Fsm<SlideInput, Type>.Create("SlideInput", this, [new WaitingInputState(), new SlideCameraState(), new ZoomInOutState(), new KickBallState()]);
        m_fsm.Start(typeof(WaitingInputState));
        foreach (var man in match.Players)
        {
            var body = man.Owner.Add<CapsuleCollider>();
            (body.to, body.radius, body.solid) = (Vector3.UnitY * MateHeight, MateRadius, false);
        }
    }

    public override void OnUpdate(IMatch match)
    {
        FollowTouch();
        m_fsm.Update(Clock.Delta, Clock.Delta);
    }

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy)
    {
        Kicked = false;
        if (to != InGameCameraModel.GOAL_KICK || !isMy) IsGoalKick = false;
        if (to == InGameCameraModel.PENALTY && !isMy) return;
        this.faceLeft = faceLeft;
        StopRoutines();
        Run(Arm(from, to, ballPos, isMy));
    }

    /// <param name="offset">Pixels by which the finger went to the right in this frame.</param>
    internal static void OnSlideCamera(float offset) => CameraSetting.Instance?.OnPlacementCameraRotate(offset);

    private void HideHint() => tutorial.Owner.SetActive(false);

    /// <summary>The camera stands behind this point of the user's own goal: what he means lies beyond the net.</summary>
    internal bool LooksThrough(Vector3 goal, Camera camera) =>
        (goal.X > 0) == faceLeft && (camera.Transform.Position.X - goal.X) * goal.X > 0;

    internal bool IsInGoalMouth(Vector3 point)
    {
        if ((faceLeft ? -point.X : point.X) is < 51.5f or > 56 || MathF.Abs(point.Z) >= 4.8f) return false;
        var nearest = aiMatch.GetNearestPlayerToPosition(aiMatch.UserTeamId, point);
        if (nearest == null || nearest == aiMatch.GetNearestPlayerToBall(aiMatch.UserTeamId)) return true;
        return Vector3.DistanceSquared(Ball, point) < 16 * Vector3.DistanceSquared(nearest.Position, point);
    }

    private IEnumerator Arm(InGameCameraModel from, InGameCameraModel to, Vector3 ball, bool isMy)
    {
        while (!aiMatch.EnableInput) yield return null;
        EnableInput = to is not (InGameCameraModel.NORMAL or InGameCameraModel.ThrowIn);
        Log.Info($"OnSwitchCameraModel {from}-{to}");
        if (!EnableInput)
        {
            HideHint();
            yield break;
        }
        if (to == InGameCameraModel.GOAL_KICK && isMy) SetupGoalKickArea(ball);
        if (isMy) tutorial.Owner.SetActive(to != InGameCameraModel.PENALTY);
    }

    private void SetupGoalKickArea(Vector3 ball)
    {
        IsGoalKick = true;
        _slideArea.Transform.Position = new Vector3(ball.X, .03f, ball.Z);
        _slideArea.Transform.Rotation = Turn.Euler(0, ball.X > 0 ? 180 : 0, 0);
        _slideArea.UpdateMesh(GoalKickArea.HalfAngle);
    }

    /// <summary>Of several fingers the one that is nearest to the last.</summary>
    private void FollowTouch()
    {
        var touches = Input.Touches;
        ValidInput = EnableInput && touches.Count > 0;
        if (!ValidInput) return;
        Touch = touches[0];
        foreach (var touch in touches)
            if (Vector2.DistanceSquared(touch.Position, lastTouch) < Vector2.DistanceSquared(Touch.Position, lastTouch)) Touch = touch;
        (TouchCount, lastTouch) = (touches.Count, Touch.Position);
    }
}
