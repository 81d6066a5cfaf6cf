using System.Runtime.InteropServices;

namespace App;

/// <summary>When the system shuts down or the terminal closes, the game ends as by its own button and still saves.</summary>
internal static class Signals
{
    // they count only as long as somebody holds them
    private static readonly List<PosixSignalRegistration> Held = [];

    public static void Follow()
    {
        foreach (var signal in new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP })
            Held.Add(PosixSignalRegistration.Create(signal, End));
    }

    private static void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Loop.Quit();
    }
}
