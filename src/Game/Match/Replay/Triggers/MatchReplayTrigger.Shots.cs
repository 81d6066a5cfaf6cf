using static HV.ReplayRing;
using RingNode = System.Collections.Generic.LinkedListNode<HV.ReplayFrameData>;

namespace HV;

// Each camera shot is a routine of one pass. Its side position is where the ball left the pitch.
internal abstract partial class MatchReplayTrigger
{
    protected const float SlowSpeed = .5f, BallWeight = 1.5f;

    /// <summary>The low cameras show a shot only when it came from before the goal, and from so long before it.</summary>
    protected const float LeastFrontal = .5f, BeforeShot = 1.5f;

    /// <summary>A camera that went higher with the ball would show the sky and nobody.</summary>
    private const float HighestView = 2.5f, Steepest = .3f;

    /// <summary>So many metres a second target draws a camera from the first: halfway between two that are far apart lies nothing but grass.</summary>
    private const float LongestDraw = 4;

    /// <summary>After a near miss the camera behind the goal turns no farther aside than this from the goal's middle: there is only grass.</summary>
    private const float BesideGoal = 6;

    /// <summary>A ball that goes out farther aside than this from the goal's middle is followed all the way: nothing happens at the goal.</summary>
    private const float FarFromGoal = 10;

    /// <summary>
    /// A set piece farther aside than this is taken by a man who is alone there. Until he kicks the lens shows so many metres of height at him;
    /// in so many frames of play it opens.
    /// </summary>
    private const float Wing = 20, TakersSpan = 4.5f, OpeningFrames = 40;

    private const float CloseSpeed = .6f, SlowsBefore = .3f, AfterOut = .15f, BallRadius = 1.2f;

    /// <summary>Beyond the boards behind a goal, a low camera on the pitch sees the ball only between these heights.</summary>
    private const float BoardsX = 59, BoardsTop = 1, PictureTop = 5;

    /// <summary>Both for the goal at positive x; the second for a ball that went out at positive z.</summary>
    private static readonly Vector3 AboveCircle = new(-15, 15, 0), BesidePost = new(57.8f, 1, 10);

    private readonly float goalSpan = mgr.goalCamera.span;

    protected IEnumerator CloseRange(int goalPlayerId, Vector3 sidelinePosition, Transform goalPlayer) =>
        Rng.Shared.Range(0, 2) == 1 ? GoalpostCameraReplay(goalPlayer, sidelinePosition) : PlayerBackCameraReplay(goalPlayerId, sidelinePosition, goalPlayer);

    /// <summary>Whether the low cameras may show the last shot.</summary>
    protected bool IsFrontal(Vector3 sidelinePosition) => HasShot && Sightlines.Frontal(Anchor().Value.Ball, sidelinePosition) >= LeastFrontal;

    protected IEnumerator GoalCameraReplay(Vector3 sidelinePosition, Transform shootPlayer, float offset)
    {
        SetUpTargetGroup(new(mgr.BallInView, BallWeight, 0), new(mgr.ManInView, 1, 0));
        var follow = LookAtWeightLerp(target: 1, rate: .05f, least: .2f);
        return GoalCameraReplay(sidelinePosition, CalculateGoalReplayRange(Ring, offset), LookTowards(shootPlayer, follow));
    }

    protected IEnumerator GoalCameraReplay(Vector3 sidelinePosition, (RingNode Start, RingNode End) range, Action<RingNode> onStep)
    {
        var camera = mgr.goalCamera;
        var place = camera.Transform.LocalPosition;
        var lastTouch = Last(OpCode.ScLastTouchPlayer, range.End);
        var followed = MathF.Abs(sidelinePosition.Z) > FarFromGoal;
        var waits = MathF.Abs(range.Start.Value.Ball.Z) > Wing && LiesStill(range.Start);
        var opened = waits ? 0f : 1;
        return Film(camera, place with { X = MathF.Abs(place.X) * Sightlines.Side(sidelinePosition.X) }, range, Follow, waits ? [mgr.ManInView] : []);

        void Follow(RingNode node)
        {
            onStep(node);
            if (waits && !LiesStill(node))
            {
                waits = false;
                camera.keep = [mgr.BallInView];
            }
            if (waits) mgr.ManInView.Position = mgr.ManAtBall;
            else opened = MathF.Min(opened + 1 / OpeningFrames, 1);
            camera.span = float.Lerp(TakersSpan, goalSpan, opened);
            var ball = mgr.BallInView.Position;
            var untilOut = Sightlines.GoalX - MathF.Abs(ball.X);
            var aside = followed || IsLater(lastTouch, node) ? float.PositiveInfinity : BesideGoal + MathF.Max(0, untilOut);
            var aim = new Vector3(FixedCameras.FromBehind(ball.X), ball.Y, Math.Clamp(ball.Z, -aside, aside));
            if (!followed && (untilOut < 0 || aim.Z != ball.Z)) camera.keep = [];
            camera.lookOffset = (aim - ball) * opened;
        }
    }

