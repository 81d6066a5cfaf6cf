namespace Support;

/// <summary>In a window the engine and the highlights' file have the time between two frames; a script that runs faster must wait for them.</summary>
public static class EngineWork
{
    private const int LongestWaitMilliseconds = 10_000;

    /// <summary>The engine's match, to look at or to change; null while the engine works.</summary>
    internal static Football.Match? Resting => Football.Library.Resting ? Football.Library.Match : null;

    /// <summary>Every frame then finds what the one before has asked for, so that a script repeats exactly.</summary>
    public static void Wait()
    {
        var until = Environment.TickCount64 + LongestWaitMilliseconds;
        while (!Football.Library.Resting && Environment.TickCount64 < until) Thread.Yield();
        TestSample.matchData?.Highlight.FinishWriting();
    }
}
