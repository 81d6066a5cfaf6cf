namespace Game.Tests;

public sealed class WildMatchTests : IDisposable
{
    private readonly PlayedMatch game = new();
    private static ViewManager Views => ViewManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>Matches begin, are played, paused and left in any way, and every way leads home.</summary>
    [Fact]
    public void Nothing_breaks_the_road_to_a_match_and_back()
    {
        var player = new WildPlayer(game.Host, new Rng(21));
        MonoHelper.AddUpdateListener(Hurry);
        var matches = 0;
        var patience = new Patience(90);
        // on a busy machine the first match may still be loading after the usual number
        for (var i = 0; i < 500 || (matches == 0 && !patience.IsOver); i++)
        {
            var before = PlayedMatch.Match;
            player.Act();
            if (PlayedMatch.Match is { } match && match != before) matches++;
            Assert.True(Scenes.Loaded.Count(static scene => scene.Path.Contains("stadium_demo/", StringComparison.Ordinal)) <= 1);
        }
        Assert.True(matches > 0, $"No match began; window {Views.CurrentWindowId}, scene {Scenes.Active?.Path}.");
        player.LetGo();
        Input.State.Pads = [];
        ((NullHost)Loop.Host).Resize(1280, 720);
        // the button that he let go of may open a window yet
        game.Host.Run(60);
        // the results of a cup may open over the menu once it is back
        for (var i = 0; i < 2; i++)
        {
            game.Until(GoHome);
            game.Host.Run(60);
        }
        Assert.True(game.Host.Widget("MainView").Active);
        Assert.False(Focus.Blocked);
        Assert.Empty(Views.WinRoot.Children);
        Assert.Empty(Views.MatchWidthRoot.Children);
    }

    /// <summary>A match of minutes takes seconds.</summary>
    private static void Hurry()
    {
        if (PlayedMatch.Match is not { } match) return;
        match.PlaySpeed = 6;
        EngineWork.Wait();
    }

    private bool GoHome()
    {
        if (PlayedMatch.InLobby) return true;
        switch (Views.GetCurrentWindow())
        {
            case Win_Confirm dialog: dialog.btnOk.onClick.Invoke(); break;
            case Win_Statistics { btnHome.Owner.Active: true } window: window.btnHome.onClick.Invoke(); break;
            case Win_Statistics window: window.QuitClick(); break;
            default: game.Host.Key(Keys.Escape); break;
        }
        return false;
    }
}
