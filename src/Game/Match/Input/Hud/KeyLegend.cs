/*
 * Each update pairs the current topic with the device in use and hands a changed pair to Turn.
 * Turn decides whether the legend gets new time, and Fill rewrites the rows. The group's alpha
 * follows the deadline in until, so showing and hiding are gradual.
 */
using EngineMessages;

namespace HV;

/// <summary>Tells in the first seconds, and whenever something changes, what the keys of the used device do.</summary>
public sealed class KeyLegend : MatchListener
{
    private const float Seconds = 10, FadeSeconds = .3f;

    public CanvasGroup group = null!;
    public DeviceWatch devices = null!;
    public KeyboardInputSystem keyboard = null!;

    /// <summary>Each with the children "key", "disc" and "what".</summary>
    public List<SceneObject> rows = [];

    private readonly HashSet<LegendTopic> known = [];
    private LegendTopic? setPiece;
    /// <summary>
    /// Null until the first update with input enabled, so that one counts as a change.
    /// </summary>
    private (LegendTopic Topic, InputDevice Device)? shown;
    private float until;

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy) => setPiece = to switch
    {
        InGameCameraModel.NORMAL => null,
        InGameCameraModel.ThrowIn => LegendTopic.ThrowIn,
        InGameCameraModel.PENALTY => isMy ? LegendTopic.Penalty : LegendTopic.Save,
        _ => LegendTopic.SetPiece,
    };

    public override void OnUpdate(IMatch match)
    {
        // While input is off the alpha stands still, but the deadline is a clock time and still
        // draws nearer.
        if (!match.EnableInput) return;
        var now = (setPiece ?? (match.Offensive ? LegendTopic.Attack : LegendTopic.Defence), devices.Device);
        if (now != shown) Turn(now);
        var seen = Clock.Now < until && devices.Device != InputDevice.Pointer;
        // A frame of .03 seconds moves the alpha by .1.
        group.alpha = Math.Clamp(group.alpha + (seen ? 1 : -1) * Clock.Delta / FadeSeconds, 0, 1);
    }

    protected override void Awake() => group.alpha = 0;

    /// <summary>Another device or a set piece brings the legend back, attack and defence only the first time.</summary>
    private void Turn((LegendTopic Topic, InputDevice Device) now)
    {
        var old = shown;
        shown = now;
        // Add comes first, so the topic is remembered whichever condition holds. Otherwise,
        // leaving a set piece ends the time at once, a legend still up changes its rows without
        // gaining time, and an expired one is left alone.
        if (known.Add(now.Topic) || setPiece != null || old?.Device != now.Device) until = Clock.Now + Seconds;
        else if (old?.Topic > LegendTopic.Defence) until = 0;
        else if (Clock.Now >= until) return;
        Fill(now.Topic, now.Device == InputDevice.Gamepad);
    }

    private void Fill(LegendTopic topic, bool pad)
    {
        var lines = LegendLine.Of(topic);
        for (var i = 0; i < rows.Count; i++)
        {
            // Rows beyond the topic's lines are hidden, and lines beyond the rows are dropped:
            // four rows show the first four of six.
            rows[i].SetActive(i < lines.Length);
            if (i < lines.Length) LegendRow.Show(rows[i], lines[i], topic != LegendTopic.Defence, pad, keyboard.keyInputs);
        }
    }
}
