using static Platform.Desktop.PulseLibrary;

namespace Platform.Desktop;

/// <summary>What the sound server plays of this program. It keeps samples for a while and lets them be replaced until it plays them.</summary>
internal sealed unsafe class PulseStream : IDisposable
{
    private const int Ready = 2, FrameBytes = 2 * sizeof(float);
    private const int DeviceRate = 0x80, StepsAsAsked = 0x4000;

    // the server tells what it took step by step, and may have taken another since
    private const int StepFrames = 128, Untold = 2 * StepFrames;

    // half a second of the fastest devices
    private const int Room = 96000;

    private readonly PulseServer server;
    private readonly nint stream;

    private PulseStream(PulseServer server)
    {
        this.server = server;
        var format = new PulseFormat { Format = PulseFormat.Floats, Rate = 48000, Channels = 2 };
        var properties = pa_proplist_from_string("media.role=game");
        stream = pa_stream_new_with_proplist(server.Context, "Halvorine", &format, 0, properties);
        pa_proplist_free(properties);
        var any = PulseBuffer.AsServerLikes;
        var buffer = new PulseBuffer { Longest = any, Wanted = Room * FrameBytes, Step = StepFrames * FrameBytes, Recording = any };
        if (pa_stream_connect_playback(stream, 0, &buffer, DeviceRate | StepsAsAsked, 0, 0) < 0) return;
        while (server.Answers && pa_stream_get_state(stream) < Ready) server.Listen(wait: true);
    }

    /// <summary>Frames a second.</summary>
    public int Rate => (int)pa_stream_get_sample_spec(stream)->Rate;

    /// <summary>Frames that can still be replaced; below 0 when so many should have been played that never came.</summary>
    public int Waiting => (int)((nint)pa_stream_get_buffer_attr(stream)->Wanted - pa_stream_writable_size(stream)) / FrameBytes - Untold;

    private bool IsPlaying => server.Answers && pa_stream_get_state(stream) == Ready;

    /// <summary>Waits until the server has an output; none when the server ends before.</summary>
    public static PulseStream? Wait(PulseServer server, int pauseMs)
    {
        while (server.Answers)
        {
            var stream = new PulseStream(server);
            if (stream.IsPlaying)
            {
                // the first samples take longest, as the library gets its memory then
                stream.Write(new float[stream.Rate / 4 * 2], 0);
                return stream;
            }
            pa_stream_unref(stream.stream);
            Thread.Sleep(pauseMs);
            server.Listen(wait: false);
        }
        return null;
    }

    /// <summary>Learns what the server has taken. False when the stream is over, as its device or the server is gone.</summary>
    public bool Listen()
    {
        server.Listen(wait: false);
        return IsPlaying;
    }

    /// <param name="back">So many of the frames sent before are replaced; below 0, so many are left out.</param>
    public void Write(ReadOnlySpan<float> samples, int back)
    {
        // the library ends the program for none
        if (samples.IsEmpty) return;
        fixed (float* p = samples) pa_stream_write(stream, p, samples.Length * sizeof(float), 0, -back * (long)FrameBytes, 0);
        // only now they are sent
        server.Listen(wait: false);
    }

    public void Dispose()
    {
        pa_stream_unref(stream);
        server.Dispose();
    }
}
