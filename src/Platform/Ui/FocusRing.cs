namespace Platform;

/// <summary>The white ring around the control that has the focus. It glides from one control to the next.</summary>
internal static class FocusRing
{
    private const float Gap = 5, Width = 4;
    private const float GlideSeconds = .08f;
    private const int Never = -10;

    /// <summary>How far it reaches beyond the control.</summary>
    public const float Reach = Gap + Width;

    // a cut corner moves outwards along its diagonal
    private const float CutGrowth = .586f;

    private static Selectable? around;
    private static SceneObject? scope;
    private static int seenIn = Never;

    // in the window: where the ring was when it set off, and where it was seen last
    private static RectF start, seen;
    private static double since;

    static FocusRing() => Loop.OnReset(static () => (around, scope, seenIn) = (null, null, Never));

    public static void Draw(UiMesh mesh, Canvas canvas)
    {
        if (!Focus.Visible || Focus.Blocked || Focus.Current is not { focusMark: null } control || control.Owner.GetInParents<Canvas>() != canvas) return;
        if (UiHit.IsCovered(control.Owner)) return;
        var clip = mesh.Clip;
        mesh.Clip = Visible(control, clip, (int)MathF.Ceiling(Reach * canvas.Scale));
        mesh.Place = new UiPlace(control.Transform.World, canvas.Scale);
        var rect = Glide(control);
        var cut = control.Get<CutRect>()?.cut ?? 0;
        var color = Color.White.Faded(AlphaOf(control.Owner));
        mesh.Surface(
            new RectF(rect.X - Reach, rect.Y - Reach, rect.Width + 2 * Reach, rect.Height + 2 * Reach),
            new Surface(Color.Clear, Color.Clear, cut > 0 ? cut + Reach * CutGrowth : 0, Border: color, BorderWidth: Width));
        mesh.Clip = clip;
    }

    /// <summary>The ring appears together with the window of its control.</summary>
    private static float AlphaOf(SceneObject? o) => o == null ? 1 : (o.Get<CanvasGroup>() is { IsOn: true } group ? group.alpha : 1) * AlphaOf(o.Parent);

    /// <summary>The control's rectangle, or one on the way to it from the control before.</summary>
    private static RectF Glide(Selectable control)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        var rect = control.Owner.Rect;
        rect.Corners(corners);
        var goal = RectF.FromCorners(new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
        if (control != around)
        {
            // within a window, and only where it was just seen
            start = scope == Focus.Scope && Clock.Frame - seenIn <= 1 ? seen : goal;
            (around, scope, since) = (control, Focus.Scope, Clock.Real);
        }
        seenIn = Clock.Frame;
        var way = (float)Math.Min(1, (Clock.Real - since) / GlideSeconds);
        if (way == 1 || start == goal)
        {
            seen = goal;
            return rect.Rect;
        }
        seen = RectF.FromCorners(Vector2.Lerp(start.Min, goal.Min, way), Vector2.Lerp(start.Max, goal.Max, way));
        return RectF.FromCorners(rect.ToLocal(seen.Min), rect.ToLocal(seen.Max));
    }

    /// <summary>In a list the ring may reach a little over the edge, but no further.</summary>
    private static RectInt Visible(Selectable control, RectInt clip, int reach)
    {
        for (var o = control.Owner.Parent; o != null; o = o.Parent)
        {
            if (o.Get<RectMask>() is not { IsOn: true } mask) continue;
            var p = mask.Pixels;
            clip = clip.Intersect(new RectInt(p.X - reach, p.Y - reach, p.Width + 2 * reach, p.Height + 2 * reach));
        }
        return clip;
    }
}
