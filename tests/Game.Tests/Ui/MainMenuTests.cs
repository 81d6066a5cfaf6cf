using Support.Competitions;

namespace Game.Tests.Ui;

public sealed class MainMenuTests : IDisposable
{
    private const int Escape = 27, Enter = 13, Up = 273, Down = 274, PadSouth = 330, PadEast = 331;

    private readonly StartedGame game = new();
    private TestHost Host => game.Host;
    private static ViewManager Views => ViewManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_start_ends_in_the_menu_with_the_next_match()
    {
        Assert.Equal(["Assets/Scenes/UI/Lobby.scene", "Assets/Scenes/UI/GenProfilePic.scene"], Scenes.Loaded.Select(s => s.Path));
        Assert.Equal(UserTeamArchives.GetNextMatch()!.homeTeam.RealName, Host.TextOf("MainView/Home/Text"));
        Assert.True(Host.Widget("MainView/btnContinue").Active);
    }

    [Fact]
    public void The_match_proposed_to_a_new_player_is_his_easy_first_one()
    {
        EasySave.SetInt("TeachingMatch", 0);
        Host.Click("MainView/btnContinue");
        Host.Run(20);
        Assert.True(Views.IsWindowOpen(WindowID.Win_Prematch));
        Assert.Equal(0, FriendlyMatchManager.Instance.Difficulty());
        Assert.False(FriendlyMatchManager.Instance.CheckTeachingMatch());
    }

    [Fact]
    public void A_match_that_is_over_stands_in_the_menu_with_its_score()
    {
        var career = Careers.Club();
        var match = career.PlayToday((3, 1)).Match;
        (UserTeamArchives.LastPlayed, RegionalLeagueManager.Instance.LastPlayed) = (Srv.GameMode.League, career);
        Host.Widget("MainView").Get<MainView>()!.Refresh();
        Assert.Equal($"{match.homeScore} : {match.awayScore}", Host.TextOf("MainView/score"));
        Assert.False(Host.Widget("MainView/VS").Active);
    }

    [Theory]
    [InlineData(Enter, Escape)]
    [InlineData(PadSouth, PadEast)]
    public void Keys_alone_open_the_settings_change_them_and_come_back(int press, int back)
    {
        Host.Key(Up);
        Host.Key(Up);
        Host.Key(275);
        Host.Key(press);
        Assert.Equal(WindowID.Win_Setting, Views.CurrentWindowId);
        Assert.False(Host.Widget("MainView").Active);
        Host.Run(20);

        Host.Key(275);
        Assert.Equal(1, Win_Setting.GetCommonDifficulty());
        Host.Key(back);
        Host.Run(20);
        Assert.Equal(0, Views.WindowCount);
        Assert.Equal("btnSetting", Focus.Current!.Owner.Name);
    }

    [Fact]
    public void Escape_asks_before_the_game_ends_and_once_more_goes_back()
    {
        Host.Key(Escape);
        Assert.Equal(WindowID.Win_Confirm, Views.CurrentWindowId);
        Host.Run(20);
        Host.Key(Escape);
        Host.Run(30);
        Assert.Equal(0, Views.WindowCount);
        Host.Key(Down);
        Host.Click("MainView/btnExit");
        Host.Run(20);
        Host.Click("Win_Confirm/btnCancel");
        Host.Run(30);
        Assert.Equal(0, Views.WindowCount);
    }
}
