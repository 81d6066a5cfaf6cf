using EngineMessages;
using Google.Protobuf;
using static HV.ReplayRing;
using RingNode = System.Collections.Generic.LinkedListNode<HV.ReplayFrameData>;

namespace HV;

/// <summary>Shows shots that just missed and keeps them as highlights. The home crowd gasps at those of its team.</summary>
internal sealed class ShootReplayTrigger(MatchReplayManager mgr) : MatchReplayTrigger(mgr)
{
    /// <summary>Seconds of a set piece's highlight after the ball is out, at most after the shot, and those of a shot's after the last touch.</summary>
    private const float AfterOut = .5f, AfterShot = 2, AfterTouch = 1;

    /// <summary>So long, on the screen, a replay goes on when the shot was saved or went past.</summary>
    private const float AfterChance = 1.5f;

    /// <summary>Within so many seconds of the last touch a ball went straight out.</summary>
    private const float Deflected = 1.2f;

    private readonly MissedShots shots = new();

    /// <summary>The numbers of frames, since the ring's entries are used again: the first kick of a set piece, and its ball going out.</summary>
    private int firstKick, wentOut;

    /// <summary>Where the ball left the pitch.</summary>
    private Vector3 pos;

    private InGamePlayer? shooter;

    /// <summary>From a set piece's first kick until its ball was out, but no longer than until <see cref="Latest"/>.</summary>
    private (RingNode Start, RingNode End) SetPiece => (Before(Ring.At(firstKick), RunUp), Earlier(Latest, Over));
    private RingNode Over => Shift(Ring.At(wentOut), AfterOut);
    private RingNode Latest => Shift(Last(OpCode.ScSfxShoot, Over), AfterShot);

    private Transform? ShooterModel => shooter?.playerBoneHolder?.Transform;

    public override void CheckConstraint(OpCode code, IMessage? message)
    {
        switch (message)
        {
            case StartSetPieceEvent restart: shots.OnSetPiece(restart.Gamemode); break;
            case BallOverSideEvent over: OnBallOut((GameMode)over.SetpieceMode); break;
            case null when IsKick(code): OnKick(code == OpCode.ScSfxShoot); break;
            case null when (code == OpCode.ScSfxDeflect && shots.IsUnderWay) || (code == OpCode.ScSfxWoodwork && shots.OnWoodwork()): Gasp(); break;
        }
    }

    public override void Update(float dt) => shots.Update(dt);

    /// <summary>A ball that only rolls out after a save is not waited for.</summary>
    protected override RingNode LastShown
    {
        get
        {
            var gone = Ring.At(wentOut);
            var touched = Last(OpCode.ScLastTouchPlayer, gone);
            var saved = HasShot && IsLater(touched, Ring.Shot) && IsLater(gone, Shift(touched, Deflected));
            return Shift(saved ? touched : gone, AfterChance * SlowSpeed);
        }
    }

    private void OnKick(bool isShot)
    {
        shots.OnKick(isShot);
        if (shots.SetPiecePlayed) firstKick = Ring.NewestFrame;
        if (isShot) shooter = NearestTo(match.Ball.Position);
    }

    private void OnBallOut(GameMode restart)
    {
        var (shown, close) = shots.OnBallOut(restart, match.Ball.Position);
        if (close) Gasp();
        if (shown == MissedShots.Replay.None || mgr.Busy) return;
        pos = match.Ball.Position;
        wentOut = Ring.NewestFrame;
        StartWithOffer(shown == MissedShots.Replay.FreeKickShoot ? ReplayFreekickShoot() : NormalShoot());
    }

    private void Gasp()
    {
        if (shooter is { aiMatchTeamId: 0 }) SoundEffect.Instance.Play(SoundID.sfx_almost_goal_cheer);
    }

    private IEnumerator ReplayFreekickShoot()
    {
        mgr.WhenLeftOut = KeepSetPiece;
        yield return BeginBehindSplash(Afterglow);
        KeepSetPiece();
        var keeper = NearestTo(new Vector3(Sightlines.GoalX * Sightlines.Side(pos.X), 0, 0));
        SetUpTargetGroup(new(mgr.ManInView, 1, 0), new(mgr.BallInView, BallWeight, 0));
        yield return GoalCameraReplay(pos, SetPiece, LookTowards(keeper?.playerBoneHolder?.Transform ?? match.Ball, CheckShootSlowShot));
        yield return mgr.StopBehindSplash();
    }

    private IEnumerator NormalShoot()
    {
        mgr.WhenLeftOut = KeepShot;
        yield return BeginBehindSplash(Afterglow);
        KeepShot();
        yield return CloseRange(shooter?.databaseId ?? -1, pos, TrackingPoint(shooter));
        yield return mgr.StopBehindSplash();
    }

    private void KeepSetPiece()
    {
        var (start, end) = SetPiece;
        mgr.Highlights.SaveShootHighlight(Between(start, end), ShooterModel, Latest.Value.Ball with { Y = 0 });
    }

    private void KeepShot()
    {
        var anchor = Anchor();
        var end = Shift(Last(OpCode.ScLastTouchPlayer, Ring.Newest), AfterTouch);
        mgr.Highlights.SaveShootHighlight(Between(Before(anchor, BeforeShot), end), ShooterModel, anchor.Value.Ball with { Y = 0 });
    }
}
