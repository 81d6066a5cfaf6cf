using Google.Protobuf;

namespace HV;

/// <summary>Lights up the plate of the score when a goal has fallen, not when a stored match brings its score.</summary>
public sealed class ScorePulse : MatchListener
{
    private const float Growth = 1.35f, GrowthSeconds = .35f, LitSeconds = 2.5f, FadeSeconds = .4f;

    public Label score = null!;
    public Image plate = null!;

    private static readonly Color Lit = Styles.ParseColor("lime");

    public override IEnumerable<OpCode> FocusOpcode() => [OpCode.MatchScoreChanged];

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        Tween.Of(score).Kill();
        Tween.Of(plate).Kill();
        score.Transform.LocalScale = new Vector3(Growth);
        score.Transform.ScaleTo(1, GrowthSeconds).Ease(Ease.OutBack);
        plate.color = Lit;
        plate.ColorTo(Color.White, FadeSeconds).Delay(LitSeconds);
    }
}
