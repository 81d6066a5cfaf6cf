using HV;
using Platform.Desktop;

namespace Bench.Looks;

/// <summary>
/// The kit tool. Alone it opens in a window; "check" tries all kits without drawing, one of them spoilt on purpose if its id follows;
/// a file gets a picture. "pairs" counts in 2,000 random matches who looks like whom: kits [check [ID] | pairs | PICTURE].
/// </summary>
internal sealed class KitsBench : IBenchmark
{
    public string Name => "kits";

    public void Run(string[] args)
    {
        if (args is ["check", .. var spoilt]) Check(spoilt);
        else if (args is ["pairs"]) KitPairs.Report();
        else if (args is [var file]) Picture(file);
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

    private static void Picture(string file)
    {
        using var host = DesktopTest.Pictures();
        var tool = LookTools.Open<AvataTest>(host, AvataTest.Scene);
        host.Until(() => tool.Check != null);
        tool.Check!.Stop();
        host.Type("kitId", "20101");
        host.Type("count", "9");
        host.Click("apply");
        host.Shot(file);
    }
}
