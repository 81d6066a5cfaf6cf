using Game.Tests.Match.Control;

namespace Game.Tests.Ui;

public sealed class LineUpWindowTests : IDisposable
{
    private readonly PlayedMatch game = new();
    private TestHost Host => game.Host;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Players_are_exchanged_by_keys_and_drags_and_a_free_place_changes_the_formation()
    {
        var team = Open();
        var (back, other, substitute) = (team.Players[1], team.Players[10], team.Players[12]);
        var (backRole, otherRole) = (back.roleInTeam, other.roleInTeam);
        Press(back);
        Press(other);
        Assert.Equal((otherRole, backRole), (back.roleInTeam, other.roleInTeam));

        Host.Drag(NameOf(substitute), NameOf(back));
        Host.Run(20);
        Assert.Equal((UIRole.SUB, otherRole), (back.roleInTeam, substitute.roleInTeam));

        Press(substitute);
        var free = Places().First(static place => place.player == null && place.Owner.Active);
        var role = free.UIRole;
        Press(free);
        Assert.Equal(role, substitute.roleInTeam);
        Assert.Equal(11, team.formationInUse.Select(static slot => slot.Role).Distinct().Count());

        // back puts down whoever is held, and only then closes
        Press(other);
        Host.Key(Keys.Escape);
        Assert.Equal(WindowID.Win_Formation, ViewManager.Instance.CurrentWindowId);
        // so does a look at the other team
        Press(other);
        Host.Click("Win_Formation/btnSwitch");
        Assert.DoesNotContain(Places(), static place => place.picked.Active);
        Host.Key(Keys.Escape);
        Assert.Equal(0, ViewManager.Instance.WindowCount);
    }

    [Fact]
    public void A_substitute_comes_on_at_the_next_dead_ball_and_the_old_line_up_returns_after_the_match()
    {
        CommonConfig.AIKeyboard = true;
        var match = game.StartFriendly();
        var team = TestSample.matchData!.UserTeam!;
        var usual = team.formationInUse.ToArray();
        game.Until(() => match.matchElapsedTime > 60);
        match.btnSetting.onClick.Invoke();
        game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
        ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics)!.FormationClick();
        Host.Run(30);
        var (leaving, entering) = (team.Players[5], team.Players[11]);
        Press(entering);
        Press(leaving);
        Host.Click("Win_Formation/btnConfirm");
        ViewManager.Instance.CloseAllWindow();
        game.Until(() => match.inGamePlayers[match.UserTeamId].Single(player => player.clubPlayer == leaving).benched);
        Assert.False(match.inGamePlayers[match.UserTeamId].Single(player => player.clubPlayer == entering).benched);
        match.FakeSimulateMatch();
        game.Until(static () => PlayedMatch.InLobby);
        Assert.Equal(usual, team.formationInUse);
    }

    [Fact]
    public void A_game_that_is_quit_in_a_match_saves_the_usual_line_up_and_cards_end_with_the_match()
    {
        game.StartFriendly();
        Host.Run(5);
        var team = TestSample.matchData!.UserTeam!;
        var (usual, booked) = (team.formationInUse.ToArray(), team.Players[3]);
        booked.RedCard = 1;
        team.SwitchPlayer(booked.id, team.Players[12].id);
        Host.Run(60);
        Loop.Quit();
        Loop.Run();
        Assert.Equal(0, booked.RedCard);

        Loop.Reset();
        Loop.Start(new NullHost(1280, 720), new NullGpu(), new NullAudio());
        GameStart.Begin();
        game.Until(static () => PlayedMatch.InLobby);
        Assert.Equal(usual, FriendlyMatchManager.Instance.TeamDataManager.GetTeamDataById(team.id)!.formationInUse);
    }

    private TeamsData Open()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var fixture = FriendlyMatchManager.Instance.GetNextMatch()!;
        ViewManager.Instance.OpenWindow<Win_Formation>(WindowID.Win_Formation)!.Fill(null, fixture.UserTeam!, fixture.Opponent!, true, true);
        Host.Run(30);
        return fixture.UserTeam!;
    }

    private static IEnumerable<GUIFormationItem> Places() => Window().GetAll<GUIFormationItem>();
    private static SceneObject Window() => ViewManager.Instance.GetWindow<Win_Formation>(WindowID.Win_Formation)!.Owner;
    private static SceneObject Place(ClubPlayer player) => Places().First(place => place.player == player && place.Owner.Active).Owner;

    /// <summary>A name that no other place has.</summary>
    private static string NameOf(ClubPlayer player) => Place(player).Name = $"place of {player.id}";

    private void Press(ClubPlayer player) => Press(Place(player).Get<GUIFormationItem>()!);

    private void Press(GUIFormationItem item)
    {
        Focus.Current = item.btnSelect;
        Host.Key(Keys.Enter);
        Host.Run(5);
    }
}
