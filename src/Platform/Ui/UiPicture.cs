namespace Platform;

/// <summary>What the UI adds to each frame's picture.</summary>
internal static class UiPicture
{
    /// <summary>Brings all rectangles up to date; called every frame, drawn or not.</summary>
    public static void Layout() { }

    /// <summary>Adds all canvases to the list, in drawing order.</summary>
    public static void Build(UiDrawList list) { }
}
