namespace Common;

public sealed partial class SoundEffect
{
    // 8 dB less leave every word understandable; a goal may nearly drown its call
    private const float CrowdBehindVoice = .4f, GoalBehindVoice = .6f, MusicBehindVoice = .7f;

    /// <summary>What is left of each crowd while somebody speaks.</summary>
    private readonly Dictionary<AudioClip, float> crowds = [];

    /// <summary>Turns crowd and music down while somebody speaks: 0 not at all, 1 as far as needed.</summary>
    public void MakeRoom(float share)
    {
        foreach (var source in effects) source.Gain = source.clip is { } clip && crowds.TryGetValue(clip, out var left) ? float.Lerp(1, left, share) : 1;
        if (music is not null) music.Gain = float.Lerp(1, MusicBehindVoice, share);
    }

    private void NoteCrowd(SoundID id, AudioClip clip)
    {
        if (id == SoundID.GoalCheer) crowds[clip] = GoalBehindVoice;
        else if (id is >= SoundID.sfx_home_cheer and < SoundID.sfx_coin) crowds[clip] = CrowdBehindVoice;
    }
}
