using EngineMessages;

namespace HV;

/// <summary>The match camera. In play it slides over the pitch with the ball; at set pieces it stands behind the ball.</summary>
public sealed partial class CameraSetting : MatchListener, InputListener, ReplayHandler
{
    private const float SecondsWithoutEasing = .2f;

    /// <summary>The boards of the near touchline begin here; from over or behind them they would hide the men.</summary>
    private const float NearBoards = -39;

    /// <summary>How much closer than the far camera the near one is.</summary>
    public float closerScale = 1.6f;

    /// <summary>Where the camera stands during the break.</summary>
    public Transform? halfMatchCamera;

    private IMatch? aiMatch;
    private Action? OnTimelineOverAction;

    public static CameraSetting? Instance { get; private set; }

    public static Camera? ControlCamera { get; private set; }

    public CameraType cameraType { get; private set; } = CameraType.SideMiddle;

    /// <summary>The set piece that the camera shows; normal in open play.</summary>
    public GameMode CurrentGameMode { get; private set; }

    /// <summary>The ball was played.</summary>
    public event Action? OnKickBall;

    private CameraType previousType { get; set; }

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        aiMatch = match;
        SoccerMatchAI.OnPrepareSetPieceOver += OnPrepareSetPieceOver;
        Win_Setting.OnCameraChanged.AddListener(UpdateCloserScale);
        if (TimelineMgr.Instance is { } director) director.OnTimelineOver += OnTimelineOver;
        SetType(CameraType.SideMiddle);
        SetTarget();
        UpdateCloserScale();
    }

    public override void OnUpdate(IMatch match) => UpdateCamera();

    public override void OnMatchDestroy(IMatch match)
    {
        SoccerMatchAI.OnPrepareSetPieceOver -= OnPrepareSetPieceOver;
        Win_Setting.OnCameraChanged.RemoveListener(UpdateCloserScale);
        (Instance, ControlCamera) = (null, null);
    }

    public override InputListener GetInputListener() => this;
    public override ReplayHandler GetReplayHandler() => this;

    public void OnReplayStart() { }
    public void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match) { }
    public void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match) { }

    public void OnReplayEnd()
    {
        m_camera.Enabled = true;
        ResetCameraPos();
        useSmooth = false;
        Run(EaseAgain());
    }

    public void SetType(CameraType type)
    {
        (previousType, cameraType) = (cameraType, type);
        if (type <= CameraType.SideFar) SetSideOffset();
        else if (type == CameraType.HalfMatch) SetHalfMatchCamera();
    }

    /// <summary>The layers that a camera at this place shows.</summary>
    public static int SeenFrom(Vector3 place) => place.Z > NearBoards ? -1 : ~Layer.Mask(Layers.Barrier);

    public void RevertType() => SetType(previousType);

    protected override void Awake()
    {
        m_camera = Get<Camera>()!;
        normalNear = m_camera.near;
        (Instance, ControlCamera) = (this, m_camera);
    }

    protected override void Start() => UpdateCloserScale();

    protected override void LateUpdate() => m_camera.cull = SeenFrom(Transform.Position);

    private void SetHalfMatchCamera()
    {
        if (halfMatchCamera is null) return;
        (Transform.Position, Transform.Rotation) = (halfMatchCamera.Position, halfMatchCamera.Rotation);
    }

    private void OnTimelineOver(TimelineType type)
    {
        var action = OnTimelineOverAction;
        OnTimelineOverAction = null;
        action?.Invoke();
    }

    private IEnumerator EaseAgain()
    {
        yield return new WaitSeconds(SecondsWithoutEasing);
        useSmooth = true;
    }
}
