using ContentBuilder.Sound;
using ContentBuilder.Sound.Mastering;
using ContentBuilder.Sound.Speech;
using Platform;

namespace ContentBuilder.Tests.Sound;

/// <summary>What the builder has made, measured as files.</summary>
public sealed class SoundTests
{
    private const float Ceiling = .9f;

    public static TheoryData<string> Loops => ["bgm", "uibgm"];

    /// <summary>By definition a full tone of 997 Hz in one channel has -3.01.</summary>
    [Fact]
    public void The_meter_measures_what_broadcasters_measure()
    {
        var tone = Enumerable.Range(0, 44100 * 3).Select(static i => MathF.Sin(MathF.Tau * 997 * i / 44100)).ToArray();
        Assert.Equal(-3.01, LoudnessMeter.Measure([tone]).Whole, .05);
        Assert.Equal(0, LoudnessMeter.Measure([tone, tone]).Whole, .05);
    }

    /// <summary>The game plays all at full volume, so a wrong loudness spoils the balance.</summary>
    [Fact]
    public void Every_sound_has_its_loudness_and_none_is_overdriven()
    {
        var clips = Clips.All.Select(static clip => (SoundStep.Effects, clip)).Concat(Line.English.Select(static line => (SoundStep.Commentary, line.Clip)));
        Parallel.ForEach(clips, static made =>
        {
            var (folder, clip) = made;
            var channels = Read(folder, clip.Name);
            var (whole, moment) = LoudnessMeter.Measure(channels);
            // two hard blows are limited by their peaks
            Assert.True(Math.Abs((clip.ByMoment ? moment : whole) - clip.Loudness) < 1.3, $"{clip.Name}: {whole:0.0} and {moment:0.0}, wanted {clip.Loudness}");
            Assert.True(channels.Max(static x => x.Max(MathF.Abs)) < Ceiling, $"{clip.Name} is overdriven");
        });
    }

    /// <summary>These come more than three times in a match, and nothing is said twice within two minutes.</summary>
    [Theory]
    [InlineData("short_pass", 12)]
    [InlineData("successful_defense", 12)]
    [InlineData("game_shot|missed_target|referee_foul|long_pass|through_pass|goalkeeper_save|goal_of_the_game|score_kickoff|goal_comments", 6)]
    [InlineData("goal_kick|free_kick|corner|offside|ball_out|yellow_card", 6)]
    public void What_happens_often_is_told_in_many_ways(string moments, int least)
    {
        foreach (var moment in moments.Split('|'))
        {
            var lines = Line.English.Where(line => line.Name.StartsWith("vfx_" + moment, StringComparison.Ordinal));
            Assert.True(lines.DistinctBy(static line => line.Text).Count() >= least, moment);
        }
    }

    /// <summary>From the last sample to the first it steps no further than it often does elsewhere.</summary>
    [Theory]
    [MemberData(nameof(Loops))]
    public void A_loop_has_no_seam(string name)
    {
        foreach (var x in Read(SoundStep.Effects, name))
        {
            var steps = x.Zip(x.Skip(1), static (a, b) => MathF.Abs(b - a)).Order().ToArray();
            Assert.InRange(MathF.Abs(x[0] - x[^1]), 0, steps[steps.Length * 99 / 100]);
        }
    }

    private static float[][] Read(string folder, string name)
    {
        var path = Path.Combine(ProjectRoot.Path, "artifacts/content", folder, name + ".wav");
        if (folder == SoundStep.Commentary) return [WavFile.Read(path)];
        var clip = AudioClip.Read(File.ReadAllBytes(path));
        float[] Channel(int c) => [.. Enumerable.Range(0, clip.Frames).Select(i => clip.Samples[i * clip.Channels + c] / 32768f)];
        return [.. Enumerable.Range(0, clip.Channels).Select(Channel)];
    }
}
