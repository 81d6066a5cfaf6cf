using EngineMessages;

namespace Game.Tests.Match.Replay;

public sealed class RecordingTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_last_match_is_played_back_step_by_step_and_the_one_before_is_kept()
    {
        for (var match = 1; match <= 3; match++) Record($"match {match}");
        var player = new MatchReplay();
        Assert.True(player.Load());
        Assert.True(player.Load());
        Assert.Equal("match 3", player.config.ConfigString);
        List<int> steps = [];
        while (player.FetchInput(out var step)) steps.Add(step.NeedFramecount);
        Assert.Equal([1, 2], steps);
        Assert.Contains("match 2", File.ReadAllText(MatchReplay.path + ".bak"));
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("empty")]
    [InlineData("negative")]
    [InlineData("foreign")]
    public void A_damaged_recording_is_not_played(string damage)
    {
        Record("match");
        var bytes = File.ReadAllBytes(MatchReplay.path);
        File.WriteAllBytes(MatchReplay.path, damage switch
        {
            "cut" => bytes[..^1],
            "empty" => [],
            "negative" => [.. bytes, 255, 255, 255, 255],
            _ => [3, 0, 0, 0, 255, 255, 255],
        });
        var player = new MatchReplay();
        Assert.False(player.Load());
        Assert.False(player.replaying);
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_told_once()
    {
        Directory.CreateDirectory(MatchReplay.path);
        Record("match");
        Assert.Single(host.Errors);
        host.Expect("could not be written");
    }

    private static void Record(string name)
    {
        var recorder = new MatchReplay { config = new MatchConfig { ConfigString = name } };
        for (var frames = 1; frames <= 2; frames++) recorder.AppendInput(new InputData { NeedFramecount = frames });
    }
}
