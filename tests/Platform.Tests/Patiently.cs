using System.Diagnostics;

namespace Platform.Tests;

/// <summary>Waits for work that other threads do; on a busy machine that may take them seconds.</summary>
internal static class Patiently
{
    private const int Seconds = 60;

    public static void TickUntil(Func<bool> done)
    {
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < Seconds, "It was never done.");
            Loop.Tick(.016f);
        }
    }
}
