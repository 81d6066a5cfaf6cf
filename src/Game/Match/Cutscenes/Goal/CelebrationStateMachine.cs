namespace HV;

/// <summary>The scorer runs to the touchline while the match's picture closes in on him, and celebrates before a camera of his own.</summary>
internal sealed class CelebrationStateMachine : Sequence
{
    private const float RunSpeed = 7, SplashSeconds = .8f, BlendSeconds = 1.5f;

    /// <summary>When he runs at the match's camera it draws back to this z and sinks, so that it does not look down on him.</summary>
    private const float CameraBack = -65, HighestCamera = 17, CameraSink = .85f;

    /// <summary>No run on the pitch takes so long.</summary>
    private const float LongestRun = 6;

    /// <summary>Metres that fill the picture's height while he runs, and when he celebrates on the ground or leaps.</summary>
    private const float RunFrame = 5.2f, StandFrame = 2.9f, LeapFrame = 3.5f;

    /// <summary>For so long his mates have him in their arms, and so far his hips are down when he kneels.</summary>
    private const float EmbraceSeconds = 1.2f, KneelDepth = .3f;

    /// <summary>They laugh with closed mouths, so a little more than a clip makes a man laugh.</summary>
    private const float MatesJoy = 140;

    private const float LeapHeight = .2f, AimHeight = 1, CameraDistance = 7, Clearance = 1.2f, DriftDegreesPerSecond = 3;

    /// <summary>From where the close camera may look, in degrees off his front; the better ones first.</summary>
    private static readonly float[] CameraDegrees = [24, -24, 40, -40];

    private readonly CelebrationRunState run;
    private readonly NormalCelebrationState celebration;
    private float drift;

    public CelebrationStateMachine(TimelinePlayerControler ctr) : base(ctr, "NormalCelebration")
    {
        Add(new TransferAIBone("trans", ctr, "run"));
        run = Add(new CelebrationRunState("run", ctr, "celebration", "celebration_sprint"));
        run.OnEnterAction = _ => CloseIn();
        run.LeadsTo("celebration", () => CurrentStateTime > LongestRun);
        celebration = Add(new NormalCelebrationState("celebration", ctr, "splash") { OnEnterAction = _ => CutToNear() });
        Add("splash", static () => ViewManager.Instance.OpenWindow(WindowID.Win_Splash)).LeadsTo(Over, () => Lasted(SplashSeconds));
    }

    private Vector3 Target { get; set; }
    private Vector3 Aim => Owner.Place with { Y = AimHeight };

    public void Start()
    {
        var spot = Schema.Rules.JoyPlace.From(new Vector2(Owner.Place.X, Owner.Place.Z));
        Target = new Vector3(spot.X, 0, spot.Y);
        run.SetPath(Target, Quaternion.Identity, RunSpeed);
        Cameras.lookAtTarget.Position = Aim;
        drift = 0;
        // it takes some frames to paint
        if (!Halvorine.IsPoorMemoryDevice()) Owner.Get<PlayerRender>()!.SwitchLod(high: true);
        Begin("trans");
    }

    public override void Update(float elapseSeconds, float realElapseSeconds)
    {
        base.Update(elapseSeconds, realElapseSeconds);
        if (!IsRunning) return;
        var target = Cameras.lookAtTarget;
        target.Position = Vector3.Lerp(target.Position, Aim, .5f);
        target.Rotation *= Ground.Yaw(drift * elapseSeconds);
        foreach (var man in Director.PlayerCtrs)
            if (man.InGamePlayer?.aiMatchTeamId == Owner.InGamePlayer!.aiMatchTeamId && man != Owner) man.Get<Mood>()?.joy = MatesJoy;
    }

    protected override void Skip()
    {
        if (Step != "splash") ChangeState("splash");
    }

    protected override void CleanUp()
    {
        Officials.Show(true);
        SceneBanners.CloseEvent();
        Owner.Get<PlayerRender>()!.SwitchLod(high: false);
    }

