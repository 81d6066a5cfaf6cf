namespace Game.Tests.Ui;

public sealed class CheatingToolTests
{
    private const string Taps = "0101101001";

    [Fact]
    public void Ten_right_taps_open_the_panel_which_edits_the_save()
    {
        using var game = new StartedGame();
        ViewManager.Instance.OpenWindow(WindowID.Win_Setting);
        game.Host.Run(20);
        Tap(game.Host, "010110100" + "0");
        Assert.False(PlayerSetting.Cheated);
        Tap(game.Host, Taps[..5]);
        game.Host.Run(60 * 4);
        Tap(game.Host, Taps[5..]);
        Assert.False(PlayerSetting.Cheated);

        game.Host.Run(60 * 4);
        Tap(game.Host, Taps);
        Assert.True(PlayerSetting.Cheated);
        game.Host.Click("CheatingTool/values");
        game.Host.Run(5);
        var row = game.Host.Widget("CheatingTool/content").Children.First(r => r.GetInChildren<Label>()!.text == "camera_config");
        row.GetInChildren<InputField>()!.text = "2";
        game.Host.Click("CheatingTool/saveSetting");
        Assert.Equal(303, Win_Setting.GetGameViewSetting());

        game.Host.Click("CheatingTool/language");
        Assert.Equal(LanguageSetting.eLanguage.FR, LanguageSetting.language);
        Assert.Equal("Brésil", TeamDataManager.AllProtos.First(t => t.TeamName.StrKey == "Brazil").TeamName.Value);
    }

    private static void Tap(TestHost host, string taps)
    {
        foreach (var half in taps) host.Click("CheatingTool/button" + half);
    }
}
