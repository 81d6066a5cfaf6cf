namespace Platform;

/// <summary>Places the children of its object, whenever their number or a size has changed.</summary>
public abstract class LayoutGroup : Component, ILayout
{
    private readonly List<SceneObject> members = [];
    private Vector2 preferred;
    private (int Width, int Height) placed;

    /// <summary>Inner margins: left, bottom, right, top.</summary>
    public Vector4 padding;

    /// <summary>Where the children stand when there is room left.</summary>
    public Align align = Align.TopLeft;

    /// <summary>The last child stands first.</summary>
    public bool reversed;

    int ILayout.Depth { get; set; }

    /// <summary>The size that just holds the children.</summary>
    internal Vector2 Preferred => preferred;

    void ILayout.Measure(int axis)
    {
        CollectMembers();
        preferred = preferred.WithElement(axis, Needed(members, axis) + Padding(axis));
    }

    void ILayout.Arrange(int axis)
    {
        CollectMembers();
        var inputs = Inputs(axis);
        // between two changes others may move the children, as tweens do
        if (inputs == (axis == 0 ? placed.Width : placed.Height)) return;
        if (axis == 0) placed.Width = inputs;
        else placed.Height = inputs;
        Place(members, axis);
    }

    protected internal override void OnEnable()
    {
        placed = default;
        UiLayout.Add(this);
    }

    protected internal override void OnDisable() => UiLayout.Remove(this);

    private protected abstract float Needed(List<SceneObject> members, int axis);
    private protected abstract void Place(List<SceneObject> members, int axis);

    private protected float Padding(int axis) => axis == 0 ? padding.X + padding.Z : padding.Y + padding.W;

    /// <summary>The inner room along an axis.</summary>
    private protected float Room(int axis) => Owner.Rect.Size[axis] - Padding(axis);

    /// <summary>How much of the free room lies before the children: from the left, or from the top.</summary>
    private protected float FreeBefore(int axis) => axis == 0 ? (int)align % 3 / 2f : (int)align / 3 / 2f;

    /// <summary>Puts a child at a distance from the left or from the top, inside the padding.</summary>
    private protected void Put(SceneObject child, int axis, float at, float size)
    {
        var rect = child.Rect;
        var corner = axis == 0 ? 0 : 1;
        rect.AnchorMin = rect.AnchorMin.WithElement(axis, corner);
        rect.AnchorMax = rect.AnchorMax.WithElement(axis, corner);
        rect.SizeDelta = rect.SizeDelta.WithElement(axis, size);
        var place = axis == 0 ? padding.X + at + rect.Pivot.X * size : -(padding.W + at + (1 - rect.Pivot.Y) * size);
        rect.AnchoredPosition = rect.AnchoredPosition.WithElement(axis, place);
    }

    private void CollectMembers()
    {
        members.Clear();
        var children = Owner.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] is var child && child.ActiveSelf && child.Transform is RectTransform && child.Get<LayoutElement>() is not { ignore: true })
                members.Add(child);
        if (reversed) members.Reverse();
    }

    private int Inputs(int axis)
    {
        var hash = new HashCode();
        hash.Add(Room(axis));
        hash.Add(padding);
        hash.Add(align);
        hash.Add(preferred[axis]);
        foreach (var child in members)
        {
            hash.Add(child.GetHashCode());
            hash.Add(LayoutSize.Final(child, axis));
        }
        return hash.ToHashCode();
    }
}
