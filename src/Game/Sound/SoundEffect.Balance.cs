namespace Common;

public sealed partial class SoundEffect
{
    // every word stays clear; what the crowd cries out at once, as at a goal, is heard with the call
    private const float CrowdBehindVoice = .35f, OutcryBehindVoice = .75f, MusicBehindVoice = .8f;

    /// <summary>What is left of each crowd while somebody speaks.</summary>
    private readonly Dictionary<AudioClip, float> crowds = [];

    /// <summary>How much room is made for a voice.</summary>
    private float room;

    /// <summary>Turns crowd and music down while somebody speaks: 0 not at all, 1 as far as needed.</summary>
    public void MakeRoom(float share)
    {
        room = share;
        foreach (var source in effects)
            if (source.clip is { } clip && crowds.ContainsKey(clip)) source.Gain = Behind(clip);
        if (music is not null) music.Gain = float.Lerp(1, MusicBehindVoice, share);
    }

    private float Behind(AudioClip clip) => crowds.TryGetValue(clip, out var left) ? float.Lerp(1, left, room) : 1;

    private void NoteCrowd(SoundID id, AudioClip clip)
    {
        if (id is SoundID.GoalCheer or SoundID.sfx_almost_goal_cheer) crowds[clip] = OutcryBehindVoice;
        else if (id is >= SoundID.sfx_home_cheer and < SoundID.sfx_coin) crowds[clip] = CrowdBehindVoice;
    }
}
