/*
 * Turns a path of names into a scene object, and an object into a window point that a click would
 * meet. Find searches down from the scene roots, while Reach tests the point from Middle against
 * the window and against UiHit. Both throw with the reason rather than return null.
 */
namespace Platform;

/// <summary>Finds widgets by name and makes sure that a pointer reaches them.</summary>
internal static class WidgetSearch
{
    public static SceneObject Find(string path)
    {
        IEnumerable<SceneObject> found = Scenes.AllRoots();
        // A name may match at any depth, so "Menu/Ok" also finds an Ok inside a panel of Menu.
        // Nested matches reach the same object twice, hence Distinct.
        foreach (var name in path.Split('/')) found = found.SelectMany(o => Below(o).Where(x => x.Name == name)).Distinct();
        var all = found.ToList();
        return all.Find(static o => o.Active) ?? all.FirstOrDefault()
            ?? throw new InvalidOperationException($"There is no \"{path}\". What can be pressed: {string.Join(", ", Pressable())}.");
    }

    /// <summary>The middle of the widget, when a click there meets it.</summary>
    public static Vector2 Reach(SceneObject widget)
    {
        if (!widget.Active) throw new InvalidOperationException($"{widget.Path} is inactive.");
        var point = Middle(widget);
        var window = Loop.Host.Window;
        if (point.X < 0 || point.Y < 0 || point.X >= window.Width || point.Y >= window.Height)
            throw new InvalidOperationException($"{widget.Path} lies outside the window, at {point}.");
        var hit = UiHit.At(point);
        // The hit may be a child of the widget, such as its label, so its parents count too.
        for (var o = hit; o != null; o = o.Parent)
            if (o == widget) return point;
        throw new InvalidOperationException($"{widget.Path} can't be clicked: {(hit == null ? "nothing there takes clicks" : $"{hit.Path} lies above it")}.");
    }

    public static Vector2 Middle(SceneObject widget)
    {
        // Corners read before the layout has run could be out of date.
        Canvas.ForceLayout();
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.Rect.Corners(corners);
        var middle = (corners[0] + corners[2]) / 2;
        return new Vector2(middle.X, middle.Y);
    }

    private static IEnumerable<SceneObject> Below(SceneObject o) => o.Children.SelectMany(Below).Prepend(o);

    private static IEnumerable<string> Pressable() =>
        Scenes.AllRoots().SelectMany(static r => r.GetAll<Selectable>(inactive: false)).Select(static s => s.Owner.Path);
}
