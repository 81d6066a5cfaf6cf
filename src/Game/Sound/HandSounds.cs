namespace Common;

/// <summary>What hands hear while they find their way through windows: the click of buttons, softer and at other heights.</summary>
public static class HandSounds
{
    private const float MoveVolume = .35f, MovePitch = 1.5f;
    private const float HoverVolume = .16f, HoverPitch = 1.7f;
    private const float BackVolume = .8f, BackPitch = .8f;

    /// <summary>Listens to the focus, which keys and gamepads move.</summary>
    public static void Begin() => Focus.Moved += static () => Play(MoveVolume, MovePitch);

    /// <summary>The mouse comes to a button.</summary>
    public static void Hover() => Play(HoverVolume, HoverPitch);

    /// <summary>The back key closes something.</summary>
    public static void Back() => Play(BackVolume, BackPitch);

    private static void Play(float volume, float pitch)
    {
        if (SoundEffect.Instance.Play(SoundID.ButtonClick, multiple: true, pitch: pitch) is { } source) source.volume = volume;
    }
}
