using HV;
using Support.Cutscenes;

namespace Bench.Cutscenes;

/// <summary>Matches full of cutscenes with a restless user, one after the other in one game: [MATCHES [FIRST]]. A hang or a logged error fails it.</summary>
internal sealed class SceneSoakBench : IBenchmark
{
    private const int HappeningsPerPeriod = 7;

    public string Name => "scene-soak";

    public void Run(string[] args)
    {
        var count = args.Length > 0 ? int.Parse(args[0]) : 30;
        var first = args.Length > 1 ? int.Parse(args[1]) : 1;
        using var host = TestHost.Headless();
        Log.Filter = LogLevel.Error;
        GameStart.Begin();
        host.Until(static () => Halvorine.GameReady, 60);
        host.Run(30);
        List<(float Standstill, int Pauses, Dictionary<TimelineType, int> Scenes)> played = [];
        for (var number = first; number < first + count; number++)
        {
            var match = new RestlessMatch(host, number, HappeningsPerPeriod);
            var began = Clock.Now;
            match.Play();
            played.Add((match.LongestStandstill, match.Pauses, match.Scenes));
            Console.WriteLine($"match {number}: {(match.WasQuit ? "quit" : "ended")} in {match.LastPhase} after {match.Scenes.Values.Sum()} scenes "
                + $"and {Clock.Now - began:F0} s; longest standstill {match.LongestStandstill:F1} s, after {match.StandstillAfter}");
        }
        var kinds = played.SelectMany(static match => match.Scenes).GroupBy(static kind => kind.Key, static kind => kind.Value);
        Console.WriteLine(string.Join(", ", kinds.Select(static kind => $"{kind.Sum()} {kind.Key}")));
        Console.WriteLine($"{played.Sum(static match => match.Pauses)} pauses; longest standstill {played.Max(static match => match.Standstill):F1} s");
    }
}
