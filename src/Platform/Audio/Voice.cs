using System.Runtime.InteropServices;

namespace Platform;

/// <summary>One take of a source, calculated a little ahead of the speakers. Frames are counted since the mixer began.</summary>
internal sealed class Voice
{
    private const float Attack = .001f, Release = .005f;

    private readonly int rate;

    // of the last frames, each at its number's place in the ring
    private readonly Vector2[] ring;

    private AudioSource source = null!;
    private AudioClip clip = null!;
    private int take;
    private double at;
    private Vector2 loudness;
    private long begin, made, end;
    private bool cut;

    /// <param name="room">Frames that are kept, a power of two.</param>
    public Voice(int rate, int room)
    {
        this.rate = rate;
        ring = new Vector2[room];
    }

    /// <summary>The source was stopped or began anew.</summary>
    public bool IsUnwanted => !cut && (source.Take != take || !source.IsPlaying && !source.RanOut);

    public bool Plays(AudioSource s) => source == s && take == s.Take && !cut;
    public bool IsOver(long now) => now >= end;

    public void Begin(AudioSource from, AudioClip sound, long now)
    {
        (source, clip, take, cut) = (from, sound, from.Take, false);
        (begin, made, end) = (now, now, long.MaxValue);
        at = from.Time * sound.Rate % Math.Max(1, sound.Frames);
        loudness = Aim();
    }

    /// <summary>Fades what lies ahead within a moment.</summary>
    public void Cut(long now)
    {
        var fade = (long)(Release * rate);
        cut = true;
        end = Math.Min(Math.Min(end, made), now + fade);
        for (var f = now; f < end; f++) ring[f & (ring.Length - 1)] *= 1 - (f - now + 1f) / fade;
    }

    /// <summary>Brings what lies ahead to a loudness that changed suddenly. False when that isn't needed.</summary>
    public bool Adjust(long now)
    {
        if (cut) return false;
        var aim = Aim();
        var change = new Vector2(Change(loudness.X, aim.X), Change(loudness.Y, aim.Y));
        if (change == Vector2.One) return false;
        for (var f = now; f < made; f++) ring[f & (ring.Length - 1)] *= Vector2.Lerp(Vector2.One, change, MathF.Min(1, (f - now + 1) / (Release * rate)));
        loudness *= change;
        return true;
    }

    /// <param name="steady">with the loudness that it has, since another thread may be moving the source</param>
    public void Make(long until, bool steady)
    {
        if (cut || end <= made) return;
        var aim = steady ? loudness : Aim();
        var change = (aim - loudness) / Math.Max(1, until - made);
        var step = (double)clip.Rate / rate * MathF.Max(0, source.pitch);
        for (; made < until && made < end; made++)
        {
            loudness += change;
            ring[made & (ring.Length - 1)] = Read() * loudness * Edge();
            at += step;
            if (at < clip.Frames) continue;
            if (source.loop) at %= clip.Frames;
            else end = made + 1;
        }
        loudness = aim;
    }

    public void AddTo(Span<Vector2> sum, long from)
    {
        var (first, last) = (Math.Max(from, begin), Math.Min(from + sum.Length, end));
        while (first < last)
        {
            var place = (int)(first & (ring.Length - 1));
            var count = (int)Math.Min(last - first, ring.Length - place);
            Add(ring.AsSpan(place, count), sum.Slice((int)(first - from), count));
            first += count;
        }
    }

    /// <summary>How loud each sample is to be made.</summary>
    private Vector2 Aim() => Hearing.Of(source, clip) / -short.MinValue;

    /// <summary>The factor from one loudness to another. Slow changes may wait, and silence can't be multiplied.</summary>
    private static float Change(float from, float to) => from < 1e-8f || to > from * .85f && to < from * 1.18f ? 1 : to / from;

    private static void Add(ReadOnlySpan<Vector2> more, Span<Vector2> sum)
    {
        var from = MemoryMarshal.Cast<Vector2, float>(more);
        var into = MemoryMarshal.Cast<Vector2, float>(sum);
        var i = 0;
        for (; i + Vector<float>.Count <= into.Length; i += Vector<float>.Count)
            (new Vector<float>(from[i..]) + new Vector<float>(into[i..])).CopyTo(into[i..]);
        for (; i < into.Length; i++) into[i] += from[i];
    }

    /// <summary>A recording may begin and end in the middle of a swing, which would click.</summary>
    private float Edge()
    {
        var edge = (made - begin + 1) / (Attack * rate);
        if (!source.loop) edge = MathF.Min(edge, (float)(clip.Frames - at) / (Release * clip.Rate));
        return MathF.Min(1, edge);
    }

    /// <summary>The recording between its samples, along a smooth curve through four of them.</summary>
    private Vector2 Read()
    {
        var i = (int)at;
        var t = (float)(at - i);
        Vector2 a = Sample(i - 1), b = Sample(i), c = Sample(i + 1), d = Sample(i + 2);
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    private Vector2 Sample(int i)
    {
        if ((uint)i >= (uint)clip.Frames)
        {
            if (!source.loop) return Vector2.Zero;
            i = (i + clip.Frames) % clip.Frames;
        }
        var samples = clip.Samples;
        return clip.Channels == 1 ? new Vector2(samples[i]) : new Vector2(samples[2 * i], samples[2 * i + 1]);
    }
}
