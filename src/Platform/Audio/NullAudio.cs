namespace Platform;

public sealed class NullAudio : IAudioOut
{
    public void Update(IReadOnlyList<AudioSource> playing) { }
}
