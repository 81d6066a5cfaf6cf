using Support.Windows;

namespace Game.Tests.Ui;

public sealed class SkippedMatchTests
{
    [Fact]
    public void The_result_shows_one_verdict_and_marks_the_users_team()
    {
        using var game = new StartedGame();
        (string Form, string Score, int Verdict)[] results = [("", "2  -  1", 0), (".draw", "2  -  2", 1), (".defeat", "2  -  4", 2)];
        foreach (var (form, score, verdict) in results)
        {
            var window = (Win_FakeMatchResult)WindowSamples.Named("Win_FakeMatchResult" + form).Open();
            game.Host.Run(40);
            Assert.Equal([verdict == 0, verdict == 1, verdict == 2], [window.winGO[0].Active, window.drawGO[0].Active, window.loseGO[0].Active]);
            Assert.Equal((score, true, false), (window.score.text, window.home.userFlag.Active, window.away.userFlag.Active));
            game.Host.Click(window.btnNext.Owner);
            game.Host.Until(static () => ViewManager.Instance.WindowCount == 0);
        }
    }
}
