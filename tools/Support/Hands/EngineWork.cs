namespace Support;

/// <summary>In a window the engine has the time between two frames; a script that runs faster must wait for it.</summary>
public static class EngineWork
{
    private const int LongestWait = 50;

    public static void Wait(TestSample match)
    {
        var until = Environment.TickCount64 + LongestWait;
        while (Connection.Instance.Waiting < match.AwaitedFrames && Environment.TickCount64 < until) Thread.Yield();
    }
}
