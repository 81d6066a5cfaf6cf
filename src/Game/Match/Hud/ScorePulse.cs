namespace HV;

/// <summary>Lights up the plate of the score when a goal counts.</summary>
public sealed class ScorePulse : Component
{
    private const float Growth = 1.35f, GrowthSeconds = .35f, LitSeconds = 2.5f, FadeSeconds = .4f;

    public Label score = null!;
    public Image plate = null!;

    private static readonly Color Lit = Styles.ParseColor("lime");

    private string? shown;

    protected override void Update()
    {
        if (score.text == shown) return;
        var first = shown == null;
        shown = score.text;
        if (!first) Pulse();
    }

    private void Pulse()
    {
        Tween.Of(score).Kill();
        Tween.Of(plate).Kill();
        score.Transform.LocalScale = new Vector3(Growth);
        score.Transform.ScaleTo(1, GrowthSeconds).Ease(Ease.OutBack);
        plate.color = Lit;
        plate.ColorTo(Color.White, FadeSeconds).Delay(LitSeconds);
    }
}
