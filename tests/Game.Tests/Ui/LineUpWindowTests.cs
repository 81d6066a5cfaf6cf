using static Game.Tests.Ui.LineUpHand;

namespace Game.Tests.Ui;

/// <summary>The line-up during a match.</summary>
public sealed class LineUpWindowTests : IDisposable
{
    private readonly PlayedMatch game = new();
    private HashSet<int> shown = [];

    private TestHost Host => game.Host;
    private static TeamsData Team => TestSample.matchData!.UserTeam!;
    private static IngameTacticsData Tactics => PlayedMatch.Match!.GetAIMatchListener<IngameTacticsMgr>()!.data;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_waiting_substitution_is_changed_or_taken_back_on_a_later_visit_and_counts_once()
    {
        var match = StartAndPause();
        var (keeper, back, forward, sentOff) = (Team.Players[0], Team.Players[2], Team.Players[10], Team.Players[6]);
        var (first, second, third, fourth) = (Team.Players[11], Team.Players[12], Team.Players[13], Team.Players[14]);
        var usual = Team.formationInUse.ToArray();
        sentOff.RedCard = 1;
        Visit(() =>
        {
            Move(first, keeper);
            Move(second, back);
            Move(forward, third);
            Assert.All([keeper, back, forward], static player => Assert.True(IsGrey(player) && Slot(player).SwitchFlag.Active));

            var lineUp = Team.formationInUse.ToArray();
            Move(keeper, second);
            Move(back, third);
            Move(third, first);
            Move(sentOff, fourth);
            Assert.Equal(lineUp, Team.formationInUse);
            var free = Window.AllItems.First(static slot => slot.player == null);
            Move(Slot(sentOff), free);
            Assert.Equal(free.UIRole, sentOff.roleInTeam);
        });
        sentOff.RedCard = 0;
        Visit(() =>
        {
            Move(back, second);
            Assert.All([back, second], static player => Assert.False(IsGrey(player) || Slot(player).SwitchFlag.Active));
            // the man who was to keep goal plays in attack
            Move(fourth, first);
            Move(first, third);
        });
        Assert.Equal([keeper.id, forward.id], Tactics.UserPendingOutPlayer.OrderBy(id => id != keeper.id));
        PlayUntilAllAreOn(match);
        Assert.Equal((2, fourth.id), (Tactics.UserSubstitutionsCounter, Side(match).Keeper.Profile.Id));
        Assert.Contains(Side(match).Men, man => man.Profile.Id == first.id);

        match.FakeSimulateMatch();
        game.Until(static () => PlayedMatch.InLobby);
        Assert.Equal(usual, Team.formationInUse);
    }

    [Fact]
    public void Only_a_slot_that_the_rules_of_a_match_allow_is_marked_as_the_aim()
    {
        StartAndPause();
        var hand = new LineUpHand(Host);
        var (keeper, back, forward, substitute) = (Team.Players[0], Team.Players[2], Team.Players[10], Team.Players[12]);
        Visit(() =>
        {
            Host.Run(20);
            Assert.Empty(hand.Drag(Slot(back), Slot(keeper)));
            var place = Slot(back);
            Assert.Equal([place], hand.Drag(Slot(substitute), place));
            // whoever was taken off returns only for his own replacement
            Assert.Empty(hand.Drag(Slot(back), Slot(forward)));
            Assert.Equal([place], hand.Drag(Slot(back), place));
            Assert.Same(back, place.player);
        });
    }

    [Fact]
    public void Whoever_was_taken_off_earlier_is_not_picked_up_at_all()
    {
        StartAndPause();
        var hand = new LineUpHand(Host);
        var gone = Team.Players[12];
        Tactics.inGamePlayers[gone.id].switchable = false;
        Visit(() =>
        {
            Host.Run(20);
            var start = Middle(Slot(gone));
            hand.Grab(start);
            Host.Run(30);
            hand.Glide(start + new Vector2(20, 0), new(640, 300));
            Assert.Equal((false, false, 1), (Window.drag.IsHolding, Window.drag.dragProto.Owner.Active, Slot(gone).content.Transform.LocalScale.X));
            Assert.DoesNotContain(Window.AllItems.OfType<GUIFormationStarter>(), static slot => slot.bound.Owner.Active);
            hand.Release();
            hand.Press(Slot(gone));
            Assert.False(Window.drag.IsHolding);
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_random_moves_the_engine_plays_the_men_that_the_window_shows(bool atHalfTime)
    {
        var match = StartAndPause(atHalfTime);
        var rng = new Rng(3);
        for (var visit = 0; visit < 20; visit++) Visit(() => Shuffle(Team, rng, moves: visit < 10 ? 2 : 50));
        Visit(() => Assert.All(Team.Players.Skip(11), static player => Assert.True(IsGrey(player))));
        PlayUntilAllAreOn(match);
        Assert.Equal((IngameTacticsData.limit, Team.Players[0].id), (Tactics.UserSubstitutionsCounter, Side(match).Keeper.Profile.Id));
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

    private static Football.Side Side(TestSample match) => Football.Library.Match!.Sides[match.UserTeamId];

    private TestSample StartAndPause(bool atHalfTime = false)
    {
        CommonConfig.AIKeyboard = true;
        var match = game.StartFriendly();
        if (atHalfTime) match.PlaySpeed = 8;
        else
        {
            game.Until(() => match.matchElapsedTime > 60 && Football.Library.Match!.Live);
            match.btnSetting.onClick.Invoke();
        }
        game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
        match.PlaySpeed = 1;
        return match;
    }

    /// <summary>Opens the line-up from the pause, and closes it after the moves.</summary>
    private void Visit(Action moves)
    {
        ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics)!.FormationClick();
        moves();
        shown = ShownEleven();
        ViewManager.Instance.CloseWindow(WindowID.Win_Formation, withAnim: false);
        var frame = Clock.Frame;
        game.Until(() => Clock.Frame > frame + 1);
    }

    private void PlayUntilAllAreOn(TestSample match)
    {
        if (match.matchElapsedTime < 45 * 60) ViewManager.Instance.CloseAllWindow();
        game.Until(() =>
        {
            PlayedMatch.Continue();
            return shown.SetEquals(match.inGamePlayers[match.UserTeamId].Where(static player => !player.benched).Select(static player => player.databaseId));
        });
        Assert.Equal(shown.Order(), Side(match).Men.Take(11).Select(static man => man.Profile.Id).Order());
        Assert.Empty(Tactics.UserPendingInPlayer.Concat(Tactics.UserPendingOutPlayer));
    }
}
