namespace Platform;

/// <summary>The sound device.</summary>
public interface IAudioOut
{
    void Update(IReadOnlyList<AudioSource> playing);
}
