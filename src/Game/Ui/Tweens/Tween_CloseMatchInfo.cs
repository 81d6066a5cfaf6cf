/*
 * Replaces the closing move of its base with a slide 2000 units up, while the window's own image,
 * if any, fades.
 */
namespace Common;

/// <summary>Lets the panel slide up and away.</summary>
public sealed class Tween_CloseMatchInfo : Tween_Close
{
    protected override void Awake()
    {
        base.Awake();
        DT = .3f;
    }

    protected override IEnumerator DelayClose()
    {
        yield return null;
        Owner.Rect.MoveTo(Owner.Rect.AnchoredPosition + new Vector2(0, 2000), DT);
        parentBg?.FadeTo(0, DT);
    }
}
