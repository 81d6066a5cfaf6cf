namespace Platform;

/// <summary>The white ring around the control that has the focus.</summary>
internal static class FocusRing
{
    private const float Gap = 5, Width = 4;

    /// <summary>How far it reaches beyond the control.</summary>
    public const float Reach = Gap + Width;

    // a cut corner moves outwards along its diagonal
    private const float CutGrowth = .586f;

    public static void Draw(UiMesh mesh, Canvas canvas)
    {
        if (!Focus.Visible || Focus.Blocked || Focus.Current is not { focusMark: null } control || control.Owner.GetInParents<Canvas>() != canvas) return;
        Draw(mesh, canvas, control);
    }

    public static void Draw(UiMesh mesh, Canvas canvas, Selectable control)
    {
        var clip = mesh.Clip;
        mesh.Clip = Visible(control, clip, (int)MathF.Ceiling(Reach * canvas.Scale));
        mesh.Place = new UiPlace(control.Transform.World, canvas.Scale);
        var rect = control.Owner.Rect.Rect;
        var cut = control.Get<CutRect>()?.cut ?? 0;
        mesh.Surface(
            new RectF(rect.X - Reach, rect.Y - Reach, rect.Width + 2 * Reach, rect.Height + 2 * Reach),
            new Surface(Color.Clear, Color.Clear, cut > 0 ? cut + Reach * CutGrowth : 0, Border: Color.White, BorderWidth: Width));
        mesh.Clip = clip;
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
