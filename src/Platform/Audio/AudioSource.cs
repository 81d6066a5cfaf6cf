namespace Platform;

/// <summary>Plays one sound at a time. Where it stands and when it ends follows the clock, so it is the same without a sound card.</summary>
public sealed class AudioSource : Component
{
    private double since;

    public AudioClip? clip { get; set; }
    public bool loop { get; set; }
    public float volume { get; set; } = 1;

    /// <summary>1 plays as recorded, 2 an octave higher and twice as fast.</summary>
    public float pitch { get; set; } = 1;

    /// <summary>0 sounds the same everywhere, 1 comes from the place of the object.</summary>
    public float spatial { get; set; }

    /// <summary>From here on a sound with a place is silent; up to there it fades evenly.</summary>
    public float maxDistance { get; set; } = 100;

    /// <summary>Multiplies the volume, for whoever balances groups of sounds.</summary>
    public float Gain { get; set; } = 1;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since the start of the clip. Set right after <see cref="Play"/>, the sound begins there.</summary>
    public float Time { get; set; }

    /// <summary>Counts the starts, so that the sound device tells one from the next.</summary>
    public int Take { get; private set; }

    /// <summary>The present take was not stopped: what is left of it may sound on.</summary>
    public bool RanOut { get; private set; }

    /// <summary>Begins anew, also while it plays.</summary>
    public void Play()
    {
        if (clip == null || !IsOn) return;
        Take++;
        (Time, RanOut, since) = (0, false, Clock.Real);
        if (!IsPlaying) AudioMix.Add(this);
        IsPlaying = true;
    }

    public void Stop() => IsPlaying = false;

    protected internal override void OnDisable() => Stop();

    /// <summary>Sounds run in real time, whatever the game's time does.</summary>
    internal void Advance()
    {
        Time += (float)(Clock.Real - since) * MathF.Max(0, pitch);
        since = Clock.Real;
        if (clip == null) Stop();
        else if (Time < clip.Length) return;
        else if (loop && clip.Length > 0) Time %= clip.Length;
        else (Time, RanOut, IsPlaying) = (clip.Length, true, false);
    }
}
