using HV;
using Platform.Desktop;

namespace Bench.Looks;

/// <summary>The editor for looks. Alone it opens in a window; with a folder it saves pictures of itself and of a fade: looks [FOLDER].</summary>
internal sealed class LooksBench : IBenchmark
{
    private const int FadeSteps = 8;

    public string Name => "looks";

    public void Run(string[] args)
    {
        if (args is [var folder]) Pictures(Directory.CreateDirectory(folder).FullName);
        else ToolWindow.Show("Looks", AvataTest1.Scene);
    }

    private static void Pictures(string folder)
    {
        using var host = DesktopTest.Pictures();
        var tool = LookTools.Open<AvataTest1>(host, AvataTest1.Scene);
        host.Until(() => tool.IsReady);
        host.Shot(Path.Combine(folder, "man.png"));
        tool.Up.value = 8;
        tool.up2.red.value = .8f;
        tool.genderResult.value = 1;
        tool.hairInput.value = 7;
        tool.headData3.value = .7f;
        host.Key('h');
        host.Shot(Path.Combine(folder, "woman.png"));
        host.Key('h');

        var fade = new VertexFadeEffect();
        fade.Start(tool.player.Owner, reverse: false);
        for (var step = 0; step <= FadeSteps; step++)
        {
            fade.UpdateTransition((float)step / FadeSteps);
            host.Shot(Path.Combine(folder, $"fade{step}.png"));
        }
        fade.End();
    }
}
