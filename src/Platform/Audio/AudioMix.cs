namespace Platform;

/// <summary>Keeps the time of all playing sources and hands them to the device.</summary>
internal static class AudioMix
{
    private static readonly List<AudioSource> Playing = [];

    static AudioMix() => Loop.OnReset(Playing.Clear);

    public static void Add(AudioSource source)
    {
        if (!Playing.Contains(source)) Playing.Add(source);
    }

    public static void Step()
    {
        foreach (var source in Playing)
            if (source.IsPlaying) source.Advance();
        Playing.RemoveAll(static s => !s.IsPlaying);
        Loop.Audio.Update(Playing);
    }
}
