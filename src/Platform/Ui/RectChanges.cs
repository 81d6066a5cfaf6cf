namespace Platform;

/// <summary>Tells components when the size of their rectangle or the scale of their canvas has changed, once the layout is final.</summary>
internal static class RectChanges
{
    private static readonly List<RectTransform> Resized = [];

    static RectChanges() => Loop.OnReset(Resized.Clear);

    public static void Note(RectTransform rect)
    {
        if (Listens(rect.Owner, Callback.OnRectChanged)) Resized.Add(rect);
    }

    public static void Tell()
    {
        // whoever is told may change further sizes, which are told next time
        var count = Resized.Count;
        for (var i = 0; i < count; i++)
        {
            var rect = Resized[i];
            if (!rect.Owner.Alive() || rect.ToldSize == rect.Size) continue;
            rect.ToldSize = rect.Size;
            Call(rect.Owner, Callback.OnRectChanged, static c => c.OnRectChanged());
        }
        Resized.RemoveRange(0, count);
    }

    /// <summary>The canvas above has another scale.</summary>
    public static void TellCanvas(SceneObject below)
    {
        Call(below, Callback.OnCanvasChanged, static c => c.OnCanvasChanged());
        foreach (var child in below.Children) TellCanvas(child);
    }

    private static bool Listens(SceneObject o, Callback callback)
    {
        for (var i = 0; i < o.Components.Count; i++)
            if ((o.Components[i].Type.Callbacks & callback) != 0) return true;
        return false;
    }

    private static void Call(SceneObject o, Callback callback, Action<Component> call)
    {
        if (!Listens(o, callback)) return;
        foreach (var c in o.Components.ToArray())
            if (c.IsOn && (c.Type.Callbacks & callback) != 0) Faults.Guard(c, callback.ToString(), () => call(c));
    }
}
