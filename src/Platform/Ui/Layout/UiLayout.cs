namespace Platform;

/// <summary>Sizes and places everything that layout components steer: sizes from the inside out, places from the outside in.</summary>
internal static class UiLayout
{
    private static readonly List<ILayout> Parts = [];
    private static bool running;

    static UiLayout() => Loop.OnReset(Parts.Clear);

    public static void Add(ILayout part) => Parts.Add(part);
    public static void Remove(ILayout part) => Parts.Remove(part);

    public static void Run()
    {
        if (running) return;
        running = true;
        for (var i = 0; i < Canvas.All.Count; i++) Canvas.All[i].FitWindow();
        Sort();
        // heights of texts depend on their widths, so these come first
        for (var axis = 0; axis < 2; axis++)
        {
            for (var i = Parts.Count - 1; i >= 0; i--) Do(Parts[i], axis, static (part, a) => part.Measure(a));
            for (var i = 0; i < Parts.Count; i++) Do(Parts[i], axis, static (part, a) => part.Arrange(a));
        }
        running = false;
        RectChanges.Tell();
    }

    private static void Do(ILayout part, int axis, Action<ILayout, int> step)
    {
        try
        {
            step(part, axis);
        }
        catch (Exception e)
        {
            Faults.Report(part as Component, "layout", e);
        }
    }

    /// <summary>Outer parts first; the list hardly ever changes.</summary>
    private static void Sort()
    {
        for (var i = 0; i < Parts.Count; i++)
        {
            // an object first takes its size, then places its children
            Parts[i].Depth = DepthOf(Parts[i].Owner) * 2 + (Parts[i] is SizeFitter ? 0 : 1);
            for (var j = i; j > 0 && Parts[j - 1].Depth > Parts[j].Depth; j--) (Parts[j - 1], Parts[j]) = (Parts[j], Parts[j - 1]);
        }
    }

    private static int DepthOf(SceneObject o)
    {
        var depth = 0;
        for (var up = o.Parent; up != null; up = up.Parent) depth++;
        return depth;
    }
}
