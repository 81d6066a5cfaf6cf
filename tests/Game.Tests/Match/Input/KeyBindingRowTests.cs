namespace Game.Tests.Match.Input;

public sealed class KeyBindingRowTests
{
    [Fact]
    public void A_row_blinks_also_when_it_is_chosen_twice_and_looks_as_before_once_it_has_its_key()
    {
        using var game = new StartedGame();
        var window = ViewManager.Instance.OpenWindow<Win_ControllerConfig>("UI/Windows/Win_ControllerConfig")!;
        game.Host.Run(60);
        var ground = window.Shot.Get<CutRect>()!;
        var before = (ground.top, ground.bottom, Alpha: ground.color.A);
        for (var click = 0; click < 2; click++)
        {
            window.Shot.onClick.Invoke();
            game.Host.Run(24);
            Assert.InRange(ground.color.A, 0, .2f);
        }
        game.Host.Key('e'); // which otherwise turns the page
        game.Host.Run(30);
        Assert.True(window.Shot.Owner.Active);
        Assert.Equal((before.top, before.bottom), (ground.top, ground.bottom));
        Assert.Equal(before.Alpha, ground.color.A, .001f);
    }

    [Fact]
    public void Escape_first_gives_up_the_choice_of_a_key_and_then_closes_the_window()
    {
        using var game = new StartedGame();
        var window = ViewManager.Instance.OpenWindow<Win_ControllerConfig>("UI/Windows/Win_ControllerConfig")!;
        game.Host.Run(30);
        window.Shot.onClick.Invoke();
        game.Host.Run(5);
        game.Host.Key(Keys.Escape);
        game.Host.Run(30);
        Assert.Equal((window, false), (ViewManager.Instance.GetWindow<Win_ControllerConfig>("UI/Windows/Win_ControllerConfig"), Focus.Blocked));
        game.Host.Key(Keys.Escape);
        game.Host.Run(30);
        Assert.Equal(0, ViewManager.Instance.WindowCount);
    }

    [Fact]
    public void The_last_change_of_a_key_wins_on_both_pages_and_who_lost_his_key_has_none()
    {
        using var game = new StartedGame();
        EasySave.SetInt("Switch", 'x');
        var window = Open();
        Bind(window.Switch, 'z');
        Bind(window.Shot, 'a');
        Assert.Equal(["–", "A D", "Q Z"], new[] { window.Highpass, window.Shot, window.Switch }.Select(KeysOn));
        window.ShowDefence();
        Assert.Equal("Q Z", KeysOn(window.Switch));
        Bind(window.Pressure, 'z');
        window.CloseWindow();
        game.Host.Run(30);

        window = Open();
        Assert.Equal("Q", KeysOn(window.Switch));
        window.ShowDefence();
        Assert.Equal("W Z", KeysOn(window.Pressure));

        Win_ControllerConfig Open()
        {
            var opened = ViewManager.Instance.OpenWindow<Win_ControllerConfig>("UI/Windows/Win_ControllerConfig")!;
            game.Host.Run(30);
            return opened;
        }

        void Bind(Button row, int key)
        {
            row.onClick.Invoke();
            game.Host.Run(5);
            game.Host.Key(key);
            game.Host.Run(5);
        }

        static string KeysOn(Button row) =>
            string.Join(' ', row.Owner.Find("bound/keys")!.Children.Where(static cap => cap.ActiveSelf).Select(static cap => cap.GetInChildren<Label>()!.text));
    }
}
