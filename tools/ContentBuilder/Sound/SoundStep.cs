using System.Collections.Concurrent;
using ContentBuilder.Sound.Mastering;
using ContentBuilder.Sound.Speech;

namespace ContentBuilder.Sound;

/// <summary>All that is heard: kicks, whistles, the crowd, music and the English commentary.</summary>
public sealed class SoundStep : IStep
{
    public const string Effects = "Assets/GameData/Sound/sound", Commentary = "Assets/GameData/Sound/Commentator/EN";

    public string Name => "Sound";

    /// <summary>What installs the speech engine counts only when that is there, so that the commentary is made as soon as it can be.</summary>
    public IReadOnlyList<string> Reads => SpeechEngine.IsInstalled ? ["tools/setup.sh", .. TeamNames.Sources] : [];

    public void Run(string target, string content)
    {
        var work = Clips.All.Select(static clip => (Effects, clip)).ToList();
        if (SpeechEngine.IsInstalled) work.AddRange(Line.English.Select(static line => (Commentary, line.Clip)));
        else Console.WriteLine("Sound: flite is not installed, so there will be no commentary.");

        foreach (var folder in work.Select(static w => w.Item1).Distinct()) Directory.CreateDirectory(Path.Combine(target, folder));
        // one at a time to each core, so that the long ones begin first
        var oneByOne = Partitioner.Create(work, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneByOne, w => Save(w.clip, Path.Combine(target, w.Item1, w.clip.Name + ".wav")));
    }

    private static void Save(Clip clip, string path)
    {
        var channels = clip.Make();
        Master.Level(channels, clip.Loudness, clip.ByMoment);
        WavFile.Save(path, channels, clip.Rate);
    }
}
