namespace Platform.Tests.Audio;

/// <summary>A sound device that takes samples in its own rhythm and remembers what it played.</summary>
internal sealed class Speakers : IAudioOut
{
    public const int Rate = 48000;
    private const int Period = 512;

    private readonly Mixer mixer = new(Rate);
    private readonly List<float> waiting = [];
    private double due;

    /// <summary>Left and right in turn.</summary>
    public List<float> Played { get; } = [];

    /// <summary>Frames for which nothing was there.</summary>
    public int Gaps { get; private set; }

    public void Update(IReadOnlyList<AudioSource> playing)
    {
        for (due += Clock.Unscaled * Rate; due >= Period; due -= Period) Take();
        var samples = mixer.Next(playing, waiting.Count / 2, out var anew);
        if (anew) waiting.Clear();
        waiting.AddRange(samples);
    }

    public float[] Channel(int channel) => [.. Played.Where((_, i) => i % 2 == channel)];

    private void Take()
    {
        var there = Math.Min(Period * 2, waiting.Count);
        if (Played.Count > 0) Gaps += Period - there / 2;
        Played.AddRange(waiting[..there]);
        waiting.RemoveRange(0, there);
    }
}
