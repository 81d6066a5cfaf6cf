using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>Records the match and shows stretches of it again. Its triggers decide what is shown and from where.</summary>
public sealed partial class MatchReplayManager : MatchListener, ReplayHandler
{
    /// <summary>Recording goes on so long after a goal.</summary>
    public const float celebrateDuration = 1.2f;

    /// <summary>A skip in the first moment is a kick that came too late.</summary>
    private const float SkipDelay = .5f;

    private static readonly OpCode[] Tagged =
    [
        OpCode.MatchScoreChanged, OpCode.SNotifyStartSetPieceEvent, OpCode.ScSfxShortPass, OpCode.ScSfxHighPass, OpCode.ScSfxLongPass,
        OpCode.ScSfxShoot, OpCode.SNotifyOverSideEvent, OpCode.SNotifyFoulEvent, OpCode.ScOffside, OpCode.ScLastTouchPlayer,
        OpCode.ScSfxWoodwork, OpCode.ScSfxDeflect, OpCode.ScCelebration,
    ];

    /// <summary>Lies over a replay, with its skip button and its offers.</summary>
    public SceneObject uiRoot = null!;
    public Button btnShowSkip = null!;
    public VideoOffers offers = null!;

    /// <summary>The fixed cameras for a ball in the half of positive x, and in the other.</summary>
    public Camera[] cameras = [], camerasMirror = [];

    public TestSample _msgCenter = null!;

    /// <summary>Shows what the virtual cameras see.</summary>
    public Camera mainCamera = null!;
    public VirtualCamera goalCamera = null!, kickoffCircle = null!, goalpostCamera = null!, playerBackCamera = null!, offsideCamera = null!;
    public TargetGroup TargetGroup = null!;
    public LineRenderer offsideLine = null!;

    private readonly List<MatchReplayTrigger> replayTriggers = [];
    private FoulReplayTrigger foulTrigger = null!;
    private FixedCameras fixedCameras = null!;

    /// <summary>The routine of the replay that waits or plays.</summary>
    private Routine? co;

    private RestartHold hold = new();
    private Phase phase;
    private float skipCountdown;
    private bool needChangeVideoType;

    /// <summary>The period's last whistle has come, and the next one has not begun.</summary>
    private bool periodOver;

    /// <summary>The last frame before somebody was sent off or replaced: up to it the models stood for other men.</summary>
    private int lineUpChangedAt = -1;

    /// <summary>Later frames are left out until the replay is over.</summary>
    private int lastRecorded = int.MaxValue;

    private enum Phase { None, Waiting, Playing, Ending }

    /// <summary>The camera that the director switches to for a replay.</summary>
    public static Camera? Camera { get; private set; }

    public ReplayRing Ring { get; } = new();
    public ReplayStep step { get; private set; }

    /// <summary>Of the running pass; 1 is the speed of play.</summary>
    public float ReplaySpeed { get; set; } = 1;

    /// <summary>What cameras follow in place of the ball, as far up as they go with it.</summary>
    internal Transform BallInView => field ??= new SceneObject("ballInView", TargetGroup.Owner.Parent).Transform;

    /// <summary>Draws such a camera a little towards a man.</summary>
    internal Transform ManInView => field ??= new SceneObject("manInView", TargetGroup.Owner.Parent).Transform;

    /// <summary>Where the man stands who is nearest to the ball of the frame that is shown.</summary>
    internal Vector3 ManAtBall => match.Players.Cast<PlayerBoneHolder>().Where(static man => man.Owner.Active)
        .Select(static man => man.Transform.Position).MinBy(place => Vector3.DistanceSquared(place, match.Ball.Position));

    /// <summary>Starts the replay that waits for the end of a celebration.</summary>
    public Action? ReplayAction { get; set; }

    /// <summary>Runs when the user leaves out the replay that waits.</summary>
    internal Action? WhenLeftOut { get; set; }

    /// <summary>Where everybody stood at the last shot, by database id.</summary>
    public Dictionary<int, Vector3> playersPosition { get; } = [];

    /// <summary>A replay waits, plays or ends.</summary>
    public bool Busy => phase != Phase.None || step != ReplayStep.Recording;

    /// <summary>The user may call for the last seconds now.</summary>
    public bool CanShowRing => !Busy && Ring.messages.Count > 0 && TimelineMgr.Instance is not { CurrentType: not TimelineType.None };

    internal TestSample match => _msgCenter;
    internal HighlightRecorder Highlights { get; private set; } = null!;

