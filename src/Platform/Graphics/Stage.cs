namespace Platform;

/// <summary>All switched-on cameras, lights and renderers.</summary>
internal static class Stage
{
    public static List<Camera> Cameras { get; } = [];
    public static List<Light> Lights { get; } = [];
    public static List<Renderer> Renderers { get; } = [];

    /// <summary>Draws the cameras that aren't asked one by one, lower depth first.</summary>
    public static void Draw()
    {
        SortCameras();
        for (var i = 0; i < Cameras.Count; i++) Cameras[i].Render();
        for (var i = 0; i < Renderers.Count; i++) Renderers[i].TellVisibility();
    }

    // few cameras, mostly in order already; List.Sort would shuffle equals
    private static void SortCameras()
    {
        for (var i = 1; i < Cameras.Count; i++)
            for (var k = i; k > 0 && Cameras[k - 1].depth > Cameras[k].depth; k--) (Cameras[k - 1], Cameras[k]) = (Cameras[k], Cameras[k - 1]);
    }
}
