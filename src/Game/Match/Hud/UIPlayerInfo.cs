using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>Marks the player whom the user controls and shows what he does with him.</summary>
public sealed partial class UIPlayerInfo : MatchListener, InputListener
{
    private const float NameHeight = 2.3f;

    /// <summary>The charge bar; the image below its fill is recoloured.</summary>
    public Gauge energyBar = null!;

    /// <summary>The ring on the pitch with its three looks and two arrows.</summary>
    public SceneObject selected = null!, NormalSelected = null!, MoveSelected = null!, PressSelected = null!, arrow = null!, LongArrow = null!;

    /// <summary>The names of the controlled player and of the opponent nearest to the ball.</summary>
    public SceneObject PlayerName = null!, PlayerName2 = null!;

    /// <summary>Points from the name down to the player.</summary>
    public SceneObject nameMark = null!;

    public SceneObject preSwitchFlag = null!, ballTouchGroundFlag = null!;
    public SceneObject player1RedCard = null!, player1YellowCard = null!, player2RedCard = null!, player2YellowCard = null!;

    private IMatch match = null!;
    private InGameCameraModel cameraModel;

    /// <summary>The controlled player's place on the grass; none while nobody is controlled.</summary>
    private Vector3? playerPos;

    private int lastUpdateFrameCount;

    /// <summary>Names are shown before anybody is controlled.</summary>
    private bool beforeKickOff = true;

    /// <summary>The camera stands behind the ball, and a line shows where the kick will go.</summary>
    private bool AimsSetPiece => cameraModel is not (InGameCameraModel.NORMAL or InGameCameraModel.ThrowIn);

    public override IEnumerable<OpCode> FocusOpcode() =>
    [
        OpCode.ScDesignatedTeamPossessionPlayer, OpCode.ScBallTouchGround, OpCode.MatchPhaseChanged,
        OpCode.ScLastTouchPlayer, OpCode.ScCommCatch, OpCode.ScSfxDeflect,
    ];

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        this.match = match;
        if (TimelineMgr.Instance is { } director) director.OnTimelineStart += OnTimelineStart;
    }

    public override void OnMatchDestroy(IMatch match)
    {
        if (TimelineMgr.Instance is { } director) director.OnTimelineStart -= OnTimelineStart;
    }

    public override InputListener GetInputListener() => this;

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy)
    {
        cameraModel = to;
        // the taker is controlled next, whoever was announced
        if (to != InGameCameraModel.NORMAL) HidePreSwitchFlag();
    }

    public override void UpdateFrame(FrameDetail frame, float lerp_t, IMatch match)
    {
        lastUpdateFrameCount = frame.FrameCount;
        var man = frame.SelectedPlayerIdsLength > 0 ? match.getPlayerById(frame.SelectedPlayerIds(0)) : null;
        UpdateSelected(man);
        UpdateCharge(man);
        ShowOpponent();
    }

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        switch (message)
        {
            case null:
                ballTouchGroundFlag.Get<LandingMark>()?.Close();
                break;
            case MatchPhaseChanged:
                HideNames();
                beforeKickOff = true;
                break;
            case FloatValues { Values: [var x, var y, var z, ..] }:
                ballTouchGroundFlag.SetActive(true);
                ballTouchGroundFlag.Transform.Position = new Vector3(x, y + .1f, z);
                break;
            case IntValues { Values: [var team, var id, ..] }:
                Designate(team, id);
                break;
        }
    }

    private void OnTimelineStart(TimelineType type)
    {
        HideNames();
        ballTouchGroundFlag.SetActive(false);
    }

    private void HideNames()
    {
        PlayerName.SetActive(false);
        PlayerName2.SetActive(false);
        preSwitchFlag.SetActive(false);
        edgePointer.SetActive(false);
    }

    /// <summary>Puts a sign of the window where a point of the pitch is seen.</summary>
    private static void FollowPlayer(SceneObject target, Vector3 worldPoint)
    {
        if (Camera.Main is not { } camera) return;
        var seen = camera.ToScreen(worldPoint);
        target.Rect.LocalPosition = new Vector3(target.Parent!.Rect.ToLocal(new Vector2(seen.X, seen.Y)), 0);
    }
}
