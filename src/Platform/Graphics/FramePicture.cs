namespace Platform;

/// <summary>Layout, cameras and UI of one frame.</summary>
internal static class FramePicture
{
    /// <summary>Lays out and draws.</summary>
    public static void Make() { }

    /// <summary>Brings the finished picture to the window.</summary>
    public static void Show() { }
}
