namespace Common;

/// <summary>Plays sounds by the names of their clips, for those who know no ids.</summary>
public interface PlaySoundHelper
{
    AudioSource? Play(string soundId, bool loop, bool isBg, AudioSource? audioSource);
    void UpdateSoundListenerPos(Vector3 pos);
}
