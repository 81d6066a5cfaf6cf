using EngineMessages;

namespace HV;

public sealed partial class CameraSetting
{
    /// <summary>A drag over the whole width of the window turns the camera by this many degrees in a second.</summary>
    public float placementRotateSpeed = 4000;

    /// <summary>The stand and its flags begin closer to the camera than this part of the way to the ball; they would hide the taker.</summary>
    private const float Clear = .62f;

    /// <summary>At a corner the camera turns no farther over the stand behind the goal, which would be seen cut open.</summary>
    private const float OverEndStand = 5;

    /// <summary>The foot of a post. At a goal kick the near goal lies between camera and ball, and is left out as a whole.</summary>
    private static readonly Vector3 Post = new(52.5f, 0, 3.7f);

    /// <summary>Half of what a man takes up of the way before the camera, which looks down on him, and what is left free before him.</summary>
    private const float HalfBody = .8f, Gap = .05f;

    private const float HipHeight = .9f;

    private float placementNear;
    private float placementCameraHeight = 2.5f, lengthPos2Lookat, minLengthPos2LookAt, maxLengthPos2LookAt;

    // degrees about the up axis; at 0 the camera stands at the right of what it looks at
    private float yaw, leftYaw, rightYaw;

    private Vector3 LookAtPos, kickedFrom;
    private bool canRotate;

    /// <param name="faceLeft">The kick goes towards the goal at negative x.</param>
    /// <param name="isMy">The user's team takes it.</param>
    public void SetPlacementCamera(Vector3 ballPos, GameMode mode, bool userControl, bool faceLeft, int takerid, bool isMy)
    {
        // a set piece that is prepared anew still leads back to open play
        var back = Follows && cameraType != CameraType.ThrowIn ? cameraType : previousType;
        if (mode == GameMode.ThrowIn)
        {
            aiMatch!.OnSwitchCameraModel(InGameCameraModel.NORMAL, InGameCameraModel.ThrowIn, faceLeft, ballPos, isMy);
            cameraType = CameraType.ThrowIn;
        }
        else
        {
            StandBehind(ballPos, mode, faceLeft, isMy);
            cameraType = CameraType.Placement;
            if (mode == GameMode.Penalty) HideOthers(takerid);
        }
        previousType = back;
        canRotate = userControl;
        OnKickBall -= QuitPlacementCamera;
        OnKickBall += QuitPlacementCamera;
    }

    public void QuitPlacementCamera()
    {
        // nothing follows a kick of a shoot-out: the view stays on the goal until the next
        if (CurrentGameMode != GameMode.Penalty || aiMatch!.CurrentMatchPhase != MatchPhase.Penalties)
        {
            SetType(previousType);
            ShowUsualWidth();
            m_camera.near = normalNear;
            if (Follows) UpdateCameraSide(false);
        }
        OnKickBall -= QuitPlacementCamera;
        canRotate = false;
        CurrentGameMode = GameMode.Normal;
        OnTimelineOverAction = null;
        SetOutsidePenaltyPlayerVisable(true, 0);
        aiMatch!.OnSwitchCameraModel(InGameCameraModel.PENALTY, InGameCameraModel.NORMAL, false, aiMatch.Ball.Position, false);
    }

    /// <summary>Turns the camera round what it looks at.</summary>
    /// <param name="offset">Pixels by which a finger was dragged to the right.</param>
    public void OnPlacementCameraRotate(float offset)
    {
        if (offset == 0 || !canRotate) return;
        yaw = Math.Clamp(yaw - Clock.Delta * placementRotateSpeed * offset / Loop.Host.Window.Width, leftYaw, rightYaw);
        Place();
    }

    /// <summary>Moves the camera on its line of sight.</summary>
    /// <param name="norOffset">A part of the whole way that it has.</param>
    public void AdjustCameraHeight(float norOffset)
    {
        if (!canRotate) return;
        var slope = placementCameraHeight / lengthPos2Lookat;
        lengthPos2Lookat = Math.Clamp(lengthPos2Lookat + (maxLengthPos2LookAt - minLengthPos2LookAt) * norOffset, minLengthPos2LookAt, maxLengthPos2LookAt);
        placementCameraHeight = slope * lengthPos2Lookat;
        Place();
    }