    protected IEnumerator KickoffCircleCameraReplay(Vector3 sidelinePosition)
    {
        var side = Sightlines.Side(sidelinePosition.X);
        var end = Shift(Ring.Newest, GoalEndOffset);
        var inThisHalf = RemoveNeedless(Shift(end, -BuildUp), end, entry => Sightlines.Side(entry.Ball.X) != side);
        SetUpTargetGroup(new(GetSuitableGoalnet(sidelinePosition.X), 0, 1), new(mgr.BallInView, 1, .5f));
        return Film(mgr.kickoffCircle, AboveCircle with { X = AboveCircle.X * side }, (RemoveNeedless(inThisHalf, end), end), CheckShootSlowShot);
    }

    protected IEnumerator PlayerBackCameraReplay(int goalPlayerId, Vector3 sidelinePosition, Transform goalPlayer)
    {
        if (!IsFrontal(sidelinePosition)) return GoalCameraReplay(sidelinePosition, goalPlayer, GoalEndOffset);
        var place = ClearView(goalPlayerId, Sightlines.Side(sidelinePosition.X), Sightlines.Behind, mgr.playersPosition);
        var end = Earlier(OutOfSight(), LastShown);
        HideCrossing(new Rehearsal(mgr, Before(Anchor(), BeforeShot), end), place, match.getPlayerByClubPlayerId(goalPlayerId));
        return FilmClose(mgr.playerBackCamera, place, goalPlayer, end);
    }

    /// <summary>A place from which a man is seen; whoever would stand at the lens is hidden until the replay ends.</summary>
    protected Vector3 ClearView(int playerId, int side, IEnumerable<int> turns, Dictionary<int, Vector3> playersPosition)
    {
        if (!playersPosition.TryGetValue(playerId, out var man))
            man = (match.getPlayerByClubPlayerId(playerId)?.playerBoneHolder?.Transform ?? match.Ball).Position;
        var (place, hidden) = Sightlines.Search(man, side, turns, playersPosition);
        foreach (var id in hidden) match.getPlayerByClubPlayerId(id)?.playerBoneHolder?.Owner.SetActive(false);
        // the search knows only the players, and the referee likes to stand just there
        match.GetAIMatchListener<OfficialsUpdater>()?.Show(false);
        return place;
    }

    /// <summary>Nobody runs through the picture close to the lens.</summary>
    /// <param name="shown">Those whom the replay is about. The camera follows the first.</param>
    protected void HideCrossing(Rehearsal rehearsal, Vector3 camera, params InGamePlayer?[] shown)
    {
        if (shown[0] is not { } first) return;
        foreach (var id in Sightlines.Crossing(camera, first.databaseId, rehearsal.Moments))
            if (match.getPlayerByClubPlayerId(id) is { } other && !shown.Contains(other)) other.playerBoneHolder?.Owner.SetActive(false);
    }

    protected void SetUpTargetGroup(CameraTarget first, CameraTarget second)
    {
        mgr.TargetGroup.Targets.Clear();
        mgr.TargetGroup.Targets.AddRange(first, second);
        mgr.TargetGroup.Owner.SetActive(true);
    }

    /// <summary>Places the second target of a camera that follows the ball.</summary>
    protected Action<RingNode> LookTowards(Transform man, Action<RingNode> onStep) => node =>
    {
        mgr.ManInView.Position = Near(mgr.BallInView.Position, man.Position);
        onStep(node);
    };

    protected void CheckShootSlowShot(RingNode node)
    {
        if (Shift(node, SlowsBefore).Value.Has(OpCode.ScSfxShoot)) mgr.ReplaySpeed = SlowSpeed;
    }

