namespace HV;

public sealed partial class Commentator
{
    private const CommentaryID LastPlayByPlay = CommentaryID.vfx_through_pass_04;

    /// <summary>Of the many passes and tackles only every third is worth a word.</summary>
    private const int EveryPlay = 3;

    private readonly Wordings wordings = new();
    private readonly Dictionary<CommentaryID, CommentaryID> PlayedRecord = [];
    private int skipCounter = EveryPlay;

    /// <summary>Holds back one line until the last is spoken.</summary>
    private Routine? co;

    /// <summary>Waits for the whistle to end; nobody talks about passes meanwhile.</summary>
    private Routine? announcement;

    /// <summary>Says a line, drops it, or keeps it until the last is spoken, by its weight.</summary>
    public void PlaySound(CommentaryID commentaryID)
    {
        if (!SoundEffect.Instance.SoundOn || !wordings.HasNew(commentaryID) || IsSkipped(commentaryID)) return;
        if (audioSource.IsPlaying)
        {
            HoldBack(commentaryID);
            return;
        }
        Speak(wordings.Take(commentaryID));
    }

    private void Speak(AudioClip? clip)
    {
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

    private void Say(CommentaryID first, int count)
    {
        var line = RandomSound(first, count);
        // what was said a moment ago gives way to the rest of its group
        for (var i = 1; i < count && !wordings.HasNew(line); i++) line = PlayedRecord[first] = first + (line - first + 1) % count;
        PlaySound(line);
    }

    private IEnumerator SayLater(CommentaryID first, int count, float seconds)
    {
        yield return new WaitSeconds(seconds);
        Say(first, count);
    }

    /// <summary>What follows a whistle breaks off whatever is being said.</summary>
    private void Announce(CommentaryID first, int count, float delay)
    {
        announcement?.Stop();
        announcement = Run(AfterWhistle());

        IEnumerator AfterWhistle()
        {
            yield return new WaitSeconds(delay);
            announcement = null;
            BreakOff();
            Say(first, count);
        }
    }

    private void BreakOff()
    {
        co?.Stop();
        co = null;
        audioSource.Stop();
    }

    private bool IsSkipped(CommentaryID line)
    {
        if (line > LastPlayByPlay) return false;
        if (announcement != null || ++skipCounter < EveryPlay) return true;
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
}
