using EngineMessages;

namespace HV;

/// <summary>A simple camera that needs nothing but the engine's events: it follows an object and looks ahead towards the attacked goal.</summary>
public sealed class CameraController : Component
{
    // parts of the remaining way that are made in a frame
    private const float LeadEase = .01f, MoveEase = .1f;

    /// <summary>A ball that has moved so many metres is in play.</summary>
    private const float Played = .1f;

    public Transform target = null!;

    /// <summary>Metres from what it looks at, and degrees by which it looks down.</summary>
    public float distance = 30, angle = 25;

    /// <summary>Metres by which it looks ahead.</summary>
    public float offsetX = 5;

    /// <summary>What it looks at stays within these.</summary>
    public float MaxX = 50, MinZ = -30, MaxZ = 30;

    private float offset;
    private bool team0Offense = true;
    private GameMode gameMode;
    private MatchPhase matchPhase;
    private Vector3 lastPosition;

    private float WantedLead => matchPhase switch
    {
        _ when gameMode == GameMode.KickOff => 0,
        MatchPhase._1StHalf => team0Offense ? offsetX : -offsetX,
        MatchPhase._2NdHalf => team0Offense ? -offsetX : offsetX,
        _ => 0,
    };

    protected override void Awake()
    {
        SoccerMatchAI.OnTeamOffDefTransition += OnTeamOffDefTransition;
        SoccerMatchAI.OnMatchPhaseChanged += OnMatchPhaseChanged;
        SoccerMatchAI.OnPrepareSetPieceOver += OnPrepareSetPieceOver;
    }

    protected override void OnDestroy()
    {
        SoccerMatchAI.OnTeamOffDefTransition -= OnTeamOffDefTransition;
        SoccerMatchAI.OnMatchPhaseChanged -= OnMatchPhaseChanged;
        SoccerMatchAI.OnPrepareSetPieceOver -= OnPrepareSetPieceOver;
    }

    protected override void LateUpdate()
    {
        var at = target.Position;
        if (((at - lastPosition) with { Y = 0 }).Length() > Played) gameMode = GameMode.Normal;
        offset = float.Lerp(offset, WantedLead, LeadEase);
        var aim = new Vector3(Math.Clamp(at.X + offset, -MaxX, MaxX), 0, Math.Clamp(at.Z, MinZ, MaxZ));
        Transform.Rotation = Turn.Euler(angle, 0, 0);
        Transform.Position = Vector3.Lerp(Transform.Position, aim - Transform.Forward * distance, MoveEase);
    }

    /// <param name="change">A team, and 1 when it attacks.</param>
    private void OnTeamOffDefTransition(IntValues change) => team0Offense = (change.Values[0] != 0) ^ (change.Values[1] == 1);

    private void OnMatchPhaseChanged(MatchPhaseChanged change)
    {
        Log.Info($"OnMatchPhaseChanged {change.ChangeToPhase}");
        matchPhase = change.ChangeToPhase;
    }

    private void OnPrepareSetPieceOver(PrepareSetPieceEvent e)
    {
        (gameMode, lastPosition) = (e.Gamemode, new Vector3(e.BallPosition[0], e.BallPosition[2], e.BallPosition[1]));
        Log.Info($"OnPrepareSetPieceOver {gameMode} {lastPosition}");
    }
}
