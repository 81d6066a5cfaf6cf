using Common;

namespace Bench.Windows;

/// <summary>
/// Random keys, clicks and resizes in a mode and its matches: cup|club|master [MINUTES [SEED [PERCENT-SKIPPED]]], in minutes of the game's clock.
/// A dead end or a logged error fails it.
/// </summary>
internal sealed class WildBench : IBenchmark
{
    private const int TrailLength = 60;

    public string Name => "wild";

    public void Run(string[] args)
    {
        var mode = Enum.Parse<WildEvening.Mode>(args[0], ignoreCase: true);
        var minutes = args.Length > 1 ? int.Parse(args[1]) : 10;
        var seed = args.Length > 2 ? int.Parse(args[2]) : 1;
        var skipped = args.Length > 3 ? int.Parse(args[3]) : 70;
        using var host = TestHost.Headless();
        Log.Filter = LogLevel.Error;
        HV.GameStart.Begin();
        host.Until(static () => HV.Halvorine.GameReady, 60);
        host.Run(30);
        var evening = new WildEvening(host, mode, seed, skipped / 100f);
        TellWindowsBeforeErrors();
        try
        {
            for (var end = Clock.Real + 60 * minutes; Clock.Real < end;) evening.Act();
        }
        finally
        {
            Console.WriteLine(string.Join(", ", evening.Visits.Select(static visit => $"{visit.Key} {visit.Value}")));
        }
    }

    private static void TellWindowsBeforeErrors()
    {
        List<string> trail = [];
        ViewManager.Instance.OnWindowOpen.AddListener(window => trail.Add($"{Clock.Frame} +{Path.GetFileName(window)}"));
        ViewManager.Instance.OnWindowClose.AddListener(window => trail.Add($"{Clock.Frame} -{window}"));
        Log.Written += (level, _) =>
        {
            if (level != LogLevel.Error || trail.Count == 0) return;
            Console.WriteLine($"Windows before it, by frame: {string.Join(", ", trail.TakeLast(TrailLength))}");
            trail.Clear();
        };
    }
}
