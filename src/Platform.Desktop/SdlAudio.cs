using SDL;
using static SDL.SDL3;

namespace Platform.Desktop;

/// <summary>
/// The system's sound device. Without one the game goes on silently until there is one; when it is unplugged the system's
/// next one takes over. Nothing of this program runs on the sound thread, where a collection of memory would be heard.
/// </summary>
public sealed unsafe class SdlAudio : SteadyAudio
{
    private const int FrameBytes = 2 * sizeof(float);
    private const double Patience = 1;

    // a new device may take a moment, and some listed ones can never be used
    private const int MostTries = 5;

    private SDL_AudioStream* stream;
    private Mixer mixer = new(48000);
    private int rate, devices, tries;
    private double nextLook;

    public SdlAudio()
    {
        // a kick is heard half as late as with the usual length
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512");
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_STREAM_ROLE, "Game");
        // its way to the sound server ends the program with the last device; PulseAudio goes there in its place
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,alsa,jack");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_AUDIO)) Log.Info($"There is no sound: {SDL_GetError()}");
        Look();
    }

    public bool IsOpen => stream != null;

    protected override void Feed(IReadOnlyList<AudioSource>? playing)
    {
        if (playing != null && Clock.Real >= nextLook) Look();
        if (stream == null) return;
        FollowDevice();
        SDL_LockAudioStream(stream);
        var samples = mixer.Next(playing, SDL_GetAudioStreamQueued(stream) / FrameBytes, out var anew);
        if (anew) SDL_ClearAudioStream(stream);
        fixed (float* p = samples) SDL_PutAudioStreamData(stream, (nint)p, samples.Length * sizeof(float));
        SDL_UnlockAudioStream(stream);
    }

    protected override void Close()
    {
        Leave();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Leaves the last device when it is gone, and tries those that have come.</summary>
    private void Look()
    {
        nextLook = Clock.Real + Patience;
        int count;
        var all = SDL_GetAudioPlaybackDevices(&count);
        if (count != devices) (devices, tries) = (count, MostTries);
        if (count == 0) Leave();
        else if (stream == null && tries-- > 0 && !Open(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK)) Open(all[0]);
        SDL_free(all);
    }

    private bool Open(SDL_AudioDeviceID device)
    {
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = 48000 };
        stream = SDL_OpenAudioDeviceStream(device, &form, null, 0);
        if (stream == null) return false;
        (rate, mixer) = (form.freq, new Mixer(form.freq));
        if (SDL_ResumeAudioStreamDevice(stream)) return true;
        Leave();
        return false;
    }

    private void Leave()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
    }

    /// <summary>Mixes at the device's own rate, since a conversion behind the mixer would be heard whenever it mixes anew.</summary>
    private void FollowDevice()
    {
        SDL_AudioSpec form;
        if (!SDL_GetAudioDeviceFormat(SDL_GetAudioStreamDevice(stream), &form, null) || form.freq == rate) return;
        rate = form.freq;
        mixer = new Mixer(rate);
        form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = rate };
        SDL_ClearAudioStream(stream);
        SDL_SetAudioStreamFormat(stream, &form, null);
    }
}
