using static HV.LanguageSetting;

namespace Common;

/// <summary>Plays the game's sounds and its background music.</summary>
public sealed partial class SoundEffect : Singleton<SoundEffect>, PlaySoundHelper
{
    private const float FadeSeconds = 3.5f;

    private const int MostTakes = 3;

    private readonly Dictionary<string, AudioClip> clips = [];
    private readonly Dictionary<SoundID, string[]> takes = [];
    private readonly List<AudioSource> effects = [];
    private AudioSource? music;
    private SceneObject? holder;

    /// <summary>Forgets the loaded clips, so that new files are heard.</summary>
    public void Init()
    {
        clips.Clear();
        takes.Clear();
        crowds.Clear();
    }

    /// <summary>The source that plays, or none when the sound is switched off, missing or already running as music.</summary>
    public AudioSource? Play(SoundID soundId, bool loop = false, bool isBg = false, bool multiple = false, float pitch = 1, AudioSource? audioSource = null)
    {
        if (Clip(soundId) is not { } clip) return null;
        MakeTree();
        if (IsSoundPlaying(soundId, out var keep))
        {
            if (keep) return null;
            if (!multiple) EndPrevious(soundId);
        }
        return isBg ? PlayMusic(soundId, clip, loop) : PlayEffect(clip, loop, pitch, audioSource);
    }

    public AudioSource? Play(string soundId, bool loop, bool isBg, AudioSource? audioSource) =>
        Enum.TryParse<SoundID>(soundId, out var id) && id < SoundID.maxId ? Play(id, loop, isBg, audioSource: audioSource) : null;

    public bool IsSoundPlaying(SoundID soundid) => IsSoundPlaying(soundid, out _);

    /// <summary>The second answer is true for what must not be started over itself: music and the cheer for a near miss.</summary>
    public bool IsSoundPlaying(SoundID soundid, out bool isBg)
    {
        isBg = Plays(music, soundid);
        var playing = isBg || effects.Exists(s => Plays(s, soundid));
        isBg |= playing && soundid == SoundID.sfx_almost_goal_cheer;
        return playing;
    }

    /// <summary>Moves the ears and with them all sounds that have no place of their own.</summary>
    public void UpdateSoundListenerPos(Vector3 pos)
    {
        if (holder.Alive()) holder.Transform.Position = pos;
    }

    private AudioSource? PlayMusic(SoundID id, AudioClip clip, bool loop)
    {
        if (!MusicOn) return null;
        Start(music!, clip, loop, id == SoundID.bgm ? MatchMusicVolume : .7f, 1);
        // the supporters don't begin each match with the same song
        if (id == SoundID.bgm) music!.Time = Rng.Shared.Range(0, clip.Length);
        return music;
    }

    private AudioSource? PlayEffect(AudioClip clip, bool loop, float pitch, AudioSource? source)
    {
        if (!(loop ? MusicOn : SoundOn)) return null;
        source ??= Idle();
        source.Gain = Behind(clip);
        return Start(source, clip, loop, 1, pitch);
    }

    private static AudioSource Start(AudioSource source, AudioClip clip, bool loop, float volume, float pitch)
    {
        (source.clip, source.loop, source.volume, source.pitch) = (clip, loop, volume, pitch);
        source.Play();
        return source;
    }

    /// <summary>Crowds fade away, everything else is cut.</summary>
    private void EndPrevious(SoundID id)
    {
        if (id < SoundID.sfx_home_cheer) Stop(id);
        else FadeOutSound(id, FadeSeconds);
    }

    private AudioSource Idle()
    {
        if (effects.Find(static s => !s.IsPlaying) is { } idle) return idle;
        var more = effects[0].Owner.Add<AudioSource>();
        effects.Add(more);
        return more;
    }

    /// <summary>One of the takes of a sound, each loaded once; none when the sound has no file.</summary>
    private AudioClip? Clip(SoundID id)
    {
        if (!takes.TryGetValue(id, out var paths))
        {
            paths = [.. Takes(id).Where(ResourcesManager.Instance.IsFileExist)];
            // the next call looks again
            if (paths.Length > 0) takes[id] = paths;
            else Log.Error($"clip:{id} doesnt exist");
        }
        if (paths.RandomGet() is not { } path) return null;
        if (clips.TryGetValue(path, out var clip)) return clip;
        if (ResourcesManager.Instance.Load<AudioClip>(path) is not { } loaded) return null;
        loaded.Name = id.ToString();
        NoteCrowd(id, loaded);
        return clips[path] = loaded;
    }

    private static IEnumerable<string> Takes(SoundID id) =>
        Enumerable.Range(1, MostTakes).Select(take => $"{Const.SoundRoot}{id}{(take > 1 ? $"_{take}" : "")}.wav");

    private void MakeTree()
    {
        if (holder.Alive()) return;
        holder = new SceneObject("Sounds");
        holder.Persist();
        holder.Add<AudioListener>();
        effects.Clear();
        effects.Add(new SceneObject("HintSoundSource", holder).Add<AudioSource>());
        music = new SceneObject("BgSound", holder).Add<AudioSource>();
    }

    private static bool Plays(AudioSource? source, SoundID id) =>
        source is { IsPlaying: true, clip: { } clip } && string.Equals(clip.Name, id.ToString(), StringComparison.OrdinalIgnoreCase);

    /// <summary>Some commentators speak more softly.</summary>
    private static float MatchMusicVolume => Commentator.language switch
    {
        eLanguage.IT or eLanguage.TH or eLanguage.JA => .5f,
        eLanguage.ES or eLanguage.AR or eLanguage.ID or eLanguage.VI => .6f,
        _ => .7f,
    };
}
