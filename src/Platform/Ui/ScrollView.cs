namespace Platform;

/// <summary>A window onto a larger content that is dragged or turned by the wheel, with elastic edges and inertia.</summary>
public partial class ScrollView : Component, IInitDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>How quickly the measured speed follows a drag, per second.</summary>
    private const float UsualFollowing = 10;

    private Vector2 startCursor, startPosition;
    private bool dragging, laidOut;

    public RectTransform content = null!;

    /// <summary>The visible part; by default the own rectangle.</summary>
    public RectTransform? viewport;

    public bool horizontal = true;
    public bool vertical = true;
    public ScrollMovement movement = ScrollMovement.Elastic;

    /// <summary>Seconds in which the content comes back over an edge.</summary>
    public float elasticity = .1f;

    public bool inertia = true;

    /// <summary>The share of the speed that is left after a second.</summary>
    public float deceleration = .135f;

    /// <summary>Units for a notch of the wheel.</summary>
    public float sensitivity = 100;

    public Scrollbar? horizontalBar;
    public Scrollbar? verticalBar;
    public readonly UiEvent<Vector2> onChange = new();

    /// <summary>Units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The place from 0 to 1; vertically 1 is the top.</summary>
    public Vector2 Normalized
    {
        get
        {
            UpdateBoxes();
            return new Vector2(Place(0), Place(1));
        }
        set
        {
            SetNormalizedPosition(value.X, 0);
            SetNormalizedPosition(value.Y, 1);
        }
    }

    protected virtual bool HasBars => true;
    protected virtual float DragFollowing => UsualFollowing;
    protected virtual float SpeedKept => deceleration;

    /// <param name="axis">0 for the horizontal one, 1 for the vertical one.</param>
    public virtual void SetNormalizedPosition(float value, int axis)
    {
        EnsureLayout();
        UpdateBoxes();
        goal = null;
        var hidden = contentBox.Size[axis] - viewBox.Size[axis];
        var change = viewBox.Min[axis] - value * hidden - contentBox.Min[axis];
        if (MathF.Abs(change) <= .01f) return;
        content.AnchoredPosition = content.AnchoredPosition.WithElement(axis, content.AnchoredPosition[axis] + change);
        Velocity = Velocity.WithElement(axis, 0);
        UpdateBoxes();
    }

    /// <summary>Scrolls just as far as needed to show all of an item.</summary>
    internal void Reveal(RectTransform item)
    {
        if (!Ready) return;
        EnsureLayout();
        UpdateBoxes();
        Span<Vector3> corners = stackalloc Vector3[4];
        item.Corners(corners);
        var (min, max) = (View.ToLocal(new Vector2(corners[0].X, corners[0].Y)), View.ToLocal(new Vector2(corners[2].X, corners[2].Y)));
        // with room for the ring around it
        var margin = new Vector2(FocusRing.Reach);
        var offset = Vector2.Max(Vector2.Zero, viewBox.Min - min + margin) - Vector2.Max(Vector2.Zero, max - viewBox.Max + margin);
        if (offset.LengthSquared() < .01f) return;
        Velocity = Vector2.Zero;
        goal = content.AnchoredPosition + offset + Offset(offset);
    }

    public virtual void OnInitDrag(Pointer p)
    {
        Velocity = Vector2.Zero;
        goal = null;
    }

    public virtual void OnBeginDrag(Pointer p)
    {
        if (!Ready) return;
        UpdateBoxes();
        startCursor = View.ToLocal(p.Position);
        startPosition = content.AnchoredPosition;
        dragging = true;
    }

    public virtual void OnDrag(Pointer p)
    {
        if (!dragging || !Ready) return;
        UpdateBoxes();
        var position = startPosition + View.ToLocal(p.Position) - startCursor;
        var offset = Offset(position - content.AnchoredPosition);
        position += offset;
        if (movement == ScrollMovement.Elastic)
            position -= new Vector2(Rubber(offset.X, viewBox.Width), Rubber(offset.Y, viewBox.Height));
        SetContentAnchoredPosition(position);
    }

    public virtual void OnEndDrag(Pointer p) => dragging = false;

    public virtual void OnScroll(Pointer p)
    {
        var notches = p.Scroll;
        // down and right both lead on
        var onward = MathF.Abs(notches.X) > MathF.Abs(notches.Y) ? notches.X : -notches.Y;
        var way = !horizontal ? new Vector2(0, onward) : !vertical ? new Vector2(-onward, 0) : -notches;
        ScrollBy(way * sensitivity);
    }

    /// <summary>Sends the content on its way; false when it is at that end already.</summary>
    internal bool ScrollBy(Vector2 way)
    {
        if (!Ready) return false;
        EnsureLayout();
        UpdateBoxes();
        Velocity = Vector2.Zero;
        var before = goal ?? content.AnchoredPosition;
        goal = before + way + Offset(before + way - content.AnchoredPosition);
        return Vector2.DistanceSquared(goal.Value, before) >= 1;
    }

    protected virtual void SetContentAnchoredPosition(Vector2 position)
    {
        var now = content.AnchoredPosition;
        if (!horizontal) position.X = now.X;
        if (!vertical) position.Y = now.Y;
        if (Vector2.DistanceSquared(position, now) < 1e-10f) return;
        content.AnchoredPosition = position;
        UpdateBoxes();
    }

    protected internal override void OnEnable()
    {
        if (!HasBars) return;
        if (horizontalBar.Alive()) horizontalBar.onChange.Add(FollowHorizontalBar);
        if (verticalBar.Alive()) verticalBar.onChange.Add(FollowVerticalBar);
    }

    protected internal override void OnDisable()
    {
        (dragging, laidOut, goal) = (false, false, null);
        Velocity = Vector2.Zero;
        horizontalBar?.onChange.Remove(FollowHorizontalBar);
        verticalBar?.onChange.Remove(FollowVerticalBar);
    }

    internal RectTransform View => viewport ?? Owner.Rect;

    private bool Ready => IsOn && content != null && content.Owner.Alive();

    private void FollowHorizontalBar(float value) => SetNormalizedPosition(value, 0);
    private void FollowVerticalBar(float value) => SetNormalizedPosition(value, 1);

    // sizes of a list are only known after the first layout
    private void EnsureLayout()
    {
        if (laidOut) return;
        laidOut = true;
        Canvas.ForceLayout();
    }
}
