namespace HV;

/// <summary>The crowd while one team presses near a goal: it begins once and fades when the attack is over.</summary>
internal sealed class CrowdReaction(SoundID sound)
{
    private const float Patience = .8f, FadeSeconds = 3.5f;

    private bool playing;
    private float duration;

    public void Step(bool attacking, bool nearGoal)
    {
        if (!attacking)
        {
            duration = 0;
            Stop();
            return;
        }
        duration += Clock.Delta;
        if (playing || !nearGoal || duration <= Patience) return;
        playing = true;
        SoundEffect.Instance.Play(sound);
    }

    public void Stop()
    {
        if (!playing) return;
        (playing, duration) = (false, 0);
        SoundEffect.Instance.FadeOutSound(sound, FadeSeconds);
    }
}
