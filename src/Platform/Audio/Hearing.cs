namespace Platform;

/// <summary>How loud the listener hears a source at the left and at the right.</summary>
internal static class Hearing
{
    // a head hears a little of everything on both sides
    private const float Widest = .8f;

    // closer than this, a step to the side must not jump from ear to ear
    private const float Beside = 1;

    public static Vector2 Of(AudioSource source, AudioClip clip)
    {
        if (AudioListener.Muted) return Vector2.Zero;
        // one channel from two speakers would be louder than two different ones
        var flat = clip.Channels == 1 ? new Vector2(MathF.Sqrt(.5f)) : Vector2.One;
        var heard = source.spatial > 0 && AudioListener.Current is { } listener
            ? Vector2.Lerp(flat, flat * Place(source, listener), MathF.Min(1, source.spatial))
            : flat;
        return heard * MathF.Max(0, source.volume * source.Gain);
    }

    private static Vector2 Place(AudioSource source, AudioListener listener)
    {
        var ears = listener.Transform;
        var way = Vector3.Transform(source.Transform.Position - ears.Position, Quaternion.Conjugate(ears.Rotation));
        var distance = way.Length();
        var side = way.X / MathF.Max(distance, Beside) * Widest;
        var angle = (side + 1) * MathF.PI / 4;
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (MathF.Sqrt(2) * MathF.Max(0, 1 - distance / source.maxDistance));
    }
}