    private void CloseIn()
    {
        var eye = CameraSetting.ControlCamera!.Transform.Position;
        var runtowardsCamera = Vector3.Dot(Target - Owner.Place, eye - Owner.Place) > 0;
        if (runtowardsCamera) eye = new(eye.X, MathF.Min(HighestCamera, CameraSink * eye.Y), MathF.Min(CameraBack, eye.Z));
        Cameras.CloseIn(Cameras.lookAtTarget, Ground.Towards(Owner.Place, Target), RunFrame, BlendSeconds, eye);
    }

    private void CutToNear()
    {
        var clip = Owner.Clip(celebration.StartState!);
        var body = clip?.Body;
        // short legs make short steps
        var way = body is { Way: [.., var last] } ? last * Owner.Transform.LocalScale : Vector3.Zero;
        var (heading, degrees) = FreeCourse(way);
        Owner.SetPlayerTransform(Owner.Place, heading);
        if (clip != null) InviteMates(clip, Owner.Place + Vector3.Transform(way, heading));
        // one of them runs the line just there
        Officials.HideLinesman();
        Cameras.lookAtTarget.Position = Aim;
        Cameras.lookAtTarget.Rotation = heading;
        drift = -MathF.Sign(degrees) * DriftDegreesPerSecond;
        var frame = body?.Hips.Any(static hips => hips.Y > LeapHeight) == true ? LeapFrame : StandFrame;
        var near = Cameras.scorer;
        near.offset = Vector3.UnitZ.Turned(degrees) * CameraDistance;
        near.fov = CutsceneCameras.FovFor(frame, CameraDistance);
        near.lookOffset = Vector3.UnitY * (frame * .37f - AimHeight);
        Cameras.Show(near);
    }

    /// <summary>They come to where his clip ends.</summary>
    private void InviteMates(AnimationClip clip, Vector3 end)
    {
        if (clip.Body is not { Facing: [.., var facing], Hips: [.., var hips] }) return;
        var front = Vector3.Transform(Vector3.UnitZ, Owner.Transform.Rotation * facing);
        SoccerMatchAI.GatherMates(end, front, clip.Length - EmbraceSeconds, onKnees: hips.Y < -KneelDepth);
    }

    /// <summary>The least turn off his course with which he and the camera before him stay clear of the boards and of other men.</summary>
    private (Quaternion Heading, float CameraDegrees) FreeCourse(Vector3 way)
    {
        const float step = 10;
        for (var tries = 0; tries < 360 / step; tries++)
        {
            var heading = Owner.Transform.Rotation * Ground.Yaw((tries + 1) / 2 * (tries % 2 == 0 ? step : -step));
            var end = Owner.Place + Vector3.Transform(way, heading);
            foreach (var degrees in CameraDegrees)
            {
                var first = end + Vector3.Transform(Vector3.UnitZ.Turned(degrees), heading) * CameraDistance;
                var last = end + Vector3.Transform(Vector3.UnitZ.Turned(degrees / 2), heading) * CameraDistance;
                if (Ground.IsFree(first) && Ground.IsFree(last) && IsEmpty(Owner.Place, end) && IsEmpty(end, first)) return (heading, degrees);
            }
        }
        return (Ground.Facing(Owner.Place, Vector3.Zero), CameraDegrees[0]);
    }

    /// <summary>Nobody stands beside the line between two places.</summary>
    private bool IsEmpty(Vector3 from, Vector3 to)
    {
        var way = Ground.Towards(from, to);
        return !Director.PlayerCtrs.Exists(other =>
        {
            var offset = other.Place - from;
            var ahead = Vector3.Dot(offset, way);
            return other != Owner && ahead > 0 && ahead < Vector3.Distance(from, to) && (offset - way * ahead).Length() < Clearance;
        });
    }
}
