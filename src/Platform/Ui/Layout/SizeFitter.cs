namespace Platform;

/// <summary>Gives its object the size that its text, picture or layout group prefers.</summary>
public sealed class SizeFitter : Component, ILayout
{
    public bool horizontal;
    public bool vertical;

    int ILayout.Depth { get; set; }

    internal bool Fits(int axis) => axis == 0 ? horizontal : vertical;

    void ILayout.Measure(int axis) { }

    void ILayout.Arrange(int axis)
    {
        if (!Fits(axis)) return;
        var rect = Owner.Rect;
        var change = LayoutSize.Of(Owner, axis).Preferred - rect.Size[axis];
        if (MathF.Abs(change) > .01f) rect.SizeDelta = rect.SizeDelta.WithElement(axis, rect.SizeDelta[axis] + change);
    }

    protected internal override void OnEnable() => UiLayout.Add(this);
    protected internal override void OnDisable() => UiLayout.Remove(this);
}
