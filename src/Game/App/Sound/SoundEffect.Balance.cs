namespace Common;

public sealed partial class SoundEffect
{
    // so much less that every word stays clear, also the call of a goal in its roar
    private const float CrowdBehindVoice = .35f, MusicBehindVoice = .8f;

    private readonly HashSet<AudioClip> crowds = [];

    /// <summary>Turns crowd and music down while somebody speaks: 0 not at all, 1 as far as needed.</summary>
    public void MakeRoom(float share)
    {
        foreach (var source in effects) source.Gain = source.clip is { } clip && crowds.Contains(clip) ? float.Lerp(1, CrowdBehindVoice, share) : 1;
        if (music is not null) music.Gain = float.Lerp(1, MusicBehindVoice, share);
    }

    private void NoteCrowd(SoundID id, AudioClip clip)
    {
        if (id is SoundID.GoalCheer or >= SoundID.sfx_home_cheer and < SoundID.sfx_coin) crowds.Add(clip);
    }
}
