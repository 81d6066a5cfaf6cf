using Platform.Desktop;

namespace Bench.Looks;

/// <summary>Runs a tool's scene in a window, with a data folder of its own.</summary>
internal static class ToolWindow
{
    public static void Show(string title, string scene)
    {
        var data = Directory.CreateTempSubdirectory("halvorine-");
        Device.DataFolder = data.FullName;
        using var window = new SdlWindow(title, 1280, 720);
        Loop.Start(new SdlHost(window), new GlGpu(window), new NullAudio());
        LookTools.Open(scene);
        Loop.Run();
        data.Delete(recursive: true);
    }
}
