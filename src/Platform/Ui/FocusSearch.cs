namespace Platform;

/// <summary>Finds the control to which an arrow leads.</summary>
internal static class FocusSearch
{
    // things straight ahead win over nearer ones aside
    private const float AsideWeight = 3;

    // Escape leads back from anywhere; an arrow does where nothing else lies as near
    private const float WayBackWeight = 40;

    private static readonly List<Selectable> Found = [];

    /// <summary>The one that was chosen already, else the topmost.</summary>
    public static Selectable? First()
    {
        Collect();
        Selectable? best = null;
        foreach (var control in Found)
        {
            // tabs are turned by keys of their own
            if (control is Toggle { isOn: true } choice && choice.group?.Get<PageKeys>() == null) return control;
            if (best == null || (Rank(control), Order(control)).CompareTo((Rank(best), Order(best))) < 0) best = control;
        }
        return best;
    }

    public static Selectable? Next(Selectable from, Vector2 direction)
    {
        var set = direction.X < 0 ? from.toLeft : direction.X > 0 ? from.toRight : direction.Y > 0 ? from.toUp : null;
        if (set is { Usable: true }) return set;
        Collect();
        var start = Box(from);
        if (from.Owner.Parent?.Get<FocusGroup>() != null && NextInGroup(from, start, direction) is { } near) return near;
        var best = Nearest(Found, start, direction, AsideWeight);
        return from is FocusRow && direction.Y < 0 && best is not FocusRow ? FirstBeside(start) ?? best : best;
    }

    private static Selectable? NextInGroup(Selectable from, RectF start, Vector2 direction)
    {
        var group = Found.Where(control => control.Owner.Parent == from.Owner.Parent);
        if (direction.X != 0) group = group.Where(control => Box(control) is var box && box.Min.Y < start.Max.Y && box.Max.Y > start.Min.Y);
        // no line is passed over, even where nobody in it stands straight ahead
        return Nearest(group, start, direction, asideWeight: 1);
    }

    private static Selectable? Nearest(IEnumerable<Selectable> controls, RectF start, Vector2 direction, float asideWeight)
    {
        var (best, least) = ((Selectable?)null, float.MaxValue);
        foreach (var control in controls)
        {
            var distance = Distance(start, Box(control), direction, asideWeight) + (control.wayBack ? WayBackWeight : 0);
            if (distance < least) (best, least) = (control, distance);
        }
        return best;
    }

    /// <summary>Rows keep left and right for themselves, so below the last one the way goes on at the top of the next column.</summary>
    private static Selectable? FirstBeside(RectF row) => Found.Where(control => Box(control).Min.X >= row.Max.X).MinBy(Order);

    private static int Rank(Selectable control) => control.primary ? 0 : control.wayBack ? 2 : 1;

    // rows from the top, each from the left
    private static float Order(Selectable control)
    {
        var box = Box(control);
        return box.X - (box.Y + box.Height) * 10;
    }

    private static float Distance(RectF from, RectF to, Vector2 direction, float asideWeight)
    {
        var way = to.Center - from.Center;
        if (Vector2.Dot(way, direction) <= 1) return float.MaxValue;
        var gap = Vector2.Max(Vector2.Zero, Vector2.Max(to.Min - from.Max, from.Min - to.Max));
        var sideways = direction.X != 0;
        // what overlaps in the direction itself lies aside, not ahead
        if ((sideways ? gap.X : gap.Y) == 0 && (sideways ? gap.Y : gap.X) > 0) return float.MaxValue;
        var (ahead, aside) = sideways ? (gap.X, gap.Y) : (gap.Y, gap.X);
        return ahead + aside * asideWeight + OutOfLine(from, to, sideways ? 1 : 0) * .1f + Vector2.Dot(way, direction) * .01f;
    }

    /// <summary>By their edges or middles, whichever lie best in one line: below a wide control the eye goes on at its left edge.</summary>
    private static float OutOfLine(RectF from, RectF to, int axis) =>
        MathF.Min(
            MathF.Abs(to.Center[axis] - from.Center[axis]),
            MathF.Min(MathF.Abs(to.Min[axis] - from.Min[axis]), MathF.Abs(to.Max[axis] - from.Max[axis])));

    private static RectF Box(Selectable control)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        control.Owner.Rect.Corners(corners);
        return RectF.FromCorners(new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
    }

    private static void Collect()
    {
        Found.Clear();
        if (Focus.Scope.Alive()) Collect(Focus.Scope);
        else
            foreach (var canvas in Canvas.All) Collect(canvas.Owner);
    }

    /// <summary>Controls within a control belong to it and aren't reached by arrows.</summary>
    private static void Collect(SceneObject o)
    {
        if (!o.ActiveSelf || o.Get<CanvasGroup>() is { IsOn: true } group && (!group.interactable || group.alpha <= 0)) return;
        if (o.Get<Selectable>() is { IsOn: true, interactable: true, backdrop: false, mouseOnly: false } control and not Scrollbar)
        {
            Found.Add(control);
            return;
        }
        foreach (var child in o.Children) Collect(child);
    }
}
