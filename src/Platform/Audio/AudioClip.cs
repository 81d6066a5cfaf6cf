using System.Runtime.InteropServices;

namespace Platform;

/// <summary>A recorded sound: 16-bit samples, for two channels left and right in turn.</summary>
public sealed class AudioClip
{
    private const int HeadRoom = 1 << 16, Short = 1 << 17;

    private readonly Task<short[]>? reading;
    private short[]? samples;

    public AudioClip(short[] samples, int channels, int rate) : this(samples.Length, channels, rate) => this.samples = samples;

    private AudioClip(WavHead head, Task<short[]> reading) : this(head.Count, head.Channels, head.Rate) => this.reading = reading;

    private AudioClip(int count, int channels, int rate) => (Frames, Channels, Rate) = (count / channels, channels, rate);

    public string Name { get; set; } = "";
    public short[] Samples => samples ??= reading!.Result;
    public int Channels { get; }

    /// <summary>Samples a second of each channel.</summary>
    public int Rate { get; }

    /// <summary>Samples of one channel.</summary>
    public int Frames { get; }

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>Nobody has to wait for the samples.</summary>
    internal bool IsReady => samples != null || reading!.IsCompleted;

    /// <summary>Reads a WAV file of 16 bits with one or two channels; throws <see cref="InvalidDataException"/> for any other.</summary>
    public static AudioClip Read(ReadOnlySpan<byte> file)
    {
        var head = WavHead.Of(file, file.Length);
        return new AudioClip(MemoryMarshal.Cast<byte, short>(file.Slice(head.At, head.Count * sizeof(short))).ToArray(), head.Channels, head.Rate);
    }

    /// <summary>Reads such a file. A long one, such as a cheer, is read on another thread, or a frame would halt for it.</summary>
    internal static AudioClip Open(string path)
    {
        var length = new FileInfo(path).Length;
        if (length <= Short || Background.Inline) return Read(File.ReadAllBytes(path));
        var start = new byte[HeadRoom];
        using (var file = File.OpenRead(path)) file.ReadExactly(start);
        var head = WavHead.Of(start, length);
        return new AudioClip(head, Task.Run(() => ReadSamples(path, head)));
    }

    private static short[] ReadSamples(string path, WavHead head)
    {
        var samples = GC.AllocateUninitializedArray<short>(head.Count);
        try
        {
            using var file = File.OpenRead(path);
            file.Position = head.At;
            file.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
        }
        catch (IOException e)
        {
            Log.Error($"{path} can't be read: {e.Message}");
            Array.Clear(samples);
        }
        return samples;
    }
}
