namespace Support;

/// <summary>In a window the engine has the time between two frames; a script that runs faster must wait for it.</summary>
public static class EngineWork
{
    private const int LongestWaitMilliseconds = 10_000;

    /// <summary>The engine's match, to look at or to change; null while the engine works.</summary>
    internal static Football.Match? Resting => Football.Library.Resting ? Football.Library.Match : null;

    /// <summary>Every frame then finds the engine's answer to the one before, so that a script repeats exactly.</summary>
    public static void Wait()
    {
        var until = Environment.TickCount64 + LongestWaitMilliseconds;
        while (!Football.Library.Resting && Environment.TickCount64 < until) Thread.Yield();
    }
}
