using System.Runtime;
using Common;
using Game.Tests.Match.Control;
using Game.Tests.Match.Input;
using HV;

namespace Bench.Match;

/// <summary>What the main thread spends on each frame of a whole match, and what the costliest did: [pictures], else without a graphics driver.</summary>
internal sealed class FramesBench : IBenchmark
{
    private const int Shown = 25;
    private const double Most = 25;

    private readonly record struct Frame(double Cost, double Compiled, double Collected, string What);

    public string Name => "frames";

    private static Win_Statistics? Break => ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics) is { btnHome.Owner.Active: true } window ? window : null;

    public void Run(string[] args)
    {
        var draws = args.Contains("pictures");
        using var game = new WholeGame(draws);
        EasySave.SetInt("match_duration", 1);
        var match = game.StartMatch(1);
        var frames = new List<Frame>();
        while (match.Alive() && !(TestSample.matchData!.isFinished && Break != null))
        {
            EngineWork.Wait(match);
            // what is drawn first costs most, and one frame of ten shows it soon enough
            FramePicture.Drawing = !draws || frames.Count % 10 == 0;
            frames.Add(Measure(match));
        }
        for (var i = 0; i < 120; i++) frames.Add(Measure(match));
        Print(frames);
    }

    private static Frame Measure(TestSample match)
    {
        var (start, compiled, paused) = (ThreadTime.Now, JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        var before = Scene(match);
        if (Break is { btnHome.interactable: true } window && !TestSample.matchData!.isFinished) window.btnHome.onClick.Invoke();
        ScriptedPlayer.AcceptLineUp();
        Loop.Tick(1 / 60f);
        var cost = (ThreadTime.Now - start).TotalMilliseconds;
        return new(cost, (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds, (GC.GetTotalPauseDuration() - paused).TotalMilliseconds, cost < 8 ? "" : $"{before} -> {Scene(match)}");
    }

    private static string Scene(TestSample match) =>
        match.Alive() ? $"{Clock.Now:F0} s {match.CurrentState} {CameraSetting.Instance?.CurrentGameMode} {ViewManager.Instance.CurrentWindowId}" : "left";

    private static void Print(List<Frame> frames)
    {
        var costs = frames.Select(static f => f.Cost).Order().ToArray();
        Console.WriteLine($"{frames.Count} frames: {costs.Average():F2} ms of the main thread, half below {costs[costs.Length / 2]:F2}, one in a hundred above {costs[costs.Length * 99 / 100]:F1}, {costs.Count(static c => c > Most)} above {Most}");
        foreach (var (i, f) in frames.Index().OrderByDescending(static f => f.Item.Cost).Take(Shown))
            Console.WriteLine($"  {f.Cost,5:F1} ms, of them {f.Compiled:F1} compiling, and {f.Collected:F1} collecting: frame {i}, {f.What}");
    }
}
