using System.Diagnostics;
using Bench.Match;
using HV;
using Support.Cutscenes;

namespace Bench.Cutscenes;

/// <summary>
/// What the frames of cutscenes take in the real game at 1280 x 720; "play" in place of a name is open play, and --no-driver draws nothing.
/// <see cref="SceneOptions"/>
/// </summary>
internal sealed class SceneTimesBench : IBenchmark
{
    private const int Beginning = 30, PlayFrames = 90;

    /// <summary>In place of a scene's name, to compare.</summary>
    private const string OpenPlay = "play";

    public string Name => "scene-times";

    public void Run(string[] args)
    {
        var options = SceneOptions.Parse(args);
        using var game = new WholeGame(options.Draws);
        game.Precompiling.Join();
        List<(double Passed, double Own)> frames = [];
        var match = new StagedMatch(options.Fixture(), () =>
        {
            var start = Stopwatch.GetTimestamp();
            var thread = ThreadTime.Now;
            game.Frame();
            frames.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, (ThreadTime.Now - thread).TotalMilliseconds));
        });
        foreach (var name in options.Names)
        {
            if (name == OpenPlay) match.Play();
            else match.Bring(name);
            frames.RemoveRange(0, frames.Count - 1);
            var before = Environment.CpuUsage.TotalTime;
            while (name == OpenPlay ? frames.Count < PlayFrames : match.Scene != TimelineType.None) match.Step();
            var used = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / frames.Count;
            var median = frames.Select(static frame => frame.Passed).Order().ElementAt(frames.Count / 2);
            var longest = frames.Index().MaxBy(static frame => frame.Item.Own);
            Console.WriteLine($"{name}: {1000 / median:F0} frames a second (median), {used:F0} ms of processor time each; "
                + $"the main thread works {frames.Average(static frame => frame.Own):F1} ms, "
                + $"at most {frames.Take(Beginning).Max(static frame => frame.Own):F1} ms as it begins, "
                + $"{longest.Item.Own:F1} ms in frame {longest.Index}");
        }
    }
}
