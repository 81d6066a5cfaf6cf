namespace Platform;

public partial class ScrollView
{
    private const float Nothing = 1e-10f;

    /// <summary>Of the way to its goal the content has this share left after a second.</summary>
    private const float Rest = 1e-12f;

    // both in units of the view
    private RectF viewBox, contentBox;
    private (RectF View, RectF Content, Vector2 Position) told;

    // where the wheel or the focus sends the content
    private Vector2? goal;

    protected internal override void LateUpdate()
    {
        // nothing can be measured in a dialog that grows from no size at all
        if (!Ready || View.World is { M11: 0, M12: 0 }) return;
        EnsureLayout();
        UpdateBoxes();
        if (goal is { } place) GoTo(place);
        var offset = Offset(Vector2.Zero);
        if (!dragging && (offset.LengthSquared() >= Nothing || Velocity.LengthSquared() >= Nothing)) Glide(offset, Clock.Unscaled);
        if (dragging && inertia && Clock.Unscaled > 0)
        {
            var speed = (content.AnchoredPosition - told.Position) / Clock.Unscaled;
            Velocity += Math.Clamp(Clock.Unscaled * DragFollowing, 0, 1) * (speed - Velocity);
        }
        Tell();
    }

    private void GoTo(Vector2 place)
    {
        var now = content.AnchoredPosition;
        // the content may have changed its size since it set off
        place += Offset(place - now);
        place = new Vector2(horizontal ? place.X : now.X, vertical ? place.Y : now.Y);
        var left = (now - place) * MathF.Pow(Rest, Clock.Unscaled);
        if (left.LengthSquared() < 1) (left, goal) = (Vector2.Zero, null);
        SetContentAnchoredPosition(place + left);
    }

    private void Glide(Vector2 offset, float time)
    {
        var position = content.AnchoredPosition;
        var speed = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            if (movement == ScrollMovement.Elastic && offset[axis] != 0)
            {
                var (at, v) = Spring(position[axis], position[axis] + offset[axis], speed[axis], elasticity, time);
                position[axis] = at;
                speed[axis] = MathF.Abs(v) < 1 ? 0 : v;
            }
            else if (inertia)
            {
                var v = speed[axis] * MathF.Pow(SpeedKept, time);
                speed[axis] = MathF.Abs(v) < 1 ? 0 : v;
                position[axis] += speed[axis] * time;
            }
            else
            {
                speed[axis] = 0;
            }
        }
        Velocity = speed;
        if (movement == ScrollMovement.Clamped) position += Offset(position - content.AnchoredPosition);
        SetContentAnchoredPosition(position);
    }

    /// <summary>Critically damped motion towards a target, never beyond it.</summary>
    private static (float Position, float Speed) Spring(float from, float target, float speed, float seconds, float time)
    {
        if (time <= 0) return (from, speed);
        var w = 2 / MathF.Max(.0001f, seconds);
        var x = w * time;
        var fade = 1 / (1 + x + .48f * x * x + .235f * x * x * x);
        var way = from - target;
        var k = (speed + w * way) * time;
        var position = target + (way + k) * fade;
        return target - from > 0 == position > target ? (target, 0) : (position, (speed - w * k) * fade);
    }

    private void Tell()
    {
        var now = (viewBox, contentBox, content.AnchoredPosition);
        if (now == told) return;
        told = now;
        ShowBar(horizontalBar, 0);
        ShowBar(verticalBar, 1);
        onChange.Invoke(Normalized);
    }

    /// <summary>The content was larger than the view when they were last measured.</summary>
    protected internal bool ScrollingNeeded(int axis) => contentBox.Size[axis] > viewBox.Size[axis] + .01f;

    private void ShowBar(Scrollbar? bar, int axis)
    {
        if (!HasBars || !bar.Alive()) return;
        var needed = ScrollingNeeded(axis);
        bar.Owner.SetActive(needed);
        if (needed) bar.Show(Math.Clamp(Place(axis), 0, 1), viewBox.Size[axis] / contentBox.Size[axis]);
    }

    private void UpdateBoxes()
    {
        viewBox = View.Rect;
        contentBox = default;
        if (content == null) return;
        Span<Vector3> corners = stackalloc Vector3[4];
        content.Corners(corners);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var p = View.ToLocal(new Vector2(corner.X, corner.Y));
            (min, max) = (Vector2.Min(min, p), Vector2.Max(max, p));
        }
        contentBox = RectF.FromCorners(min, max);
        for (var axis = 0; axis < 2; axis++) Widen(axis);
    }

    /// <summary>A content smaller than the view counts as large as the view, growing from its pivot.</summary>
    private void Widen(int axis)
    {
        var missing = viewBox.Size[axis] - contentBox.Size[axis];
        if (missing <= 0) return;
        var from = contentBox.Min[axis] - missing * content.Pivot[axis];
        contentBox = axis == 0
            ? contentBox with { X = from, Width = viewBox.Width }
            : contentBox with { Y = from, Height = viewBox.Height };
    }

    /// <summary>What brings the content, moved by delta, back to the edges of the view.</summary>
    private Vector2 Offset(Vector2 delta)
    {
        if (movement == ScrollMovement.Unrestricted) return Vector2.Zero;
        var (toMin, toMax) = (viewBox.Min - contentBox.Min - delta, viewBox.Max - contentBox.Max - delta);
        var x = toMin.X < -.001f ? toMin.X : toMax.X > .001f ? toMax.X : 0;
        var y = toMax.Y > .001f ? toMax.Y : toMin.Y < -.001f ? toMin.Y : 0;
        return new Vector2(horizontal ? x : 0, vertical ? y : 0);
    }

    /// <summary>How far a content shows beyond an edge over which it was pulled.</summary>
    private static float Rubber(float over, float view) =>
        over == 0 ? 0 : (1 - 1 / (MathF.Abs(over) * .55f / view + 1)) * view * MathF.Sign(over);

    private float Place(int axis)
    {
        var hidden = contentBox.Size[axis] - viewBox.Size[axis];
        var before = viewBox.Min[axis] - contentBox.Min[axis];
        return hidden <= contentBox.Size[axis] * 1e-6f ? before > 0 ? 1 : 0 : before / hidden;
    }
}
