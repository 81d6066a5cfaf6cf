namespace Common;

public sealed partial class SoundEffect
{
    public event Action<bool>? OnMusicSwitchChange;
    public event Action<bool>? OnSoundSwitchChange;

    /// <summary>Silences everything while an advert fills the screen; no switch changes.</summary>
    public void Mute(bool mute) => AudioListener.Muted = mute;

    /// <summary>The switches belong to the device, not to a save.</summary>
    public bool MusicOn
    {
        get => Prefs.GetInt("music", 1) == 1;
        set
        {
            if (value != MusicOn) OnMusicSwitchChange?.Invoke(value);
            Prefs.SetInt("music", value ? 1 : 0);
        }
    }

    public bool SoundOn
    {
        get => Prefs.GetInt("sound", 1) == 1;
        set
        {
            if (value != SoundOn) OnSoundSwitchChange?.Invoke(value);
            Prefs.SetInt("sound", value ? 1 : 0);
        }
    }
}
