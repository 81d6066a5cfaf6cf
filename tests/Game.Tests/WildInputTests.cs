namespace Game.Tests;

public sealed class WildInputTests
{
    private static readonly int[] PressedKeys = [13, 27, 9, 273, 274, 275, 276, 'q', 'e', 330, 331, 334, 335];

    /// <summary>Clicks, keys, drags, languages and window sizes in any order, also while windows come and go.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nothing_breaks_the_menu(ulong seed)
    {
        using var game = new StartedGame();
        var dice = new Rng(seed);
        var pressed = false;
        for (var i = 0; i < 1200; i++)
        {
            Act(dice, ref pressed);
            game.Host.Run(dice.Range(1, 5), dice.Range(.004f, .09f));
            // it would leave the menu for a match
            if (ViewManager.Instance.GetWindow<Win_Prematch>(WindowID.Win_Prematch) is { } prematch) prematch.BtnPlay.interactable = false;
            Assert.True(ViewManager.Instance.WindowCount <= 4);
        }
        CalmDown(game.Host);
        Assert.Empty(ViewManager.Instance.WinRoot.Children);
        Assert.True(game.Host.Widget("MainView").Active);
        Assert.Equal(Vector3.One, game.Host.Widget("MainView/btnContinue").Transform.LocalScale);
        Assert.Equal(0, Tween_Close.ActiveRef);
    }

    private static void Act(Rng dice, ref bool pressed)
    {
        var window = Loop.Host.Window;
        switch (dice.Range(0, 10))
        {
            case < 5:
                Input.State.Move(0, new Vector2(dice.Range(0, window.Width), dice.Range(0, window.Height)));
                Input.State.Press(0, pressed = !pressed);
                break;
            case < 8:
                Input.State.Key(PressedKeys[dice.Range(0, PressedKeys.Length)], dice.Range(0, 2) == 0);
                break;
            case 8:
                LanguageSetting.SetLanguage((LanguageSetting.eLanguage)dice.Range(0, 23));
                StringLoader.Instance.RefreshAllString();
                break;
            default:
                ((NullHost)Loop.Host).Resize(dice.Range(640, 2600), dice.Range(360, 1500));
                break;
        }
    }

    /// <summary>Lets go of everything and closes what is open.</summary>
    private static void CalmDown(TestHost host)
    {
        Input.State.Press(0, false);
        foreach (var key in PressedKeys) Input.State.Key(key, false);
        host.Run(60);
        ViewManager.Instance.CloseAllWindow();
        host.Run(60);
    }
}
