namespace Common;

public sealed partial class SoundEffect
{
    public void Stop(SoundID soundid)
    {
        foreach (var source in effects)
            if (Plays(source, soundid)) source.Stop();
    }

    public void StopBgMusic()
    {
        if (music is { IsPlaying: true }) music.Stop();
        foreach (var source in effects)
            if (source.loop) source.Stop();
    }

    /// <summary>Ends all effects; the music goes on.</summary>
    public void StopSounds()
    {
        foreach (var source in effects) source.Stop();
        HomeCrowdLoop = AwayCrowdLoop = null;
    }

    /// <summary>Fades the first source that plays this, also when its caller's scene ends.</summary>
    public void FadeOutSound(SoundID soundid, float fadeTime) => MonoHelper.StartCoroutine(FadeOut(soundid, fadeTime));

    private IEnumerator FadeOut(SoundID soundid, float fadeTime)
    {
        if (effects.Find(s => Plays(s, soundid)) is not { } source) yield break;
        var (start, take) = (source.volume, source.Take);
        while (source.volume > 0 && fadeTime > 0 && source.Take == take)
        {
            source.volume -= start * Clock.Delta / fadeTime;
            yield return null;
        }
        // meanwhile the source may have begun another sound
        if (source.Take != take) yield break;
        source.Stop();
        source.volume = start;
    }
}
