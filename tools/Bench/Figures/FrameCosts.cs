using System.Diagnostics;

namespace Bench.Figures;

/// <summary>What a number of frames took. On a busy machine the processor time of all cores tells more than the clock.</summary>
internal readonly record struct FrameCosts(int Count, double Time, double Cores, double Longest)
{
    public static FrameCosts Of(Func<int, bool> goOn)
    {
        var (start, used, count, longest) = (Stopwatch.GetTimestamp(), Process.GetCurrentProcess().TotalProcessorTime, 0, 0.0);
        for (; goOn(count); count++)
        {
            var frame = Stopwatch.GetTimestamp();
            Loop.Tick(1 / 60f);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(frame).TotalMilliseconds);
        }
        var cores = Process.GetCurrentProcess().TotalProcessorTime - used;
        return new(count, Stopwatch.GetElapsedTime(start).TotalMilliseconds, cores.TotalMilliseconds, longest);
    }

    public string Beside(FrameCosts plain) =>
        $"in {Count} frames: {Time - plain.Time * Count / plain.Count:F0} ms, {Cores - plain.Cores * Count / plain.Count:F0} ms of processor time; "
        + $"the longest frame took {Longest:F0} ms, a plain one {plain.Time / plain.Count:F0} to {plain.Longest:F0} ms";
}
