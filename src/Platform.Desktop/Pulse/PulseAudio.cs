namespace Platform.Desktop;

/// <summary>
/// The sound server of most Linux desktops. It moves the sound from device to device by itself. When the last device or
/// the server is gone the game goes on silently, and is heard again as soon as there is another.
/// </summary>
public sealed class PulseAudio : SteadyAudio
{
    private const int PatienceMs = 500;

    private Task<PulseStream> next = Next(null);
    private PulseStream? stream;
    private Mixer mixer = new(48000);

    public static bool IsInstalled => PulseLibrary.IsThere;

    /// <summary>A server that takes its time to answer runs too.</summary>
    public static bool IsRunning
    {
        get
        {
            var search = Task.Run(static () =>
            {
                using var server = PulseServer.Find();
                return server != null;
            });
            return !search.Wait(PatienceMs) || search.Result;
        }
    }

    protected override void Feed(IReadOnlyList<AudioSource>? playing)
    {
        if (stream == null && next.IsCompleted)
        {
            stream = next.Result;
            if (stream.Rate == mixer.Rate) mixer.Restart();
            else mixer = new Mixer(stream.Rate);
        }
        if (stream == null) return;
        if (stream.Listen()) Feed(stream, playing);
        else (stream, next) = (null, Next(stream));
    }

    protected override void Close() => stream?.Dispose();

    private void Feed(PulseStream stream, IReadOnlyList<AudioSource>? playing)
    {
        var waiting = stream.Waiting;
        var samples = mixer.Next(playing, Math.Max(0, waiting), out var anew);
        stream.Write(samples, back: anew || waiting < 0 ? waiting : 0);
    }

    /// <summary>Whatever may take longer than a frame has a thread of its own: to leave a server, to find one and to wait until it has an output.</summary>
    private static Task<PulseStream> Next(PulseStream? last) => Task.Factory.StartNew(() =>
    {
        last?.Dispose();
        while (true)
        {
            if (PulseServer.Find() is { } server)
            {
                if (PulseStream.Wait(server, PatienceMs) is { } stream) return stream;
                server.Dispose();
            }
            Thread.Sleep(PatienceMs);
        }
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
}
