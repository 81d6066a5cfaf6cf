namespace HV;

/// <summary>Cuts between the shots of cutscenes: the recorded moves of the cutscene camera, and virtual cameras that watch somebody.</summary>
public sealed class CutsceneCameras : Component
{
    private const float MatchViewSeconds = .05f;

    /// <summary>A man as near as this to the target is the target himself.</summary>
    private const float Himself = .5f;

    public Animator TimelineCamera = null!;
    public CameraCrane crane = null!;
    public CameraBrain brain = null!;
    public Transform lookAtTarget = null!;
    public TargetGroup group = null!;

    /// <summary>The match's view, and the one that goes from there down to a man.</summary>
    public VirtualCamera matchView = null!, swoop = null!;

    public VirtualCamera scorer = null!, substitution = null!, substitution2 = null!, foul = null!, champion = null!, injured = null!;

    /// <summary>It stands before them so far that none of their parts is left in the picture.</summary>
    private const float ClearOfStands = .3f;

    private VirtualCamera? live;

    private float swoopAt, swoopSeconds;

    /// <summary>The match's picture goes on, and hangs above the stands still.</summary>
    public bool LeavesStands
    {
        get
        {
            var eye = TimelineCamera.Transform.Position;
            return live == matchView || live == swoop && Vector3.Distance(eye, Ground.BeforeTheStands(eye)) > ClearOfStands;
        }
    }

    /// <summary>The angle of view in which so many metres fill the picture's height at this distance.</summary>
    public static float FovFor(float metres, float distance) => float.RadiansToDegrees(2 * MathF.Atan(metres / 2 / distance));

    /// <summary>Cuts to a recorded move. It stands in the stadium's axes until the crane is put elsewhere.</summary>
    public CameraCrane PlayCameraAnimation(string anim)
    {
        Switch(null);
        SetCameraAnimationEnable(true);
        TimelineCamera.Play(anim);
        crane.StandAt(Vector3.Zero);
        return crane;
    }

    public void SetCameraAnimationEnable(bool enable) => TimelineCamera.Enabled = enable;

    /// <summary>Goes over to a virtual camera, by a cut unless seconds are given.</summary>
    public void Show(VirtualCamera camera, Vector3? from = null, float blendSeconds = 0)
    {
        if (from is { } place) camera.Transform.Position = place;
        brain.Blend = CameraBlend.EaseInOut(blendSeconds);
        Switch(camera);
        SetCameraAnimationEnable(false);
    }

    /// <summary>Takes over the match's picture without a cut and goes down to a man, until so many metres fill its height.</summary>
    /// <param name="course">Which way he goes.</param>
    /// <param name="from">Where the way down begins; else at the match camera.</param>
    public void CloseIn(Transform target, Vector3 course, float metres, float seconds, Vector3? from = null)
    {
        var match = CameraSetting.ControlCamera!;
        matchView.Transform.Rotation = match.Transform.Rotation;
        matchView.fov = match.fov;
        Show(matchView, match.Transform.Position);
        swoop.Transform.Position = from ?? match.Transform.Position;
        swoop.lookAt = target;
        var way = swoop.Get<CameraSwoop>()!;
        way.metres = metres;
        way.ChooseSide(target.Position.Flat(), course, match.Transform.Position, OthersThan(target.Position.Flat()));
        swoopSeconds = seconds;
        swoopAt = Clock.Now + MatchViewSeconds;
    }

    /// <summary>The cameras that look at the group keep so many metres round this in the picture.</summary>
    public void Watch(Transform target, float radius)
    {
        group.Targets.Add(new CameraTarget(target, 1, radius));
        group.Owner.SetActive(true);
    }

    public void WatchNobody()
    {
        group.Targets.Clear();
        group.Owner.SetActive(false);
    }

    /// <summary>As between two cutscenes.</summary>
    public void Rest()
    {
        live?.Owner.SetActive(false);
        live = null;
        LeaveOutAsInPlay();
        brain.Blend = CameraBlend.Cut;
        WatchNobody();
        crane.Rest();
        crane.StandAt(Vector3.Zero);
        SetCameraAnimationEnable(true);
    }

    protected override void Update()
    {
        if (live == matchView && Clock.Now >= swoopAt) Show(swoop, blendSeconds: swoopSeconds);
        LeaveOutAsInPlay();
    }

    /// <summary>The benches don't appear in the middle of a picture, nor stand between the camera and a man.</summary>
    private void LeaveOutAsInPlay() =>
        TimelineCamera.Get<Camera>()?.cull = live == matchView && CameraSetting.ControlCamera is { } match ? match.cull
            : live == swoop ? CameraSetting.SeenFrom(TimelineCamera.Transform.Position)
            : -1;

    private List<Vector3> OthersThan(Vector3 man) =>
        [.. from other in Get<TimelineMgr>()!.PlayerCtrs
            where other.Owner.Active && Vector3.Distance(other.Place, man) > Himself
            select other.Place];

    private void Switch(VirtualCamera? camera)
    {
        Get<TimelineMgr>()!.SwitchCamera(TimelineMgr.CameraMode.Timeline);
        live?.Owner.SetActive(false);
        live = camera;
        live?.Owner.SetActive(true);
        LeaveOutAsInPlay();
    }
}
