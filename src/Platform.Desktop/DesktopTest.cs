using System.Runtime.InteropServices;

namespace Platform.Desktop;

/// <summary>A <see cref="TestHost"/> with real pictures; it needs no screen.</summary>
public sealed class DesktopTest : TestHost
{
    // slow to make, so the whole process keeps one
    private static SdlWindow? window;
    private static GlGpu? gpu;

    private DesktopTest(IHost host, IGpu gpu) : base(host, gpu) { }

    /// <summary>Why tests of pictures are skipped here; null where they run. With HALVORINE_PICTURES set they always run, and fail.</summary>
    public static string? WhyNoPictures { get; } =
        Environment.GetEnvironmentVariable("HALVORINE_PICTURES") != null || HasEgl ? null : "EGL, which draws without a screen, is not installed";

    /// <summary>With HALVORINE_CARD set, pictures are drawn as players with a graphics card see them.</summary>
    private static bool AsCard => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("HALVORINE_CARD"));

    private static bool HasEgl => NativeLibrary.TryLoad(OperatingSystem.IsLinux() ? "libEGL.so.1" : "libEGL", typeof(DesktopTest).Assembly, null, out _);

    /// <summary>Starts the loop with a hidden window of this size. One at a time; dispose it on the same thread.</summary>
    public static DesktopTest Pictures(int width = 1280, int height = 720) => On(_ => new NullHost(width, height));

    /// <summary>The same with a host of the caller's, which may listen to the hidden window's devices.</summary>
    public static DesktopTest On(Func<SdlWindow, IHost> host)
    {
        if (window == null) window = new SdlWindow("Pictures", 64, 64, hidden: true);
        else window.Take();
        gpu ??= new GlGpu(window, AsCard);
        gpu.PosesFigures = gpu.Info.Software;
        return new DesktopTest(host(window), gpu);
    }

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            window!.Release();
        }
    }
}
