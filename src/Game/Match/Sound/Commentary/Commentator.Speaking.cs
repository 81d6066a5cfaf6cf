namespace HV;

public sealed partial class Commentator
{
    private const CommentaryID LastPlayByPlay = CommentaryID.vfx_through_pass_04;

    /// <summary>Of the many passes and tackles only every third is worth a word.</summary>
    private const int EveryPlay = 3;

    private readonly Dictionary<CommentaryID, AudioClip> allAudioClips = [];
    private readonly Dictionary<CommentaryID, CommentaryID> PlayedRecord = [];
    private int skipCounter = EveryPlay;

    /// <summary>Holds back one line until the last is spoken.</summary>
    private Routine? co;

    /// <summary>Says a line, drops it, or keeps it until the last is spoken, by its weight.</summary>
    public void PlaySound(CommentaryID commentaryID)
    {
        if (!SoundEffect.Instance.SoundOn || Clip(commentaryID) is not { } clip || IsSkipped(commentaryID)) return;
        if (audioSource.IsPlaying)
        {
            HoldBack(commentaryID);
            return;
        }
        audioSource.clip = clip;
        audioSource.Play();
    }

    /// <summary>One of a group's lines, never the same twice in a row.</summary>
    public CommentaryID RandomSound(CommentaryID start, int Count)
    {
        var line = start + Rng.Shared.Range(0, Count);
        if (Count > 1 && PlayedRecord.TryGetValue(start, out var last) && last == line) line = start + (line - start + 1) % Count;
        return PlayedRecord[start] = line;
    }

    private void Say(CommentaryID first, int count) => PlaySound(RandomSound(first, count));

    private IEnumerator SayLater(CommentaryID first, int count, float seconds)
    {
        yield return new WaitSeconds(seconds);
        Say(first, count);
    }

    private bool IsSkipped(CommentaryID line)
    {
        if (line > LastPlayByPlay) return false;
        if (++skipCounter < EveryPlay) return true;
        skipCounter = 0;
        return false;
    }

    private void HoldBack(CommentaryID line)
    {
        var goal = line is >= CommentaryID.vfx_goal_of_the_game_01 and <= CommentaryID.vfx_goal_of_the_game_08;
        if (line <= LastPlayByPlay || co is { Done: false } && !goal) return;
        co?.Stop();
        co = Run(WhenSilent(line));
    }

    private IEnumerator WhenSilent(CommentaryID line)
    {
        yield return new WaitUntil(() => !audioSource.IsPlaying);
        co = null;
        PlaySound(line);
    }

    private AudioClip? Clip(CommentaryID line)
    {
        if (allAudioClips.TryGetValue(line, out var clip)) return clip;
        var path = $"{Const.CommentatorSoundRoot}{language}/{line}.wav";
        clip = ResourcesManager.Instance.IsFileExist(path) ? ResourcesManager.Instance.Load<AudioClip>(path) : null;
        if (clip == null) Log.Warn($"clip:{line} doesnt exist");
        else allAudioClips[line] = clip;
        return clip;
    }
}
