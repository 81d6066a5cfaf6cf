namespace HV;

public sealed partial class Commentator
{
    private const float Down = .06f, Up = .4f;

    // he sits at the viewer's ear, the crowd doesn't
    private const float Nearness = 1.75f;

    // a recording ends with a moment of silence, and the speakers lag a little behind
    private const float Early = .4f;

    private float room;

    /// <summary>The crowd steps back quickly for each line and is there again when it ends.</summary>
    private void LowerCrowd()
    {
        var speaks = audioSource is { IsPlaying: true, clip: { } clip } && audioSource.Time < clip.Length - Early;
        room = Math.Clamp(room + (speaks ? Clock.Unscaled / Down : -Clock.Unscaled / Up), 0, 1);
        SoundEffect.Instance.MakeRoom(room);
    }
}
