using EngineMessages;
using Support.Competitions;

namespace Game.Tests.Ui;

/// <summary>From the final whistle on nothing can be lost or undone by closing the game.</summary>
public sealed class InterruptedEndTests : IDisposable
{
    private readonly DirectoryInfo folders = Directory.CreateTempSubdirectory("halvorine-ends-");

    public void Dispose() => folders.Delete(recursive: true);

    [Theory]
    [InlineData("friendly")]
    [InlineData("league")]
    [InlineData("cup")]
    [InlineData("second leg")]
    [InlineData("master league")]
    public void Whoever_closes_the_game_after_the_whistle_has_all_that_a_player_has_who_left_in_peace(string kind)
    {
        List<string> saves = [];
        using (var game = new PlayedMatch { WatchesScenes = true })
        {
            CommonConfig.AIKeyboard = true;
            var fixture = Fixture(kind);
            fixture.RememberAsLastPlayed();
            fixture.UserTeam!.RestoreStamina();
            var match = game.Start(fixture);
            game.Until(() => match.CurrentState == AIMatchState.Runing && Football.Library.Match is { Live: true });
            Practice.Score(Football.Library.Match!, match.UserTeamId);
            game.Until(() => match.Socres.Sum() > 0);
            PlayedMatch.Send(OpCode.GameOver, new GameOver());
            PlayedMatch.Send(OpCode.ScSfxFullTime, new IntValues());
            game.Until(static () => TimelineMgr.Instance!.CurrentType == TimelineType.Match_Leave);
            saves.Add(KeepSave("scene"));
            game.WatchesScenes = false;
            game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
            saves.Add(KeepSave("statistics"));
            game.Until(static () =>
            {
                PlayedMatch.Continue();
                return PlayedMatch.Match == null;
            });
            game.Host.Run(10, .1f);
            saves.Add(KeepSave("left"));
        }

        foreach (var save in saves[..^1]) Assert.Equal(StoredProgress.Of(saves[^1]), StoredProgress.Of(save));
    }

    private static CupMatchBase Fixture(string kind)
    {
        switch (kind)
        {
            case "friendly":
                FriendlyMatchManager.Instance.CreateDefaultCup();
                return FriendlyMatchManager.Instance.GetNextMatch()!;
            case "cup": return Cups.Begin(wins: 3).GetNextMatch()!;
            case "second leg": return Cups.Begin("Europe_Champions", wins: 7).GetNextMatch()!;
            case "league": return Careers.Club().Today();
            default: return Careers.Master().Today();
        }
    }

    private string KeepSave(string moment)
    {
        Assert.True(SaveWriter.Finish(TimeSpan.FromMinutes(2)));
        var copy = Path.Combine(folders.FullName, moment);
        foreach (var file in Directory.GetFiles(Device.DataFolder, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(copy, Path.GetRelativePath(Device.DataFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
        return copy;
    }
}
