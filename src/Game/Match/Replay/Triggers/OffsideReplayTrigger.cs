using EngineMessages;
using Google.Protobuf;
using static HV.ReplayRing;

namespace HV;

/// <summary>
/// Shows an offside from the place of the match camera. The picture is held at the pass with the line drawn, and turns from the ball to the runner:
/// with both in it they would be small.
/// </summary>
internal sealed class OffsideReplayTrigger(MatchReplayManager mgr) : MatchReplayTrigger(mgr)
{
    private const float BeforePass = .5f, AfterCall = .15f, LineSeconds = 1.5f;

    /// <summary>So long after the engine a runner's body gets to a place. In a picture of the pass itself he would still seem to be onside.</summary>
    private const float BodyLag = .09f;

    /// <summary>The shade's mesh is a square with sides of this length.</summary>
    private const float ShadeSize = 10;

    private const float PitchWidth = 72, LineAside = .05f, LineHeight = .06f, ShadeHeight = .01f;

    /// <summary>With the ball so near the line it does not tell on which side the goal lies.</summary>
    private const float Level = 2;

    /// <summary>The x of the line, and the number of the frame in which the ball was played.</summary>
    private float posX;
    private int time;

    private Transform player = null!;

    public override void CheckConstraint(OpCode code, IMessage? message)
    {
        if (code != OpCode.ScOffside || message is not FloatValues { Values: [var line, var frame, ..] } || mgr.Busy) return;
        posX = line;
        time = (int)frame;
        player = TrackingPoint(NearestTo(match.Ball.Position));
        if (StartWithOffer(Replay())) mgr.EndRecording(AfterCall);
    }

    public override void Reset()
    {
        base.Reset();
        mgr.offsideLine.Owner.SetActive(false);
        mgr.mainCamera.cull = -1;
        match.GetAIMatchListener<HideByDistance>()?.KeepsFaded = false;
    }

    private IEnumerator Replay()
    {
        yield return BeginBehindSplash(Afterglow);
        var end = Shift(Last(OpCode.ScOffside, Ring.Newest), AfterCall);
        var pass = FindKeyFramLast(end, entry => entry.frame.FrameCount <= time);
        if (pass == end) Log.Error($"===offsideReplay=={time}==={Ring.messages.First!.Value.frame.FrameCount}=={Ring.Newest.Value.frame.FrameCount}");
        else
        {
            var start = Before(pass, BeforePass);
            var seen = Shift(pass, BodyLag);
            // the first picture is aimed at where the ball is in it
            match.UpdateReplayFrame(start.Value.frame, lerp_t: 1, match);
            TakeMatchCamerasPlace(pass.Value.Ball);
            yield return mgr.DoReplay(start, end, eAction: next => next == seen ? ShowLine() : null);
        }
        yield return mgr.StopBehindSplash();
    }

    /// <summary>What stands in the match camera's way must give way here too.</summary>
    private void TakeMatchCamerasPlace(Vector3 pass)
    {
        var view = CameraSetting.ControlCamera!;
        mgr.ReplaySpeed = SlowSpeed;
        Cut(mgr.offsideCamera, CameraSetting.Instance!.PlaceToSee(pass));
        LookAt(match.Ball);
        mgr.mainCamera.cull = view.cull;
        match.GetAIMatchListener<HideByDistance>()?.KeepsFaded = true;
    }

    private IEnumerator ShowLine()
    {
        var ahead = posX - match.Ball.Position.X;
        var side = Sightlines.Side(MathF.Abs(ahead) < Level && posX != 0 ? posX : ahead);
        var x = posX + LineAside * side;
        mgr.offsideLine.Owner.SetActive(true);
        mgr.offsideLine.SetPoints([new(x, LineHeight, -PitchWidth / 2), new(x, LineHeight, PitchWidth / 2)]);
        var depth = MathF.Abs(Sightlines.GoalX * side - x);
        var shade = mgr.offsideLine.Owner.Children[0].Transform;
        shade.LocalScale = new Vector3(depth / ShadeSize, 1, PitchWidth / ShadeSize);
        shade.LocalPosition = new Vector3(posX + depth / 2 * side, ShadeHeight, 0);
        LookAt(player);
        yield return MatchReplayManager.WaitPlay(LineSeconds);
    }

    private void LookAt(Transform target)
    {
        mgr.offsideCamera.lookAt = target;
        mgr.offsideCamera.keep = [target];
    }
}
