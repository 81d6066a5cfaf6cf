using System.Diagnostics;

namespace Platform;

/// <summary>Waits for the next frame: sleeps as long as that is exact, then spins.</summary>
internal static class FramePacing
{
    public static void Wait(Stopwatch watch, double until)
    {
        while (true)
        {
            var left = until - watch.Elapsed.TotalSeconds;
            if (left <= 0) return;
            if (left > .002) Thread.Sleep((int)((left - .001) * 1000));
            else Thread.SpinWait(50);
        }
    }
}
