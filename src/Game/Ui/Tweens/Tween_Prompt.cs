/*
 * Hides its object at zero scale in Start, then a frame later moves it up from below while it
 * grows to the scale it had. Start runs once, so showing the object again doesn't repeat this.
 */
namespace Common;

/// <summary>Lets a panel rise and grow into its place when it first appears.</summary>
public class Tween_Prompt : Component
{
    private const float DT = .15f;

    private Vector3 localScale;

    protected override void Start()
    {
        localScale = Transform.LocalScale;
        Transform.LocalScale = Vector3.Zero;
        if (Owner.Parent is { } window && window.Get<WindowBase>() != null && window.Get<Image>() is { } scrim) Darken(scrim);
        Run(DelayPrompt());
    }

    private static void Darken(Image scrim)
    {
        // Read before the alpha is cleared, so the fade ends at the scrim's own opacity, not at 1.
        var full = scrim.color.A;
        scrim.color = scrim.color.Faded(0);
        scrim.FadeTo(full, DT);
    }

    protected virtual IEnumerator DelayPrompt()
    {
        yield return null;
        // Taken after the wait, so a position set during the first frame counts as the resting
        // place.
        var place = Owner.Rect.AnchoredPosition;
        Owner.Rect.AnchoredPosition = place - new Vector2(0, .34f * Tween_Close.ScreenHeight(Owner.Rect));
        Owner.Rect.MoveTo(place, DT).Ease(Ease.OutBack);
        Transform.ScaleTo(localScale, DT).Ease(Ease.OutBack);
    }
}
