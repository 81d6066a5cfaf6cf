namespace Platform;

/// <summary>
/// Lets arrows scroll the list around it, whose rows can't be focused. It takes the focus only while a part of the list is hidden,
/// and hands it on at either end.
/// </summary>
public sealed class ScrollFocus : Selectable
{
    /// <summary>The share of the view by which one press scrolls.</summary>
    private const float Step = .4f;

    private ScrollView view = null!;

    protected internal override void Awake() => (view, mouseOnly) = (Owner.GetInParents<ScrollView>()!, true);

    protected internal override void Update() => mouseOnly = !view.ScrollingNeeded(1);

    protected internal override bool OnArrow(Vector2 direction) => direction.Y != 0 && view.ScrollBy(new Vector2(0, -direction.Y * Step * view.View.Size.Y));
}
