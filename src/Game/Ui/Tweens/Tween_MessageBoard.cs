/*
 * Plays one timed sequence on each enable: the strip fills, the text drops in, both stay readable,
 * then the strip fades and its object is switched off. OnEnable resets alpha, fill and text first,
 * because the last run left them at their end values.
 */
namespace Common;

/// <summary>A caption strip that fills, shows its text and goes.</summary>
public sealed class Tween_MessageBoard : Component
{
    public Image spriteRenderer = null!;
    public Label text = null!;

    private const float FadeSeconds = .15f;

    private Tween? seq;

    public void SetText(string caption) => text.text = caption;

    protected override void OnEnable()
    {
        var strip = spriteRenderer.Owner.AddComponentNotExist<CanvasGroup>();
        strip.alpha = 1;
        spriteRenderer.fillAmount = 0;
        text.Owner.Rect.AnchoredPosition = new Vector2(0, 50);
        text.color = Color.White with { A = 0 };
        // Negative waits make steps overlap: jump and text fade both start at .1 seconds, and the
        // strip is gone at 1.7.
        seq = Tween.Sequence()
            .Append(spriteRenderer.FillTo(1, .3f).Ease(Ease.OutCirc))
            .Wait(-.2f)
            .Append(text.Owner.Rect.JumpTo(new Vector2(0, 1), 1, 1, .1f).Ease(Ease.OutFlash))
            .Wait(-.1f)
            .Append(text.FadeTo(1, .1f).Ease(Ease.OutFlash))
            .Wait(1.5f - FadeSeconds)
            .Append(strip.FadeTo(0, FadeSeconds))
            .OnDone(() => spriteRenderer.Owner.SetActive(false));
    }

    protected override void OnDisable() => seq?.Kill();
}
