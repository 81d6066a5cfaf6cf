using System.Runtime.InteropServices;

namespace Platform;

/// <summary>
/// Mixes all sources a quarter of a second ahead of the speakers, so that a slow frame makes no gap. When a sound begins,
/// stops or changes its loudness, what was not heard yet is mixed anew, so that nothing waits for that quarter.
/// </summary>
public sealed class Mixer
{
    private const float Ahead = .25f;

    // nothing changes while the game is busy, so more may be ready in case even this has to wait
    private const float AheadOfBusyGame = .45f;

    // several loud sounds together would go beyond what speakers can do; from the knee on they are pressed together
    private const float Master = .7f, Knee = .75f, Ceiling = .85f;

    private readonly int rate, room;
    private readonly List<Voice> voices = [];
    private readonly Stack<Voice> idle = [];
    private Vector2[] sum = [];
    private long made;

    /// <param name="rate">Frames a second of the sound device; a frame has a sample for the left and one for the right.</param>
    public Mixer(int rate)
    {
        this.rate = rate;
        room = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)(rate * AheadOfBusyGame * 1.1f));
    }

    /// <summary>Frames a second of the sound device.</summary>
    public int Rate => rate;

    /// <summary>Nothing is waiting any more: all that plays begins anew where it has got to.</summary>
    public void Restart()
    {
        foreach (var voice in voices) idle.Push(voice);
        voices.Clear();
        made = 0;
    }

    /// <summary>What the device gets next.</summary>
    /// <param name="playing">None while the game is busy: then what plays goes on as it is.</param>
    /// <param name="waiting">Frames that it has not taken yet.</param>
    /// <param name="anew">The answer replaces those frames; else it follows them.</param>
    public ReadOnlySpan<float> Next(IReadOnlyList<AudioSource>? playing, int waiting, out bool anew)
    {
        var now = made - waiting;
        anew = playing != null && (End(now) | Adjust(now) | Begin(playing, now));
        var from = anew ? now : made;
        made = Math.Max(made, now + (long)(rate * (playing == null ? AheadOfBusyGame : Ahead)));
        foreach (var voice in voices) voice.Make(made, steady: playing == null);
        return Sum(from, (int)(made - from));
    }

    private bool End(long now)
    {
        var changed = false;
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];
            if (voice.IsUnwanted)
            {
                voice.Cut(now);
                changed = true;
            }
            if (!voice.IsOver(now)) continue;
            voices.RemoveAt(i);
            idle.Push(voice);
        }
        return changed;
    }

    private bool Adjust(long now)
    {
        var changed = false;
        foreach (var voice in voices) changed |= voice.Adjust(now);
        return changed;
    }

    private bool Begin(IReadOnlyList<AudioSource> playing, long now)
    {
        var changed = false;
        for (var i = 0; i < playing.Count; i++)
        {
            if (playing[i].clip is not { Frames: > 0, IsReady: true } clip || IsHeard(playing[i])) continue;
            if (!idle.TryPop(out var voice)) voice = new Voice(rate, room);
            voice.Begin(playing[i], clip, now);
            voices.Add(voice);
            changed = true;
        }
        return changed;
    }

    private bool IsHeard(AudioSource source)
    {
        foreach (var voice in voices)
            if (voice.Plays(source)) return true;
        return false;
    }

    private ReadOnlySpan<float> Sum(long from, int frames)
    {
        if (sum.Length < frames) sum = new Vector2[Math.Max(frames, (int)(rate * Ahead * 1.1f))];
        var mix = sum.AsSpan(0, frames);
        mix.Clear();
        foreach (var voice in voices) voice.AddTo(mix, from);
        var samples = MemoryMarshal.Cast<Vector2, float>(mix);
        foreach (ref var s in samples)
        {
            s *= Master;
            if (MathF.Abs(s) > Knee) s = MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh((MathF.Abs(s) - Knee) / (Ceiling - Knee)), s);
        }
        return samples;
    }
}
