namespace Game.Tests.Ui;

public sealed class SettingsTests
{
    private const int Left = 276;

    private static Win_Setting Open(TestHost host)
    {
        var window = ViewManager.Instance.OpenWindow<Win_Setting>(WindowID.Win_Setting)!;
        host.Run(5);
        return window;
    }

    [Fact]
    public void All_choices_act_at_once_and_are_there_after_a_restart()
    {
        var folder = Directory.CreateTempSubdirectory("halvorine-settings-").FullName;
        using (var game = new StartedGame(folder: folder))
        {
            var host = game.Host;
            Open(host);
            host.Click("Difficulty/3");
            host.Click("matchDurationOption/more");
            host.Click("playSpeedOption/more");
            host.Click("SubstitutionOption/less");
            host.Click("CameraModeOption/more");
            host.Click("radar/on");
            host.Click("tabs/display");
            host.Click("music/off");
            host.Click("framerateOption/less");
            host.Click("resolution/less");
            Check();
            Assert.Equal(30, Clock.TargetRate);
            Assert.Equal(.9f, QualitySettings.RenderScale);
            host.Run(40);
        }
        using (var game = new StartedGame(folder: folder))
        {
            Check();
            Assert.Equal(30, Clock.TargetRate);
            Assert.Equal(.9f, QualitySettings.RenderScale);
            Open(game.Host);
            game.Host.Click("tabs/display");
            Assert.Equal("1152x648", game.Host.TextOf("resolution/value"));
        }
        Directory.Delete(folder, true);

        static void Check()
        {
            Assert.Equal((3, 8, 1), (Win_Setting.GetCommonDifficulty(), Win_Setting.GetMatchDuration(), Win_Setting.GetPlaySpeed()));
            Assert.Equal((2, 1), (Win_Setting.GetSubstitutionOption(), Win_Setting.GetCameraMode()));
            Assert.Equal(1, EasySave.GetInt("match_radar"));
            Assert.False(SoundEffect.Instance.MusicOn);
        }
    }

    [Theory]
    [InlineData("match", "Difficulty")]
    [InlineData("display", "music")]
    [InlineData("controls", "joystickType")]
    public void Down_leads_through_the_rows_to_the_cards_beside_them_and_left_leads_back(string tab, string firstRow)
    {
        using var game = new StartedGame();
        Open(game.Host);
        game.Host.Click($"tabs/{tab}");
        game.Host.Run(30);
        (Focus.Current, Focus.Visible) = (game.Host.Widget(firstRow).Get<FocusRow>(), true);
        foreach (var row in Focus.Current!.Owner.Parent!.Children)
        {
            Assert.Same(row, Focus.Current!.Owner);
            game.Host.Key(Keys.Down);
        }
        foreach (var card in game.Host.Widget("ways").Children.Where(static card => card.ActiveSelf).SkipLast(1))
        {
            Assert.Same(card, Focus.Current!.Owner);
            game.Host.Key(Keys.Down);
        }
        Assert.Equal("btnHelp", Focus.Current!.Owner.Name);
        game.Host.Key(Left);
        Assert.IsType<FocusRow>(Focus.Current);
    }

    [Fact]
    public void The_key_bindings_open_by_keys_alone_on_their_first_action()
    {
        using var game = new StartedGame();
        Open(game.Host);
        game.Host.Click("tabs/controls");
        game.Host.Run(30);
        (Focus.Current, Focus.Visible) = (game.Host.Widget("keyBinding").Get<FocusRow>(), true);
        game.Host.Key(Keys.Enter);
        game.Host.Run(30);
        Assert.Same(Assert.IsType<Win_ControllerConfig>(ViewManager.Instance.GetCurrentWindow()).Shot.Owner, Focus.Current!.Owner);
    }

    [Fact]
    public void A_distance_that_nobody_moved_follows_the_game()
    {
        using var game = new StartedGame();
        Open(game.Host);
        Assert.Equal("45 m", game.Host.TextOf("GameViewOption/dist"));
        Assert.False(EasySave.HasInt("GameViewOption"));
        ABTest.SetRemoteValue("camera_config", "1");
        Assert.Equal(432, Win_Setting.GetGameViewSetting());
    }

    [Fact]
    public void In_a_match_only_its_own_rows_are_seen()
    {
        using var game = new StartedGame();
        var replayed = false;
        Open(game.Host).SetReplayAction(() => replayed = true);
        game.Host.Run(5);
        foreach (var hidden in new[] { "Difficulty", "matchDurationOption", "playSpeedOption", "btnEditor", "btnRating" })
            Assert.False(game.Host.Widget("Win_Setting/" + hidden).Active, hidden);
        var grounds = game.Host.Widget("Win_Setting/pageMatch").GetAll<FocusRow>().Where(r => r.Owner.Active).Select(r => r.Get<Image>()!.color.A > 0);
        Assert.Equal([true, false, true, false], grounds);
        game.Host.Click("Win_Setting/btnReplay");
        Assert.True(replayed);
        Assert.Equal(0, ViewManager.Instance.WindowCount);
    }

    [Theory]
    [InlineData(60, "30 60")]
    [InlineData(62, "31 62")]
    [InlineData(75, "75")]
    [InlineData(90, "30 45 90")]
    [InlineData(144, "48 72 144")]
    public void Frame_rates_suit_the_display(int display, string rates) => Assert.Equal(rates, string.Join(' ', ConfigFramerate.Options(display)));
}
