namespace Bench.Sound;

/// <summary>Mixes some of the sources as the speakers would play them, and keeps the mix as a WAV file.</summary>
internal sealed class Track : IDisposable
{
    private const int Rate = 48000, FrameBytes = 4, HeaderBytes = 44;

    private readonly Func<AudioSource, bool> counts;
    private readonly Mixer mixer = new(Rate);
    private readonly List<float> ahead = [];
    private readonly BinaryWriter file;
    private double due;

    public Track(string path, Func<AudioSource, bool> counts)
    {
        this.counts = counts;
        file = new BinaryWriter(File.Create(path));
        file.Write(new byte[HeaderBytes]);
    }

    public void Update(IReadOnlyList<AudioSource> playing)
    {
        due += Clock.Unscaled * Rate;
        var played = Math.Min((int)due, ahead.Count / 2);
        due -= (int)due;
        foreach (var sample in ahead.Take(played * 2)) file.Write((short)(sample * short.MaxValue));
        ahead.RemoveRange(0, played * 2);
        var samples = mixer.Next([.. playing.Where(counts)], ahead.Count / 2, out var anew);
        if (anew) ahead.Clear();
        ahead.AddRange(samples);
    }

    public void Dispose()
    {
        var bytes = (int)file.BaseStream.Length - HeaderBytes;
        file.Seek(0, SeekOrigin.Begin);
        file.Write("RIFF"u8);
        file.Write(HeaderBytes - 8 + bytes);
        file.Write("WAVEfmt "u8);
        foreach (var value in (ReadOnlySpan<int>)[16, 1 | 2 << 16, Rate, Rate * FrameBytes, FrameBytes | 16 << 16]) file.Write(value);
        file.Write("data"u8);
        file.Write(bytes);
        file.Dispose();
    }
}
