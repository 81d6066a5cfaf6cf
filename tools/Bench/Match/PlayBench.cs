using System.Diagnostics;
using System.Runtime.CompilerServices;
using HV;

namespace Bench.Match;

/// <summary>Start, loading, frames and memory of the real game over several matches: [MATCHES [FRAMES [costs]]].</summary>
internal sealed class PlayBench : IBenchmark
{
    public string Name => "play";

    public void Run(string[] args)
    {
        var matches = args.Length > 0 ? int.Parse(args[0]) : 1;
        var frames = args.Length > 1 ? int.Parse(args[1]) : 600;
        var process = Process.GetCurrentProcess();
        using var game = new WholeGame();
        var since = DateTime.Now - process.StartTime;
        Console.WriteLine($"main menu after {since.TotalSeconds:F2} s, {process.TotalProcessorTime.TotalSeconds:F2} s of processor time, {Memory()}");
        game.Run(30);
        for (var i = 1; i <= matches; i++)
        {
            Play(game, i, frames, costs: i == matches && args.Length > 2);
            // unused pictures are freed a little later
            game.Run(240);
            Console.WriteLine($"  back in the menu: {Memory()}; the graphics card holds {Held(game)}");
        }
    }

    // on its own, so that nothing of the match stays on the stack
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Play(WholeGame game, int number, int frames, bool costs)
    {
        var match = game.StartMatch(number);
        Console.WriteLine($"match {number}: seen after {game.SeenAfter.TotalSeconds:F2} s, {Memory()}");
        Measure(game, match, "  first seconds", 120);
        if (frames > 0) Measure(game, match, "  in play", frames);
        Console.WriteLine($"  in play: {Memory()}; the graphics card holds {Held(game)}");
        if (costs) DrawCosts.Print(match);
        game.Leave(match);
    }

    private static void Measure(WholeGame game, TestSample match, string what, int frames)
    {
        var (times, own) = (new double[frames], new double[frames]);
        var (used, collected) = (Used(), GC.CollectionCount(0));
        var pauses = GC.GetTotalPauseDuration();
        for (var i = 0; i < frames; i++)
        {
            var (start, thread) = (Stopwatch.GetTimestamp(), ThreadTime.Now);
            game.Frame();
            (times[i], own[i]) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, (ThreadTime.Now - thread).TotalMilliseconds);
        }
        used = Used() - used;
        var worst = own.Index().OrderByDescending(static o => o.Item).Take(4).Select(static o => $"{o.Item:F0} (frame {o.Index})");
        Array.Sort(times);
        var lengths = $"frames of {times.Average():F1} ms, half below {times[frames / 2]:F1}, one in a hundred above {times[frames * 99 / 100]:F1}";
        var work = $"processor time {used / frames:F1} ms a frame, of the main thread {own.Average():F1}, at most {string.Join(", ", worst)}";
        var collections = $"{GC.CollectionCount(0) - collected} collections in {(GC.GetTotalPauseDuration() - pauses).TotalMilliseconds:F0} ms";
        Console.WriteLine($"{what}: {lengths}; {work}; {collections}; {match.CurrentState}");
    }

    private static double Used() => Process.GetCurrentProcess().TotalProcessorTime.TotalMilliseconds;

    // a kind that grows with each match is a leak
    private static string Held(WholeGame game) =>
        string.Join(", ", game.Gpu!.Held.Select(static k => $"{k.Count} {k.Kind} of {k.Bytes >> 20} MB"));

    private static string Memory() =>
        $"{Environment.WorkingSet >> 20} MB in use, of them {GC.GetTotalMemory(false) >> 20} of objects "
        + $"and {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} held for them";
}
