using EngineMessages;

namespace Game.Tests.Match.Control;

public sealed class WholeMatchTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Friendlies_run_from_the_lobby_to_their_result_and_back()
    {
        for (var i = 1; i <= 2; i++)
        {
            // the user only watches the first match
            CommonConfig.AIKeyboard = i > 1;
            var match = game.StartFriendly();
            var (fixture, score) = (TestSample.matchData!, match.Socres);
            var seen = new Record(match);
            game.Until(() =>
            {
                PlayedMatch.Continue();
                return PlayedMatch.InLobby;
            });
            Assert.True(fixture.isFinished);
            Assert.Equal((score[0], score[1]), (fixture.homeScore, fixture.awayScore));
            Assert.Equal((score[0], score[1]), (match.HomeGoalInfo.Count, match.AwayGoalInfo.Count));
            // whoever was sent off early is hardly tired
            Assert.InRange(match.inGamePlayers[1][5..11].Average(static player => player.ingameFatigues), .05f, 1);
            Assert.Equal(i, PlayerSetting.GetMatchEndCount());
            Assert.Equal(0, EasySave.GetInt("ingameKillCount"));
            seen.Check();
        }
    }

    /// <summary>The engine runs some frames ahead: a camera that cut as soon as it heard would show an empty spot.</summary>
    [Fact]
    public void A_restart_is_announced_in_the_picture_that_has_the_ball_on_its_spot()
    {
        CommonConfig.AIKeyboard = true;
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 20);
        PrepareSetPieceEvent? restart = null;
        SoccerMatchAI.OnPrepareSetPieceOver += e => restart = e;
        ExpectBallOnSpot();
        // a throw-in is in the taker's hands, wherever the ball went
        Practice.Shoot(Football.Library.Match!, mine: true, new Vector2(5, -20), new Vector2(7, -60));
        restart = null;
        ExpectBallOnSpot();
        Assert.Equal(GameMode.ThrowIn, restart!.Gamemode);

        void ExpectBallOnSpot()
        {
            for (var i = 0; i < 20_000 && restart == null; i++)
            {
                game.Host.Run(1, 1 / 60f);
                EngineWork.Wait();
            }
            // who comes for a throw-in may have a step to go
            var spot = restart!.Gamemode == GameMode.ThrowIn ? Football.Library.Match!.Restarts.Taker.Position
                : new Vector2(restart.BallPosition[0], restart.BallPosition[1]);
            Assert.InRange(Vector2.Distance(spot, new(match.Ball.Position.X, match.Ball.Position.Z)), 0, 1);
        }
    }

    /// <summary>What a display would have shown of a match.</summary>
    private sealed class Record
    {
        // three frames of a tenth of a second: a slow engine may hold one back
        private const int LargestStep = 30;

        private readonly List<AIMatchState> states = [];
        private int frame, largestStep, backwards;
        private bool finite = true;

        public Record(TestSample match)
        {
            match.StateChangeEvent += (_, now) => states.Add(now);
            match.frameUpdator += Take;
            match.playerUpdators += models => finite &= models.Cast<PlayerBoneHolder>().All(static m => float.IsFinite(m.Transform.Position.LengthSquared()));
        }

        public void Check()
        {
            // each restart of a user who only watches waits for him
            Assert.InRange(frame, 30_000, 100_000);
            Assert.InRange(largestStep, 1, LargestStep);
            Assert.Equal(0, backwards);
            Assert.True(finite);
            AIMatchState[] halves =
            [
                AIMatchState.FirstFrame, AIMatchState.March_In, AIMatchState.Leave_Half_TiemLine, AIMatchState.Pause,
                AIMatchState.Start, AIMatchState.FirstFrame, AIMatchState.March_In_Half, AIMatchState.Leave_TiemLine,
            ];
            Assert.Equal(halves, states.Where(static s => s is not (AIMatchState.Runing or AIMatchState.TimeLine or AIMatchState.Replay)));
        }

        private void Take(FrameDetail shown)
        {
            if (shown.FrameCount <= frame) backwards++;
            largestStep = Math.Max(largestStep, shown.FrameCount - frame);
            frame = shown.FrameCount;
        }
    }
}
