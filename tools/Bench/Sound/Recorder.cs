using System.Globalization;

namespace Bench.Sound;

/// <summary>Takes the place of the speakers: notes what begins when, and records all that is heard, the commentary alone, and the rest alone.</summary>
internal sealed class Recorder : IAudioOut, IDisposable
{
    private readonly Dictionary<AudioSource, int> takes = [];
    private readonly Track all, voice, ground;
    private readonly StreamWriter log;

    public Recorder(string folder)
    {
        Directory.CreateDirectory(folder);
        all = new Track(Path.Combine(folder, "match.wav"), static _ => true);
        voice = new Track(Path.Combine(folder, "voice.wav"), IsSpoken);
        ground = new Track(Path.Combine(folder, "ground.wav"), static source => !IsSpoken(source));
        log = new StreamWriter(Path.Combine(folder, "match.csv"));
        log.WriteLine("second,sound,length");
    }

    public double Seconds { get; private set; }

    public void Update(IReadOnlyList<AudioSource> playing)
    {
        foreach (var source in playing) Note(source);
        Seconds += Clock.Unscaled;
        all.Update(playing);
        voice.Update(playing);
        ground.Update(playing);
    }

    public void Dispose()
    {
        all.Dispose();
        voice.Dispose();
        ground.Dispose();
        log.Dispose();
    }

    private static bool IsSpoken(AudioSource source) => source.clip?.Name.StartsWith("vfx_", StringComparison.Ordinal) == true;

    private void Note(AudioSource source)
    {
        if (takes.GetValueOrDefault(source) == source.Take || source.clip is not { } clip) return;
        takes[source] = source.Take;
        log.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Seconds:0.00},{clip.Name},{clip.Length:0.00}"));
    }
}