    /// <summary>Puts a camera on the air, which looks at the target group.</summary>
    /// <param name="kept">Stay in the picture.</param>
    protected void Cut(VirtualCamera camera, Vector3 place, params Transform[] kept)
    {
        camera.Transform.Position = place;
        camera.lookAt = mgr.TargetGroup.Transform;
        camera.keep = kept;
        TimelineMgr.Instance?.SwitchCamera(TimelineMgr.CameraMode.Replay);
        camera.Owner.SetActive(true);
    }

    /// <summary>Nobody has kicked the ball yet.</summary>
    private static bool LiesStill(RingNode node)
    {
        const float soon = .05f, still = .02f;
        return Vector3.Distance(node.Value.Ball, Shift(node, soon).Value.Ball) < still;
    }

    private IEnumerator GoalpostCameraReplay(Transform goalPlayer, Vector3 sidelinePosition)
    {
        if (!IsFrontal(sidelinePosition)) return GoalCameraReplay(sidelinePosition, goalPlayer, GoalEndOffset);
        var place = BesidePost * new Vector3(Sightlines.Side(sidelinePosition.X), 1, Sightlines.Side(sidelinePosition.Z));
        return FilmClose(mgr.goalpostCamera, place, goalPlayer, Shift(Last(OpCode.SNotifyOverSideEvent, Ring.Newest), AfterOut));
    }

    /// <summary>When a shot that missed is lost beyond the boards; the newest frame for any other.</summary>
    private RingNode OutOfSight()
    {
        var node = Anchor();
        while (node.Next is { } next && (MathF.Abs(node.Value.Ball.X) < BoardsX || node.Value.Ball.Y is > BoardsTop and < PictureTop)) node = next;
        return node;
    }

    private IEnumerator FilmClose(VirtualCamera camera, Vector3 place, Transform goalPlayer, RingNode end)
    {
        SetUpTargetGroup(new(goalPlayer, 1, 0), new(mgr.BallInView, BallWeight, BallRadius));
        mgr.ReplaySpeed = CloseSpeed;
        var follow = LookAtWeightLerp(target: 0, rate: .4f, least: .01f);
        var shot = false;
        return Film(camera, place, (Before(Anchor(), BeforeShot), end), FollowShot, goalPlayer);

        void FollowShot(RingNode node)
        {
            if (node.Value.Has(OpCode.ScSfxShoot))
            {
                shot = true;
                camera.keep = [mgr.BallInView];
            }
            // until then he is waited with for the ball
            if (!shot) mgr.BallInView.Position = Near(goalPlayer.Position, mgr.BallInView.Position);
            follow(node);
        }
    }

    private static Vector3 Near(Vector3 first, Vector3 second) => first + (second - first) * MathF.Min(1, LongestDraw / Vector3.Distance(first, second));

    /// <param name="alsoKept">Stays in the picture beside the ball.</param>
    private IEnumerator Film(
        VirtualCamera camera, Vector3 place, (RingNode Start, RingNode End) range, Action<RingNode> onStep, params Transform[] alsoKept)
    {
        Cut(camera, place, [mgr.BallInView, .. alsoKept]);
        // the first picture is aimed at where ball and men are in it
        match.UpdateReplayFrame(range.Start.Value.frame, lerp_t: 1, match);
        Follow(range.Start);
        yield return mgr.DoReplay(range.Start, Earlier(range.End, LastShown), Follow);
        camera.Owner.SetActive(false);
        mgr.ReplaySpeed = 1;

        void Follow(RingNode node)
        {
            var ball = node.Value.Ball;
            var steepest = place.Y + Steepest * Vector3.Distance(place.Flat(), ball.Flat());
            mgr.BallInView.Position = ball with { Y = MathF.Min(ball.Y, MathF.Min(steepest, HighestView)) };
            onStep(node);
        }
    }

    /// <summary>Slows down for the shot; from then on the camera leaves the shooter, by this rate a frame, and goes with the ball.</summary>
    private Action<RingNode> LookAtWeightLerp(int target, float rate, float least)
    {
        var targets = mgr.TargetGroup.Targets;
        var fading = false;
        return node =>
        {
            CheckShootSlowShot(node);
            fading |= node.Value.Has(OpCode.ScSfxShoot);
            if (!fading) return;
            targets[target] = targets[target] with { Weight = targets[target].Weight * (1 - rate) };
            fading = targets[target].Weight > least;
        };
    }

    private Transform GetSuitableGoalnet(float x) => (Array.Find(match.GoalNets, net => net.Transform.Position.X * x > 0) ?? match.GoalNets[0]).Transform;
}
