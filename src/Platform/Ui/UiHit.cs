namespace Platform;

/// <summary>Finds what lies under a point of the window.</summary>
internal static class UiHit
{
    /// <summary>Asked where no widget is hit; answers objects of the scene behind.</summary>
    public static Func<Vector2, SceneObject?>? Behind { get; set; }

    /// <summary>The topmost object with a graphic that takes pointers.</summary>
    /// <param name="held">The control that the pointer holds down.</param>
    public static SceneObject? At(Vector2 point, HeldPlace? held = null)
    {
        if (Dropdown.Opened is { list: { } list } open) return Find(list, point, held) ?? open.Owner;
        var canvases = Canvas.All;
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (Find(canvases[i].Owner, point, held) is { } hit) return hit;
        return Behind?.Invoke(point);
    }

    /// <summary>The nearest object upwards that handles an event.</summary>
    public static SceneObject? Handler<T>(SceneObject? from) where T : class
    {
        for (var o = from; o != null; o = o.Parent)
            for (var i = 0; i < o.Components.Count; i++)
                if (o.Components[i] is T && o.Components[i].IsOn) return o;
        return null;
    }

    /// <summary>Whether something of the same canvas lies over an object's middle and takes its pointers.</summary>
    public static bool IsCovered(SceneObject below)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        below.Rect.Corners(corners);
        var middle = ((corners[0] + corners[2]) / 2).AsVector2();
        for (var o = below; o.Parent is { } parent && o.Get<Canvas>() == null; o = parent)
            for (var i = parent.Children.Count - 1; parent.Children[i] != o; i--)
                if (Find(parent.Children[i], middle) != null) return true;
        return false;
    }

    private static SceneObject? Find(SceneObject o, Vector2 point, HeldPlace? held = null)
    {
        if (!o.ActiveSelf) return null;
        if (o == held?.Control) point = held.Now(point);
        var hit = false;
        for (var i = 0; i < o.Components.Count; i++)
        {
            var c = o.Components[i];
            if (!c.IsOn) continue;
            if (c is CanvasGroup { blocks: false } || c is RectMask && !o.Rect.Contains(point)) return null;
            hit |= c is Graphic { raycast: true };
        }
        // what is drawn last lies on top
        for (var i = o.Children.Count - 1; i >= 0; i--)
            if (Find(o.Children[i], point, held) is { } below) return below;
        return hit && o.Rect.Contains(point) ? o : null;
    }
}
