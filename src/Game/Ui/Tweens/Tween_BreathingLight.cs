namespace Common;

/// <summary>Lets a sign fade in and out while it is shown.</summary>
public sealed class Tween_BreathingLight : Component
{
    public Graphic spriteRenderer = null!;

    private Tween? seq;

    protected override void OnEnable()
    {
        spriteRenderer.color = spriteRenderer.color with { A = 1 };
        seq = Tween.Sequence()
            .Append(spriteRenderer.FadeTo(.1f, 1.5f).Ease(Ease.OutCirc))
            .Append(spriteRenderer.FadeTo(1, 1.5f).Ease(Ease.InCirc))
            .Loop();
    }

    protected override void OnDisable() => seq?.Kill(true);
}
