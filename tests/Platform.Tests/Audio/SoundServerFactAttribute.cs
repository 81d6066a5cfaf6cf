namespace Platform.Tests.Audio;

/// <summary>Needs a sound server that can be started beside the user's own.</summary>
internal sealed class SoundServerFactAttribute : FactAttribute
{
    public SoundServerFactAttribute()
    {
        if (!File.Exists(SoundServer.Program)) Skip = "pulseaudio is not installed";
    }
}
