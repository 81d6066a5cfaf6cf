using System.Globalization;

namespace Bench.Sound;

/// <summary>Takes the place of the speakers: notes what begins when, and keeps the mix as a WAV file.</summary>
internal sealed class Recorder : IAudioOut, IDisposable
{
    private const int Rate = 48000, FrameBytes = 4, HeaderBytes = 44;

    private readonly Mixer mixer = new(Rate);
    private readonly Dictionary<AudioSource, int> takes = [];
    private readonly List<float> ahead = [];
    private readonly BinaryWriter file;
    private readonly StreamWriter log;
    private double due;

    public Recorder(string folder)
    {
        Directory.CreateDirectory(folder);
        file = new BinaryWriter(File.Create(Path.Combine(folder, "match.wav")));
        file.Write(new byte[HeaderBytes]);
        log = new StreamWriter(Path.Combine(folder, "match.csv"));
        log.WriteLine("second,sound,length");
    }

    public double Seconds { get; private set; }

    public void Update(IReadOnlyList<AudioSource> playing)
    {
        foreach (var source in playing) Note(source);
        due += Clock.Unscaled * Rate;
        Seconds += Clock.Unscaled;
        var played = Math.Min((int)due, ahead.Count / 2);
        due -= (int)due;
        foreach (var sample in ahead.Take(played * 2)) file.Write((short)(sample * short.MaxValue));
        ahead.RemoveRange(0, played * 2);
        var samples = mixer.Next(playing, ahead.Count / 2, out var anew);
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
        log.Dispose();
    }

    private void Note(AudioSource source)
    {
        if (takes.GetValueOrDefault(source) == source.Take || source.clip is not { } clip) return;
        takes[source] = source.Take;
        log.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Seconds:0.00},{clip.Name},{clip.Length:0.00}"));
    }
}
