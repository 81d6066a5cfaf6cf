using Google.Protobuf;
using static HV.ReplayRing;
using RingNode = System.Collections.Generic.LinkedListNode<HV.ReplayFrameData>;

namespace HV;

/// <summary>Watches the match for one kind of scene and has it shown again.</summary>
internal abstract partial class MatchReplayTrigger(MatchReplayManager mgr)
{
    /// <summary>A goal is shown from so long before its end, which lies this far before the newest frame.</summary>
    protected const float BuildUp = 6, GoalEndOffset = -.45f;

    /// <summary>A set piece is shown from so long before its kick.</summary>
    protected const float RunUp = 1;

    /// <summary>Play is seen to stop for so long before the wipe comes.</summary>
    protected const float Afterglow = .75f;

    private const int MiddleBone = 2;

    protected MatchReplayManager mgr { get; } = mgr;
    protected TestSample match => mgr.match;
    protected ReplayRing Ring => mgr.Ring;

    /// <summary>No shot of a replay goes on beyond this.</summary>
    protected virtual RingNode LastShown => Ring.Newest;

    /// <summary>The last attack had a shot. After an earlier one somebody ran on with the ball, far from the shooter.</summary>
    protected bool HasShot => Anchor().Value.Has(OpCode.ScSfxShoot);

    /// <summary>Gets each message that the ring is tagged with, after it was.</summary>
    public abstract void CheckConstraint(OpCode code, IMessage? message);

    /// <summary>Each step of the running match.</summary>
    public virtual void Update(float dt) { }

    /// <summary>A replay has ended, whichever trigger began it.</summary>
    public virtual void Reset()
    {
        foreach (var camera in (VirtualCamera[])[mgr.goalCamera, mgr.kickoffCircle, mgr.goalpostCamera, mgr.playerBackCamera, mgr.offsideCamera])
            camera.Owner.SetActive(false);
        mgr.TargetGroup.Owner.SetActive(false);
        mgr.ReplaySpeed = 1;
        if (TimelineMgr.Instance is { currentMode: TimelineMgr.CameraMode.Replay } director) director.SwitchCamera(TimelineMgr.CameraMode.Game);
    }

    /// <summary>The attack that led to a goal: from its corner, free kick or penalty, else from the last restart.</summary>
    internal static (RingNode Start, RingNode End) CalculateGoalReplayRange(ReplayRing ring, float endOffset)
    {
        var end = Shift(ring.Newest, endOffset);
        var early = Shift(end, -BuildUp);
        var kick = FindKeyFramLast(end, static entry => entry.events is { eventType: not ReplayFrameDetailData.NoKick });
        return (kick != end && IsLater(kick, early) ? Before(kick, RunUp) : RemoveNeedless(early, end), end);
    }

    /// <summary>So many seconds earlier, but not before the men were put in place for a restart that was taken quickly.</summary>
    protected static RingNode Before(RingNode moment, float seconds) => RemoveNeedless(Shift(moment, -seconds), moment);

    protected static bool IsKick(OpCode code) => code is OpCode.ScSfxShortPass or OpCode.ScSfxHighPass or OpCode.ScSfxShoot or OpCode.ScSfxLongPass;

    /// <summary>What a camera looks at to follow a man: his chest, or the ball when he has no model.</summary>
    protected Transform TrackingPoint(InGamePlayer? player) =>
        player?.playerBoneHolder?.body[MiddleBone].Owner.Children is [var chest, ..] ? chest.Transform : match.Ball;

    protected InGamePlayer? NearestTo(Vector3 point) => match.GetNearestGamePlayerToPosition(point, ignoreBallCarrier: false);

    /// <summary>Starts a replay with an offer, unless another has the picture.</summary>
    protected bool StartWithOffer(IEnumerator replay)
    {
        if (!mgr.TryStart(replay)) return false;
        mgr.ShowVideoBtn();
        TestSample.MarkShowInterstitialAfterReplay();
        return true;
    }

    protected IEnumerator BeginBehindSplash(float wait)
    {
        yield return MatchReplayManager.WaitPlay(wait);
        yield return MatchReplayManager.WaitSplash();
        mgr.BeginReplay();
    }

    /// <summary>The last shot, but no earlier than a whole attack ago.</summary>
    protected RingNode Anchor() => Later(Shift(Ring.Newest, -BuildUp), Ring.Shot);
}
