using System.Diagnostics;

namespace Platform;

/// <summary>The real time that a frame has for work which can go on in the next one. Scripted runs have no end of it, so that they repeat exactly.</summary>
public readonly struct WorkTime(double milliseconds)
{
    private readonly long start = Stopwatch.GetTimestamp();

    public bool IsLeft => Background.Inline || Stopwatch.GetElapsedTime(start).TotalMilliseconds < milliseconds;
}
