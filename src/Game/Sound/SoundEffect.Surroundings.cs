namespace Common;

public sealed partial class SoundEffect
{
    /// <summary>Radians a second.</summary>
    private const float SwellSpeed = .5f;

    /// <summary>Whatever is put here swells and ebbs until <see cref="StopSounds"/>.</summary>
    public AudioSource? HomeCrowdLoop { get; set; }

    public AudioSource? AwayCrowdLoop { get; set; }

    /// <summary>What plays the sound of the surroundings, and that sound; both end with <see cref="StopEnvironment"/>.</summary>
    public Routine? EnvironmentRoutine { get; set; }

    public SoundID? EnvironmentSound { get; set; }

    public void OnUpdate()
    {
        var volume = (MathF.Sin(SwellSpeed * Clock.Now) + 1) / 2;
        HomeCrowdLoop?.volume = volume;
        AwayCrowdLoop?.volume = volume;
    }

    public void StopEnvironment()
    {
        EnvironmentRoutine?.Stop();
        EnvironmentRoutine = null;
        if (EnvironmentSound is { } sound) Stop(sound);
        EnvironmentSound = null;
    }
}
