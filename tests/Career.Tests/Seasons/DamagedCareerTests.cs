using Google.Protobuf;

namespace Career.Tests.Seasons;

/// <summary>Files that are whole but hold what can't be played.</summary>
public sealed class DamagedCareerTests : IDisposable
{
    private const int UnknownTeam = 29_999;

    private readonly SavedGame game = new();

    private static RegionalLeagueLoader Loader => RegionalLeagueManager.Instance.SimpleLeagueLoader;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("another career")]
    [InlineData("an unknown club")]
    [InlineData("an unknown opponent")]
    [InlineData("a cup")]
    public void A_career_that_makes_no_sense_is_set_aside_and_told_and_the_others_go_on(string holds)
    {
        var (bad, healthy) = (Careers.Club(), Careers.Club(1, matches: 2));
        var date = healthy.CurrentDate;
        IMessage record = holds == "a cup" ? Cups.Begin().archive : holds == "another career" ? healthy.archive : bad.archive.Clone();
        if (holds == "an unknown club") ((Srv.SeasonData)record).UserTeamId = UnknownTeam;
        if (holds == "an unknown opponent") ((Srv.SeasonData)record).LeagueDatabases[bad.LastLeague].Teams[3] = UnknownTeam;
        game.Save();
        SaveWriter.Write(new SaveJob(Schema.Records.Write(record), [bad.storer.path, bad.storer.backupPath], static () => { }));

        game.Restart();
        var begun = Loader.Begun();
        Assert.Equal((healthy.ID, date), (begun.Single().ID, begun[0].CurrentDate));
        Assert.True(PlayerSetting.Troubles.TryTake(out var trouble) && trouble == SaveTrouble.Lost);
        Assert.Equal(2, Directory.GetFiles(Path.GetDirectoryName(bad.storer.path)!, "*.damaged*").Length);

        Careers.Club(matches: 1);
        game.Restart();
        Assert.Equal(2, Loader.Begun().Count);
        Assert.False(PlayerSetting.Troubles.TryTake(out _));
    }

    [Fact]
    public void A_cup_with_an_unknown_team_stops_no_other()
    {
        var (bad, healthy) = (Cups.Begin(), Cups.Begin(wins: 1));
        var record = bad.archive.Clone();
        foreach (var match in record.Data.Matchs) match.HomeId = UnknownTeam;
        game.Save();
        SaveWriter.Write(new SaveJob(Schema.Records.Write(record), [bad.storer.path, bad.storer.backupPath], static () => { }));
        game.Restart();
        Assert.Equal(healthy.storer.FileName, FACupManager.Instance.singleCupMode.Single().storer.FileName);
        Assert.True(PlayerSetting.Troubles.TryTake(out var trouble) && trouble == SaveTrouble.Lost);
    }
}
