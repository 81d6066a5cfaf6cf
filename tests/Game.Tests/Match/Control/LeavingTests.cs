using EngineMessages;

namespace Game.Tests.Match.Control;

public sealed class LeavingTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_match_can_be_left_at_any_moment()
    {
        Func<TestSample, bool>[] moments =
        [
            static match => match.CurrentState == AIMatchState.Start,
            static match => match.matchElapsedTime > 100,
            static match => Paused(match, match.matchElapsedTime > 200),
            static match => match.CurrentMatchPhase == MatchPhase._2NdHalf && match.CurrentState == AIMatchState.Pause,
        ];
        // a match of the computer against itself reaches its break soon
        CommonConfig.AIKeyboard = true;
        EasySave.SetInt("match_duration", 0);
        foreach (var moment in moments)
        {
            var match = game.StartFriendly();
            Assert.All(match.inGamePlayers.SelectMany(static team => team), static player => Assert.Equal(0, player.clubPlayer.YellowCard));
            game.Until(() => moment(match));
            foreach (var team in match.inGamePlayers) team[1].clubPlayer.YellowCard = 1;
            match.AskToQuit();
            game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Confirm));
            var question = ViewManager.Instance.GetWindow<Win_Confirm>(WindowID.Win_Confirm)!;
            Assert.Contains("won't be saved", question.context.text, StringComparison.Ordinal);
            question.btnOk.onClick.Invoke();
            // a friendly is prepared again
            game.Until(static () => ViewManager.Instance.CurrentWindowId == WindowID.Win_Prematch && ViewManager.Instance.WindowCount == 1);
            Assert.Same(TestSample.matchData, FriendlyMatchManager.Instance.GetNextMatch());
            Assert.False(TestSample.matchData!.isFinished);
            ViewManager.Instance.CloseAllWindow();
            Assert.Equal(0, EasySave.GetInt("ingameKillCount"));
        }
    }

    [Fact]
    public void The_rest_of_a_match_can_be_skipped()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 100);
        match.FakeSimulateMatch();
        match.FakeSimulateMatch();
        game.Until(static () => PlayedMatch.InLobby);
        Assert.True(TestSample.matchData!.isFinished);
    }

    [Fact]
    public void A_developer_ends_a_match_before_it_has_begun()
    {
        var match = game.StartFriendly();
        match.FakeFinishMatch(win: false);
        game.Until(static () =>
        {
            PlayedMatch.Continue();
            return PlayedMatch.InLobby;
        });
        Assert.Equal((true, 0, 1), (TestSample.matchData!.isFinished, TestSample.matchData.homeScore, TestSample.matchData.awayScore));
        Assert.Equal((5400, 0), (match.inGamePlayers[0][10].playingTime, match.inGamePlayers[0][11].playingTime));
    }

    [Fact]
    public void Coming_back_to_the_window_finds_the_match_paused_and_play_goes_on_from_there()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 100);
        Loop.Pause(true);
        Loop.Pause(false);
        game.Until(() => match.CurrentState == AIMatchState.Pause);
        var time = match.matchElapsedTime;
        game.Host.Run(50, .1f);
        Assert.Equal(time, match.matchElapsedTime);
        ViewManager.Instance.CloseWindow(WindowID.Win_Statistics, true);
        game.Until(() => match.matchElapsedTime > time);
        Assert.Equal(AIMatchState.Runing, match.CurrentState);
    }

    [Fact]
    public void A_match_waits_while_another_program_has_the_keyboard_however_quickly_it_is_resumed()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 100);
        Platform.Input.State.Focused = false;
        game.Until(() => match.CurrentState == AIMatchState.Pause);
        game.Host.Run(30);
        // it closes for a while, and the next pause comes meanwhile
        game.Host.Key(Keys.Escape);
        Assert.Equal(AIMatchState.Runing, match.CurrentState);
        game.Until(() => match.CurrentState == AIMatchState.Pause);
        var time = match.matchElapsedTime;
        game.Host.Run(60);
        Assert.Equal((AIMatchState.Pause, time, 1), (match.CurrentState, match.matchElapsedTime, ViewManager.Instance.WindowCount));
    }

    /// <summary>The engine's answer, which opens the window, comes a step after the key.</summary>
    [Theory]
    [InlineData(OpCode.ScCelebration)]
    [InlineData(OpCode.MatchPhaseChanged)]
    public void A_match_stands_still_when_its_pause_falls_together_with_a_card_or_the_break(OpCode code)
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 100);
        PlayedMatch.Send(code, code == OpCode.ScCelebration
            ? new IntValues { Values = { 3, 0, 2 } }
            : new MatchPhaseChanged { ChangeToPhase = MatchPhase._2NdHalf });
        match.frameUpdator += PauseOnce;
        game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
        var time = match.matchElapsedTime;
        game.Host.Run(50, .1f);
        Assert.Equal((AIMatchState.Pause, time), (match.CurrentState, match.matchElapsedTime));
        if (code == OpCode.ScCelebration) game.Host.Key(Keys.Escape);
        game.Until(() =>
        {
            PlayedMatch.Continue();
            return match.matchElapsedTime > time;
        });

        void PauseOnce(FrameDetail frame)
        {
            if (match is { CurrentState: AIMatchState.Runing, CurrentMatchPhase: MatchPhase._1StHalf }) return;
            match.frameUpdator -= PauseOnce;
            match.btnSetting.onClick.Invoke();
        }
    }

    [Fact]
    public void Without_its_engine_a_match_leads_back_to_the_menu_with_a_message()
    {
        SoccerMatchAI.ShutDownEngine();
        var usual = TestSample.EngineMilliseconds;
        TestSample.EngineMilliseconds = 100;
        try
        {
            game.StartFriendly();
            game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Confirm));
            ViewManager.Instance.CloseWindow(WindowID.Win_Confirm, true);
            game.Until(static () => PlayedMatch.InLobby);
        }
        finally
        {
            TestSample.EngineMilliseconds = usual;
        }
        game.Host.Expect("match engine does not answer");
    }

    private static bool Paused(TestSample match, bool now)
    {
        if (now) match.Pause();
        return now;
    }
}
