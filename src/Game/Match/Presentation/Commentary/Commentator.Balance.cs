namespace HV;

public sealed partial class Commentator
{
    private const float Down = .06f, Up = .4f;

    private float room;

    /// <summary>The crowd steps back quickly for each line and returns slowly.</summary>
    private void LowerCrowd()
    {
        room = Math.Clamp(room + (audioSource.IsPlaying ? Clock.Unscaled / Down : -Clock.Unscaled / Up), 0, 1);
        SoundEffect.Instance.MakeRoom(room);
    }
}