    private void StandBehind(Vector3 ball, GameMode mode, bool faceLeft, bool isMy)
    {
        var goal = new Vector3(SetPieceView.Of(mode, 0)!.Value.GoalX * (faceLeft ? -1 : 1), 0, 0);
        var view = SetPieceView.Of(mode, Vector3.Distance(goal, ball))!.Value;
        var away = Vector3.Normalize(ball with { Y = 0 } - goal);
        m_camera.fov = view.Fov;
        m_camera.meantAspect = 0;
        (LookAtPos, kickedFrom) = (ball - away * view.Ahead, ball);
        placementCameraHeight = view.Height;
        lengthPos2Lookat = view.Behind + view.Ahead;
        (minLengthPos2LookAt, maxLengthPos2LookAt) = (lengthPos2Lookat - view.Zoom, lengthPos2Lookat + view.Zoom);
        yaw = MathF.Atan2(-away.Z, away.X) * 180 / MathF.PI;
        (leftYaw, rightYaw) = (yaw - view.Turn, yaw + view.Turn);
        if (mode == GameMode.Corner && ball.X * ball.Z > 0) rightYaw = yaw + OverEndStand;
        else if (mode == GameMode.Corner) leftYaw = yaw - OverEndStand;
        CurrentGameMode = mode;
        Place();
        aiMatch!.OnSwitchCameraModel(InGameCameraModel.NORMAL, view.Model, faceLeft, ball, isMy);
    }

    private void Place()
    {
        var away = Vector3.Transform(Vector3.UnitX, Turn.About(Vector3.UnitY, yaw)) * lengthPos2Lookat;
        Transform.Position = new Vector3(LookAtPos.X + away.X, placementCameraHeight, LookAtPos.Z + away.Z);
        Transform.LookAt(LookAtPos);
        // the grass at the lower edge of the picture must not be cut off
        var toGrass = placementCameraHeight / (-Transform.Forward.Y + Transform.Up.Y * MathF.Tan(m_camera.fov * MathF.PI / 360));
        var clear = Clear * Vector3.Distance(Transform.Position, kickedFrom);
        if (CurrentGameMode == GameMode.GoalKick) clear = MathF.Max(clear, MathF.Max(DepthOf(Post), DepthOf(Post with { Z = -Post.Z })));
        m_camera.near = placementNear = MathF.Min(clear, .97f * toGrass);
    }

    /// <summary>Whoever stands just where the picture begins would be cut open: it begins before him.</summary>
    private void SpareMen()
    {
        var near = placementNear;
        for (var cuts = true; cuts;)
        {
            cuts = false;
            foreach (var man in aiMatch!.Players)
            {
                var depth = Vector3.Dot(man.Transform.Position + HipHeight * Vector3.UnitY - Transform.Position, Transform.Forward);
                if (!man.Owner.Active || !(MathF.Abs(depth - near) < HalfBody)) continue;
                // each man moves it once, as it only comes nearer
                near = depth - HalfBody - Gap;
                cuts = true;
            }
        }
        m_camera.near = MathF.Max(near, normalNear);
    }

    /// <param name="place">In the half of the kick.</param>
    private float DepthOf(Vector3 place) =>
        Vector3.Dot(place with { X = MathF.CopySign(place.X, kickedFrom.X) } - Transform.Position, Transform.Forward);

    /// <summary>Before a penalty only the taker and the goalkeepers are seen. In a shoot-out the others stand far away.</summary>
    private void HideOthers(int takerid)
    {
        if (aiMatch!.CurrentMatchPhase >= MatchPhase.Penalties) return;
        // a scene that runs, or comes before the kick, ends with everybody in sight
        OnTimelineOverAction = Hide;
        if (TimelineMgr.Instance is not { CurrentType: not TimelineType.None }) Hide();

        void Hide() => SetOutsidePenaltyPlayerVisable(false, takerid);
    }

    private void SetOutsidePenaltyPlayerVisable(bool visable, int takerid)
    {
        var taker = takerid >= 0 ? aiMatch!.getPlayerById(takerid)?.playerBoneHolder : null;
        // without a known taker nobody is hidden
        for (var team = 0; team < 2; team++)
        {
            var keeper = aiMatch!.KeeperOf(team)?.playerBoneHolder ?? aiMatch.Players[team, 0];
            for (var i = 0; i < aiMatch.StarterPlayerCount; i++)
                if (aiMatch.Players[team, i] is var man && man.Alive()) man.Owner.SetActive(visable || man == keeper || taker == null || man == taker);
        }
    }
}
