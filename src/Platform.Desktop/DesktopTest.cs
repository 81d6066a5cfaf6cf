namespace Platform.Desktop;

/// <summary>Real pictures without a screen, for tests and tools.</summary>
public sealed class DesktopTest : IDisposable
{
    private static SdlWindow? window;
    private static GlGpu? gpu;

    private DesktopTest() { }

    /// <summary>Starts the loop with a hidden window of this size. One at a time; dispose it on the same thread.</summary>
    public static DesktopTest Pictures(int width = 1280, int height = 720)
    {
        if (window == null) window = new SdlWindow("Pictures", 64, 64, hidden: true);
        else window.Take();
        gpu ??= new GlGpu(window);
        Loop.Start(new NullHost(width, height), gpu, new NullAudio());
        return new DesktopTest();
    }

    public void Run(int frames, float delta = 1 / 60f)
    {
        for (var i = 0; i < frames; i++) Loop.Tick(delta);
    }

    /// <summary>Saves the last frame.</summary>
    public void Shot(string png) => Screenshot.Save(png);

    public void Dispose()
    {
        Loop.Reset();
        window!.Release();
    }
}
