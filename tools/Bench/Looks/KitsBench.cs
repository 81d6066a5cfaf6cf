using Bench.Figures;
using HV;
using Platform.Desktop;

namespace Bench.Looks;

/// <summary>
/// The kit tool. Alone it opens in a window; "check" tries all kits without drawing, one of them spoilt on purpose if its id follows;
/// a file gets a picture, of players side by side if the ids of kits follow. "pairs" lets all teams meet and counts who looks like whom:
/// kits [check [ID] | pairs | PICTURE [ID...]].
/// </summary>
internal sealed class KitsBench : IBenchmark
{
    private const int Columns = 10;

    /// <summary>Where the tool shows the player without his hands, from the lower left of the window.</summary>
    private const int Left = 510, Bottom = 36, Wide = 260, High = 480;

    public string Name => "kits";

    public void Run(string[] args)
    {
        if (args is ["check", .. var spoilt]) Check(spoilt);
        else if (args is ["pairs"]) KitPairs.Report();
        else if (args is [var file, .. var kits]) Picture(file, kits);
        else ToolWindow.Show("Kits", AvataTest.Scene);
    }

    private static void Check(string[] spoilt)
    {
        Log.Filter = LogLevel.Error;
        using var host = TestHost.Headless();
        var tool = LookTools.Open<AvataTest>(host, AvataTest.Scene);
        foreach (var kit in spoilt) LookTools.BreakKit(int.Parse(kit));
        host.Until(() => tool.Check is { Done: true }, maxSeconds: 600, delta: .1f);
        Console.WriteLine($"{tool.Tried} kits tried, {host.Errors.Count} errors");
        foreach (var kit in spoilt)
        {
            host.Expect($"{kit}.csv");
            host.Expect("no_such_shirt");
        }
    }

    private static void Picture(string file, string[] kits)
    {
        using var host = DesktopTest.Pictures();
        var tool = LookTools.Open<AvataTest>(host, AvataTest.Scene);
        host.Until(() => tool.Check != null);
        tool.Check!.Stop();
        if (kits.Length == 0)
        {
            Dress(host, "20101");
            host.Shot(file);
            return;
        }
        ContactSheet.Save([.. kits.Select(kit => Player(host, kit)).Chunk(Columns)], Wide, High, file);
    }

    private static byte[] Player(TestHost host, string kit)
    {
        Dress(host, kit);
        host.Run(2);
        var (window, player) = (Loop.Gpu.Read(FramePicture.Screen), new byte[Wide * High * 4]);
        var across = window.Length / Loop.Host.Window.Height;
        for (var line = 0; line < High; line++)
            window.AsSpan((Bottom + line) * across + Left * 4, Wide * 4).CopyTo(player.AsSpan(line * Wide * 4));
        return player;
    }

    private static void Dress(TestHost host, string kit)
    {
        host.Type("kitId", kit);
        host.Type("count", "9");
        host.Click("apply");
    }
}
