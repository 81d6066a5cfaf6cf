namespace Platform.Desktop;

/// <summary>Finds the way to the speakers.</summary>
public static class SoundDevice
{
    /// <summary>Where a sound server runs it has the speakers. A system that has none yet, nor a device of its own, may get one later.</summary>
    public static SteadyAudio Open()
    {
        if (!PulseAudio.IsInstalled) return new SdlAudio();
        if (PulseAudio.IsRunning) return new PulseAudio();
        var direct = new SdlAudio();
        if (direct.IsOpen) return direct;
        direct.Dispose();
        return new PulseAudio();
    }
}
