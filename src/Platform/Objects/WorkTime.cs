using System.Diagnostics;

namespace Platform;

/// <summary>
/// The real time that a frame has for work which can go on in the next one.
/// Scripted runs have time for one piece a frame, so that they repeat exactly.
/// </summary>
public struct WorkTime(double milliseconds)
{
    private readonly long start = Stopwatch.GetTimestamp();
    private bool begun;

    /// <summary>There is time for one more piece.</summary>
    public bool TryGoOn()
    {
        if (!Background.Inline) return Stopwatch.GetElapsedTime(start).TotalMilliseconds < milliseconds;
        return !begun && (begun = true);
    }
}
