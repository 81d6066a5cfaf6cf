/*
 * Opens the help and switches between keyboard and pointer to see which controls it draws. A key
 * brings up a page of rows, and a click brings up the picture of the screen's controls. Shown
 * reads both from the window that the local variable holds at that moment, so it must be assigned
 * before Shown is called.
 */
namespace Game.Tests.Match.Hud;

public sealed class HelpTests
{
    [Fact]
    public void The_help_shows_the_controls_of_the_device_in_use()
    {
        using var game = new StartedGame();
        var window = Open(parameter: null);
        game.Host.Key('x');
        Assert.Equal((false, 6), Shown());
        game.Host.Click("Win_Teaching/btnNext");
        game.Host.Run(5);
        Assert.Equal((true, 0), Shown());
        Assert.Equal(0, EasySave.GetInt(Win_Teaching.ControlsSeen));
        // The captions are turned back into their ids, so the check holds in whatever language is
        // loaded. IdOf throws for a caption that is neither of the two.
        Assert.Equal(["tackle:A", "switch:Q"], new[] { 1, 3 }.Select(i => $"{IdOf(window.pages.onScreen.captions[i])}:{window.pages.onScreen.keys[i].text}"));
        game.Host.Click("Win_Teaching/btnNext");
        game.Host.Run(5);
        window.Close();
        game.Host.Run(30);
        // the first match won't tell it all again
        Assert.Equal(1, EasySave.GetInt(Win_Teaching.ControlsSeen));

        // a shoot-out has one page
        window = Open(LegendTopic.ShootOut);
        Assert.Equal((true, true, 0), (window.btn_Close.Owner.Active, window.pages.onScreen.sides.Active, Shown().Rows));
        game.Host.Key('x');
        Assert.Equal((false, 3), Shown());

        Win_Teaching Open(object? parameter)
        {
            var opened = ViewManager.Instance.OpenWindow<Win_Teaching>(WindowID.Win_Teaching, parameter: parameter)!;
            game.Host.Run(30);
            return opened;
        }

        (bool OnScreen, int Rows) Shown()
        {
            game.Host.Run(5);
            // Rows are counted on the current page only, by their own switch.
            var rows = window.pages.pageView.content.Owner.Children[window.pages.currentPage].Children;
            return (window.pages.onScreen.Owner.Active, rows.Count(static row => row.ActiveSelf));
        }

        static string IdOf(Label label) => new[] { "tackle", "switch" }.First(id => StringLoader.Instance.GetString(id) == label.text);
    }
}