    public override IEnumerable<OpCode> FocusOpcode() =>
        [.. Tagged, OpCode.ScSfxCollision, OpCode.ScSfxHalfTime, OpCode.ScSfxFullTime, OpCode.ScSendOff, OpCode.SwitchPlayer];

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        SoccerMatchAI.OnPrepareSetPieceOver += OnPrepareSetPieceOver;
        btnShowSkip.onClick.Add(SkipReplay);
        offers.OnTaken += OnOfferTaken;
        if (TimelineMgr.Instance is { } director)
        {
            director.OnTimelineOver += OnTimelineOver;
            hold = director.Hold;
        }
        _msgCenter.OnReplayBtnClilk += DebugReplay;
        _msgCenter.StateChangeEvent += OnMatchState;
        ShowOverlay(false);
        ReplayRing.Reserve();
        Highlights = new HighlightRecorder(_msgCenter, match.Fixture);
        fixedCameras = new FixedCameras(this);
        foulTrigger = new FoulReplayTrigger(this);
        replayTriggers.AddRange(new ShootReplayTrigger(this), new GoalTrigger(this), foulTrigger, new OffsideReplayTrigger(this));
    }

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        switch (code)
        {
            case OpCode.ScSfxHalfTime or OpCode.ScSfxFullTime:
                periodOver = true;
                DropWaitingReplay();
                return;
            case OpCode.ScSendOff or OpCode.SwitchPlayer:
                lineUpChangedAt = Ring.NewestFrame;
                return;
            case OpCode.ScSfxCollision:
                foulTrigger.OnContact();
                return;
        }
        if (Ring.messages.Last is { } newest) newest.Value.AddEvent(code);
        else Log.Info("replay lost message, messages.Last is null");
        CheckConstraint(code);
        foreach (var trigger in replayTriggers) trigger.CheckConstraint(code, message);
    }

    public override void OnUpdate(IMatch match)
    {
        foreach (var trigger in replayTriggers) trigger.Update(Clock.Delta);
    }

    public override void OnMatchDestroy(IMatch match)
    {
        SoccerMatchAI.OnPrepareSetPieceOver -= OnPrepareSetPieceOver;
        Ring.Drop();
        Camera = null;
        Highlights?.Archive.FinishWriting();
    }

    public override ReplayHandler GetReplayHandler() => this;
    public void OnReplayStart() => skipCountdown = SkipDelay;
    public void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match) { }
    public void OnReplayEnd() { }
    public void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match) { }

    public void UpdateFullFrame(FrameDetail frameDetail)
    {
        // the entry that makes room may belong to a highlight
        Highlights.FinishPacking();
        if (step is ReplayStep.Recording or ReplayStep.AdditionalRecording
            && frameDetail.FrameCount <= lastRecorded) Ring.Append(frameDetail);
        else FlatBuffers.ByteBufferPool.Release(frameDetail.ByteBuffer);
    }

    /// <summary>Notes where the model of every player stands.</summary>
    internal void TakePlaces(Dictionary<int, Vector3> places)
    {
        foreach (var team in match.inGamePlayers)
            foreach (var player in team)
                if (player.playerBoneHolder is { } model) places[player.databaseId] = model.Transform.Position;
                else places.Remove(player.databaseId);
    }

    protected override void Awake() => Camera = mainCamera;

    protected override void Start() => _msgCenter.AddFullFrameListener(UpdateFullFrame);

    protected override void Update()
    {
        skipCountdown -= Clock.Delta;
        // a routine that ended before its replay has failed, and has been logged
        if (phase != Phase.None && co is { Done: true }) StopReplay();
        if (!DeviceWatch.Playing) return;
        if (phase == Phase.Playing && BackKey.TakeSkip()) SkipReplay();
        // the buttons that end a replay may still kick while the wipe comes
        if (phase != Phase.Waiting || !ViewManager.Instance.IsWindowOpen(WindowID.Win_Splash) || !BackKey.TakeInPlay()) return;
        WhenLeftOut?.Invoke();
        EndReplay();
    }

    private void CheckConstraint(OpCode code)
    {
        if (code == OpCode.ScSfxShoot) TakePlaces(playersPosition);
    }

    private void OnPrepareSetPieceOver(PrepareSetPieceEvent prepareSetPiece)
    {
        periodOver = false;
        // a goal whose celebration never came is forgotten
        if (phase == Phase.None) RecordAgain();
        if (step == ReplayStep.Recording) Ring.messages.Last?.Value.AddEvent(OpCode.SNotifyPrepareSetPieceEvent);
    }

    private void OnTimelineOver(TimelineType type)
    {
        if (type != TimelineType.NormalCelebration || step is not (ReplayStep.AdditionalRecording or ReplayStep.WaitCelebration)) return;
        var replay = ReplayAction;
        ReplayAction = null;
        TimelineMgr.Instance!.SkipReplay = false;
        if (replay != null) replay();
        else if (phase == Phase.None)
        {
            TimelineMgr.Instance.SwitchCamera(TimelineMgr.CameraMode.Game);
            RecordAgain();
        }
    }

    private void OnMatchState(AIMatchState from, AIMatchState to)
    {
        if (to != AIMatchState.End) return;
        StopRoutines();
        phase = Phase.None;
        ShowOverlay(false);
    }

    private void OnOfferTaken(VideoOffer offer)
    {
        if (offer == VideoOffer.SkipMatch) StopReplay();
    }

    private void RecordAgain()
    {
        step = ReplayStep.Recording;
        ReplayAction = null;
    }

    private void ShowOverlay(bool show)
    {
        uiRoot.SetActive(show);
        btnShowSkip.Owner.SetActive(show);
    }
}
