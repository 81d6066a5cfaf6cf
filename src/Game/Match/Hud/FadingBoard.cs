namespace HV;

/// <summary>A notice over the match that fades in, stays a while and goes.</summary>
public class FadingBoard : Component
{
    private const float InSeconds = .3f, OutSeconds = .5f;

    public CanvasGroup group = null!;

    /// <summary>So long it is fully seen.</summary>
    public float seconds = 1;

    private Tween? fading;

    public bool Showing => Owner.ActiveSelf;

    public void Show()
    {
        fading?.Kill();
        group.alpha = 0;
        Owner.SetActive(true);
        fading = Tween.Sequence()
            .Append(group.FadeTo(1, InSeconds))
            .Wait(seconds)
            .Append(group.FadeTo(0, OutSeconds))
            .OnDone(() => Owner.SetActive(false));
        fading.Bind(this);
    }
}
