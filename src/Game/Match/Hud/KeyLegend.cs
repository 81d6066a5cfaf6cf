using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>
/// Tells what the keys of the used device do: in the first seconds of attack, of defence and of each set piece, anew after a pause,
/// and throughout the first match ever.
/// </summary>
public sealed class KeyLegend : MatchListener
{
    private const float Seconds = 10, FadeSeconds = .3f;

    /// <summary>Height over the lower edge, and size: two lines in play, and one at a set piece, whose taker and ball may be where the other was.</summary>
    private static readonly (float Height, Vector2 Size) InPlay = (48, new(712, 96)), AtSetPiece = (8, new(1432, 44));

    public CanvasGroup group = null!;
    public DeviceWatch devices = null!;
    public KeyboardInputSystem keyboard = null!;

    /// <summary>Each with the children "key", "disc" and "what".</summary>
    public List<SceneObject> rows = [];

    /// <summary>For each topic the seconds that it has been seen.</summary>
    private readonly float[] seenFor = new float[Enum.GetValues<LegendTopic>().Length];

    private LegendTopic? setPiece;
    private (LegendTopic Topic, InputDevice Device)? shown;
    private bool learning, kickOff;

    private SeeThrough Place => field ??= rows[0].Parent!.Get<SeeThrough>()!;

    public override IEnumerable<OpCode> FocusOpcode() => [OpCode.SNotifyPrepareSetPieceEvent, OpCode.SNotifyStartSetPieceEvent];

    /// <summary>A kick-off has no camera of its own that would tell of it.</summary>
    public override void HandleMessage(OpCode code, IMessage? message, IMatch match) =>
        kickOff = message is PrepareSetPieceEvent { Gamemode: GameMode.KickOff } kick && kick.Teamid == match.UserTeamId;

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy) => setPiece = to switch
    {
        InGameCameraModel.NORMAL => null,
        InGameCameraModel.ThrowIn => LegendTopic.ThrowIn,
        InGameCameraModel.PENALTY => isMy ? LegendTopic.Penalty : LegendTopic.Save,
        _ => LegendTopic.SetPiece,
    };

    public override void OnUpdate(IMatch match)
    {
        if (!match.EnableInput) return;
        var topic = setPiece ?? (kickOff ? LegendTopic.KickOff : match.Offensive ? LegendTopic.Attack : LegendTopic.Defence);
        if (shown?.Device != devices.Device) Array.Clear(seenFor);
        else if (shown?.Topic != topic && topic > LegendTopic.Defence) seenFor[(int)topic] = 0;
        // between two kicks of a shoot-out no key does anything
        var idle = setPiece == null && match.CurrentMatchPhase == MatchPhase.Penalties;
        var seen = (learning || seenFor[(int)topic] < Seconds) && devices.Device != InputDevice.Pointer && !idle;
        if (seen && shown != (topic, devices.Device)) Fill(topic, devices.Device == InputDevice.Gamepad);
        shown = (topic, devices.Device);
        if (!Place.Hidden) seenFor[(int)topic] += Clock.Delta;
        group.alpha = Math.Clamp(group.alpha + (seen ? 1 : -1) * Clock.Delta / FadeSeconds, 0, 1);
    }

    protected override void Awake() => (group.alpha, learning) = (0, EasySave.GetInt("match_completed_count") == 0);

    protected override void Update()
    {
        if (!DeviceWatch.Playing) shown = null;
    }

    private void Fill(LegendTopic topic, bool pad)
    {
        Place.Needed = topic > LegendTopic.Defence;
        var box = Place.Owner.Rect;
        (var height, box.SizeDelta) = Place.Needed ? AtSetPiece : InPlay;
        box.AnchoredPosition = box.AnchoredPosition with { Y = height };
        var lines = LegendLine.Of(topic);
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].SetActive(i < lines.Length);
            if (i < lines.Length) LegendRow.Show(rows[i], lines[i], topic != LegendTopic.Defence, pad, keyboard.keyInputs);
        }
    }
}
