namespace Common;

/// <summary>Lets the mark on the pitch blink while it is shown.</summary>
public sealed class Tween_BallMark : Component
{
    public SpriteRenderer spriteRenderer = null!;

    private Tween? seq;

    protected override void OnEnable()
    {
        spriteRenderer.color = spriteRenderer.color with { A = 1 };
        seq = Tween.Sequence()
            .Append(spriteRenderer.FadeTo(0, 1.5f).Ease(Ease.InExpo))
            .Append(spriteRenderer.FadeTo(1, 1.5f).Ease(Ease.OutExpo))
            .Loop();
    }

    protected override void OnDisable() => seq?.Kill(true);
}
