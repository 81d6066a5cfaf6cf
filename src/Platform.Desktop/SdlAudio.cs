using SDL;
using static SDL.SDL3;

namespace Platform.Desktop;

/// <summary>
/// The system's sound device. Without one the game goes on silently; when it is unplugged the system's next one takes over.
/// Nothing of this program runs on the sound thread, where a collection of memory would be heard.
/// </summary>
public sealed unsafe class SdlAudio : IAudioOut, IDisposable
{
    private const int FrameBytes = 2 * sizeof(float);

    private SDL_AudioStream* stream;
    private Mixer mixer = new(48000);
    private int rate;

    public SdlAudio()
    {
        // a kick is heard half as late as with the usual length
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512");
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_STREAM_ROLE, "Game");
        if (SDL_Init(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = 48000 };
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, null, 0);
        }
        if (stream == null) Log.Info($"There is no sound device: {SDL_GetError()}");
        else SDL_ResumeAudioStreamDevice(stream);
    }

    public void Update(IReadOnlyList<AudioSource> playing)
    {
        if (stream == null) return;
        FollowDevice();
        SDL_LockAudioStream(stream);
        var samples = mixer.Next(playing, SDL_GetAudioStreamQueued(stream) / FrameBytes, out var anew);
        if (anew) SDL_ClearAudioStream(stream);
        fixed (float* p = samples) SDL_PutAudioStreamData(stream, (nint)p, samples.Length * sizeof(float));
        SDL_UnlockAudioStream(stream);
    }

    public void Dispose()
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
