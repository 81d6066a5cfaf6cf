namespace Game.Tests.Ui;

public sealed class RatingTests
{
    /// <summary>With a day between two questions the wins 1, 3, 7 and 13 bring one; who has rated is left alone.</summary>
    [Fact]
    public void Questions_come_ever_more_rarely()
    {
        using var game = new StartedGame();
        Win_Rating.StoreAddress = "https://example.org";
        var asked = new List<int>();
        for (var win = 1; win <= 14; win++)
        {
            var day = win;
            Clock.Local = () => new DateTime(2026, 8, 1).AddDays(day);
            Win_Rating.CountWin();
            if (ViewManager.Instance.IsWindowOpen(WindowID.Win_Rating)) asked.Add(win);
            ViewManager.Instance.CloseAllWindow();
            game.Host.Run(20);
        }
        Assert.Equal([1, 3, 7, 13], asked);

        EasySave.SetString("lastRatingVersion", "0.9");
        for (var win = 0; win < 20; win++) Win_Rating.CountWin();
        Assert.False(ViewManager.Instance.IsWindowOpen(WindowID.Win_Rating));
        Win_Rating.StoreAddress = "";
    }
}
