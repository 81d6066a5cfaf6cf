using System.Numerics;
using HV;
using Platform.Desktop;

namespace Bench.Match;

/// <summary>
/// Opens the formation preview in a window. With a file it puts the men on their places, drags the ball and saves a picture:
/// formation [PICTURE].
/// </summary>
internal sealed class FormationBench : IBenchmark
{
    public string Name => "formation";

    public void Run(string[] args)
    {
        if (args is [var file]) Picture(file);
        else Show();
    }

    private static void Show()
    {
        using var window = new SdlWindow("Formation preview", 1280, 720);
        Loop.Start(new SdlHost(window), new GlGpu(window), new NullAudio());
        FormationPreview.Open();
        Loop.Run();
    }

    private static void Picture(string file)
    {
        using var host = DesktopTest.Pictures();
        FormationPreview.Open();
        FormationPreview.Settle(host);
        host.Key(TestFormation.F5);
        FormationPreview.Drag(host, Vector3.Zero, new Vector3(-30, 0, 18));
        FormationPreview.Settle(host);
        host.Shot(file);
    }
}
