using static Platform.Desktop.PulseLibrary;

namespace Platform.Desktop;

/// <summary>A conversation with the sound server. Nothing happens in it but during <see cref="Listen"/>, on the thread that calls it.</summary>
internal sealed class PulseServer : IDisposable
{
    private const int Ready = 4;

    private readonly nint loop = pa_mainloop_new();

    private PulseServer() => Context = pa_context_new(pa_mainloop_get_api(loop), "Halvorine");

    public nint Context { get; }
    public bool Answers => pa_context_get_state(Context) == Ready;

    /// <summary>None when no server runs.</summary>
    public static PulseServer? Find()
    {
        var server = new PulseServer();
        if (pa_context_connect(server.Context, 0, 0, 0) >= 0)
            while (pa_context_get_state(server.Context) < Ready) server.Listen(wait: true);
        if (server.Answers) return server;
        server.Dispose();
        return null;
    }

    /// <summary>Takes in what the server has said.</summary>
    /// <param name="wait">until it says something</param>
    public void Listen(bool wait)
    {
        var more = pa_mainloop_iterate(loop, wait ? 1 : 0, 0);
        while (more > 0) more = pa_mainloop_iterate(loop, 0, 0);
    }

    public void Dispose()
    {
        pa_context_disconnect(Context);
        pa_context_unref(Context);
        pa_mainloop_free(loop);
    }
}
