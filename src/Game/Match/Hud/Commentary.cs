using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>Tells set pieces, offsides and the end of a half in a strip, and the goals of the user's team in large letters.</summary>
public sealed class Commentary : MatchListener
{
    private const float CaptionSeconds = 2.5f, Growth = .2f, FadeSeconds = .15f;

    public Label textMeshPro = null!;
    public Tween_MessageBoard messageBoard = null!;

    private Tween? caption;
    private CanvasGroup group = null!;

    public override IEnumerable<OpCode> FocusOpcode() =>
    [
        OpCode.MatchScoreChanged, OpCode.SNotifyOverSideEvent, OpCode.ScOffside, OpCode.ScCommOffside,
        OpCode.ScSfxHalfTime, OpCode.ScSfxFullTime, OpCode.MatchPhaseChanged,
    ];

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        switch (message)
        {
            // the strip of the last whistle would come back with the next period
            case MatchPhaseChanged:
                messageBoard.Owner.SetActive(false);
                break;
            case MatchScoreChanged { GoalInfo: { } goal }:
                if (goal.Teamid == match.UserTeamId) AutoCommentary("goal");
                break;
            case BallOverSideEvent over:
                if (StripOf((GameMode)over.SetpieceMode) is { } text) showMsg(text);
                break;
            case null when code is OpCode.ScSfxHalfTime or OpCode.ScSfxFullTime:
                showMsg(match.CurrentMatchPhase is MatchPhase._1StHalf or MatchPhase._1StExtraTime ? "halftime" : "fulltime");
                break;
            default: showMsg("Offside"); break;
        }
    }

    protected override void Awake() => group = textMeshPro.Owner.AddComponentNotExist<CanvasGroup>();

    /// <summary>A later caption takes the place of the last.</summary>
    private void AutoCommentary(string strId)
    {
        caption?.Kill();
        textMeshPro.text = StringLoader.Instance.GetString(strId);
        textMeshPro.Owner.SetActive(true);
        textMeshPro.Transform.LocalScale = new Vector3(1.3f);
        group.alpha = 1;
        caption = Tween.Sequence()
            .Append(Tween.To(s => textMeshPro.Transform.LocalScale = new Vector3(s), 1.3f, 1, Growth).Ease(Ease.OutBack))
            .Wait(CaptionSeconds - Growth - FadeSeconds)
            .Append(group.FadeTo(0, FadeSeconds))
            .OnDone(() => textMeshPro.Owner.SetActive(false));
        caption.Bind(this);
    }

    private void showMsg(string id)
    {
        // a strip that follows another gets its whole time
        messageBoard.Owner.SetActive(false);
        messageBoard.SetText(StringLoader.Instance.GetString(id));
        messageBoard.Owner.SetActive(true);
    }

    private static string? StripOf(GameMode mode) => mode switch
    {
        GameMode.ThrowIn => "throwIn",
        GameMode.Corner => "cornerKick",
        GameMode.GoalKick => "goalKick",
        _ => null,
    };
}
