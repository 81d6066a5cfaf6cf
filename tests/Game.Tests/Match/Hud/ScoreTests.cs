using Support.Windows;

namespace Game.Tests.Match.Hud;

public sealed class ScoreTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    private static Football.Match Engine => Football.Library.Match!;

    /// <summary>The home team leads by a goal of its own and by one that an opponent has put into his net.</summary>
    [Fact]
    public void Goals_scorers_and_fouls_stand_on_the_side_of_their_team()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 0 && Engine.Live);
        foreach (var own in new[] { false, true })
        {
            var before = match.Socres[0];
            Practice.Score(Engine, team: 0, own);
            game.Until(() => match.Socres[0] > before && Engine.Live);
        }
        var (fixture, scorers) = (match.Fixture, match.inGamePlayers.Select(static team => team[10].clubPlayer.RealName));
        Assert.Equal(("2 - 0", fixture.homeTeam.TeamNameAbbr.Value, fixture.awayTeam.TeamNameAbbr.Value),
            (match.score.text, match.leftTeam.text, match.rightTeam.text));

        (Engine.Sides[0].Counts.Fouls, Engine.Sides[1].Counts.Fouls) = (7, 3);
        match.btnSetting.onClick.Invoke();
        game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
        var window = ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics)!;
        Assert.Equal("2 - 0", window.score.text);
        Assert.Equal(scorers, Column(window.homeGoalList, "Text"));
        Assert.Empty(Column(window.awayGoalList, "Text"));
        var fouls = Column(window.list, "name").IndexOf(StringLoader.Instance.GetString("Foul"));
        Assert.Equal(("7", "3"), (Column(window.list, "home")[fouls], Column(window.list, "away")[fouls]));
    }

    [Theory]
    [InlineData(3, 9, "0' 1' 2' P3 P4 P5 P6 P7 P8 P9 P10 P11")]
    [InlineData(2, 12, "0' 1' P4 P5 P6 P7 P8 P9 P10 P11 P12 P13")]
    [InlineData(13, 0, "1' 2' 3' 4' 5' 6' 7' 8' 9' 10' 11' 12'")]
    public void When_not_all_goals_fit_the_last_is_named_and_those_in_play_go_before_penalties(int inPlay, int penalties, string expected)
    {
        var window = (Win_Statistics)WindowSamples.Named("Win_Statistics").Open();
        var fixture = FriendlyMatchManager.Instance.GetNextMatch()!;
        var men = fixture.homeTeam.Players;
        var goals = Enumerable.Range(0, inPlay + penalties).Select(i => new Win_Statistics.GoalInfo(men[i], i, inShootOut: i >= inPlay));
        window.Fill([], fixture, [inPlay, 0], [.. goals], []);
        var times = Column(window.homeGoalList, "time");
        var numbers = Column(window.homeGoalList, "Text").Select(name => men.FindIndex(man => man.RealName == name));
        Assert.Equal(expected, string.Join(' ', times.Zip(numbers, static (time, number) => time == "P" ? $"P{number}" : time)));
    }

    private static List<string> Column(SceneObject rows, string name) =>
        [.. rows.Children.Where(static row => row.ActiveSelf).Select(row => row.Find(name)!.Get<Label>()!.text)];
}
