namespace HV;

/// <summary>The cameras that stand round the pitch. One at a time shows, and turns and zooms after the ball.</summary>
internal sealed class FixedCameras(MatchReplayManager mgr)
{
    private const float Nearest = 20, BoxFrom = 38.5f, BoxHalfWidth = 20.15f;

    /// <summary>The lens shows so many metres of height at the ball, within these angles.</summary>
    private const float Span = 9, Narrowest = 9, Widest = 60;

    /// <summary>Metres above the grass between which the middle of the picture stays: with a high ball the lens opens.</summary>
    private const float MansMiddle = 1, Highest = 3;

    /// <summary>The ball stays within this share of the way from the middle of the picture to its edge.</summary>
    private const float Safe = .7f;

    private const float GoalLine = 55;

    /// <summary>A camera behind a goal turns to no place farther than this from the halfway line: it would film the backs of the boards.</summary>
    private const float FarthestFromBehind = 51;

    /// <summary>So much of the way the lens goes in each picture to have the man in it who is nearest to the ball.</summary>
    private const float OpeningRate = .08f;

    private int currentRandomIndex = -1;
    private Vector3 lastBallPos;

    /// <summary>Radians from the middle of the picture to that man.</summary>
    private float manAside;

    public Camera? selectCamera { get; private set; }

    private Vector3 Ball => mgr.match.Ball.Position;

    /// <summary>Another camera than the last, not too near the focus, and none beside the goal for a scene in the box; else the first.</summary>
    public static int Choose(IReadOnlyList<Camera> row, Vector3 focus, int last, Rng rng)
    {
        var inBox = MathF.Abs(focus.X) >= BoxFrom && MathF.Abs(focus.Z) <= BoxHalfWidth;
        List<int> candidates = [.. Enumerable.Range(0, row.Count).Where(i => i != last && Fits(row[i]))];
        return candidates.Count == 0 ? 0 : rng.Pick(candidates);

        bool Fits(Camera camera) =>
            ((camera.Transform.Position - focus) with { Y = 0 }).Length() > Nearest && !(inBox && camera.Owner.Name is ("Goal_Left" or "Goal_Right"));
    }

    /// <summary>Where a camera behind a goal looks for a ball at this x.</summary>
    public static float FromBehind(float x) => Math.Clamp(x, -FarthestFromBehind, FarthestFromBehind);

    public void StartReplayCamera(Vector3 focus, Rng rng)
    {
        StopRelayCamera();
        // every camera that is on costs a whole picture
        TimelineMgr.Instance?.SwitchCamera(TimelineMgr.CameraMode.Replay);
        mgr.mainCamera.Owner.SetActive(false);
        var row = focus.X > 0 ? mgr.cameras : mgr.camerasMirror;
        currentRandomIndex = Choose(row, focus, currentRandomIndex, rng);
        selectCamera = row[currentRandomIndex];
        selectCamera.Owner.SetActive(true);
        UpdateCamera(smooth: false);
    }

    public void UpdateCamera(bool smooth)
    {
        if (selectCamera is not { } camera) return;
        var target = Target(camera);
        lastBallPos = smooth ? Vector3.Lerp(lastBallPos, target, .5f) : target;
        camera.Transform.LookAt(lastBallPos);
        var nearest = Aside(camera, mgr.ManAtBall);
        manAside = smooth ? float.Lerp(manAside, nearest, OpeningRate) : nearest;
        // a long pass would fly over nothing but grass
        var half = MathF.Max(MathF.Atan(Span / 2 / Vector3.Distance(Ball, camera.Transform.Position)), MathF.Max(Aside(camera, Ball), manAside) / Safe);
        camera.fov = Math.Clamp(float.RadiansToDegrees(2 * half), Narrowest, Widest);
    }

    public void StopRelayCamera()
    {
        selectCamera?.Owner.SetActive(false);
        selectCamera = null;
    }

    private static float Aside(Camera camera, Vector3 place) =>
        MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(place - camera.Transform.Position), camera.Transform.Forward), -1, 1));

    private Vector3 Target(Camera camera)
    {
        var isBehind = MathF.Abs(camera.Transform.Position.X) > GoalLine;
        return new(isBehind ? FromBehind(Ball.X) : Ball.X, Math.Clamp(Ball.Y - MansMiddle, MansMiddle, Highest), Ball.Z);
    }
}
