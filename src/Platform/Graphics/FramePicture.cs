namespace Platform;

/// <summary>Layout, cameras and UI of one frame.</summary>
public static class FramePicture
{
    private static readonly UiDrawList Ui = new();

    /// <summary>False saves the drawing while nobody looks; everything else goes on.</summary>
    public static bool Drawing { get; set; } = true;

    /// <summary>The frame's picture, as large as the window.</summary>
    public static RenderTexture Screen { get; private set; } = new(1280, 720);

    /// <summary>Where cameras without a target draw: the same picture, or one of another size or with more samples that is then laid over it.</summary>
    internal static RenderTexture View { get; private set; } = Screen;

    /// <summary>From pixels (bottom left origin) to the picture, with room in depth for 3D things in the UI.</summary>
    public static Matrix4x4 PixelProjection(int width, int height) => new(
        2f / width, 0, 0, 0, 0, 2f / height, 0, 0, 0, 0, 1 / 20000f, 0, -1, -1, 0, 1);

    /// <summary>Lays out and draws.</summary>
    internal static void Make()
    {
        FitWindow();
        UiPicture.Layout();
        Draw.Abandon();
        if (!Drawing) return;
        Stage.Draw();
        if (View != Screen && Camera.Main != null) Draw.Copy(View, Screen);
        SceneLight.Now.TakeUi();
        var gpu = Loop.Gpu;
        gpu.Begin(Screen, Matrix4x4.Identity, PixelProjection(Screen.Width, Screen.Height));
        if (Camera.Main == null) gpu.Clear(Color.Black, true);
        Ui.Clear();
        UiPicture.Build(Ui);
        gpu.DrawUi(Ui, 0, Ui.Batches.Count);
    }

    /// <summary>Brings the finished picture to the window.</summary>
    internal static void Show()
    {
        if (Drawing) Loop.Gpu.Present(Screen);
    }

    private static void FitWindow()
    {
        var window = Loop.Host.Window;
        if (window.Empty) return;
        if ((window.Width, window.Height) != (Screen.Width, Screen.Height))
        {
            // while somebody pulls at the window's edge, each frame has another size
            Screen.Release();
            Screen = new RenderTexture(window.Width, window.Height);
        }
        // several samples would double the work of a processor that draws
        var samples = Loop.Gpu.Info.Software ? 0 : QualitySettings.AntiAliasing;
        var scale = Math.Clamp(QualitySettings.RenderScale, .1f, 2);
        var (width, height) = (Math.Max(1, (int)(window.Width * scale)), Math.Max(1, (int)(window.Height * scale)));
        var plain = scale == 1 && samples == 0;
        if (plain ? View == Screen : View != Screen && (View.Width, View.Height, View.Samples) == (width, height, samples)) return;
        if (View != Screen) View.Release();
        View = plain ? Screen : new RenderTexture(width, height) { Samples = samples };
    }
}
