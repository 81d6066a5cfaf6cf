using EngineMessages;

namespace Game.Tests.Match.Input;

public sealed class WholeMatchByHandTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(InputDevice.Keyboard)]
    [InlineData(InputDevice.Gamepad)]
    [InlineData(InputDevice.Pointer)]
    public void A_user_scores_and_plays_again_with_one_device(InputDevice device)
    {
        EasySave.SetInt("CommonDifficulty", 0);
        var match = game.StartFriendly(weakOpponent: true);
        // even a weak side holds out once in a while
        for (var tries = 1; !Scores(match, device); tries++)
        {
            Assert.True(tries < 4, "Four matches without a goal of the user's side.");
            match = PlayAgain(match);
        }
        PlayAgain(match);
        Assert.False(TestSample.matchData!.isFinished);
    }

    /// <summary>Plays to the end and answers whether the user's side scored.</summary>
    private bool Scores(TestSample match, InputDevice device)
    {
        var marks = new Marks(match);
        var (player, mouse) = (new ScriptedPlayer(match, device == InputDevice.Gamepad), new MousePlayer(match));
        game.Until(() =>
        {
            if (match.CurrentMatchPhase == MatchPhase._2NdHalf && !TestSample.matchData!.isFinished) PlayedMatch.Continue();
            if (device == InputDevice.Pointer) mouse.Step();
            else player.Step();
            return TestSample.matchData!.isFinished && ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics);
        }, 200);
        player.LetGo();
        mouse.LetGo();
        marks.Check();
        return match.Socres[match.UserTeamId] > 0;
    }

    private TestSample PlayAgain(TestSample match)
    {
        ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics)!.btnAgain.onClick.Invoke();
        game.Until(() => PlayedMatch.Match is { CurrentState: AIMatchState.Runing } next && next != match);
        return PlayedMatch.Match!;
    }

    /// <summary>Compares the ring and the name with the player whom the engine has under control.</summary>
    private sealed class Marks
    {
        private readonly TestSample match;
        private readonly SceneObject ring, name;
        private InGamePlayer? controlled;
        private int frames, wrong;

        public Marks(TestSample match)
        {
            this.match = match;
            (ring, name) = (match.Owner.FindDeep("selected")!, match.Owner.FindDeep("PlayerName")!);
            match.frameUpdator += Take;
            match.playerUpdators += Compare;
        }

        public void Check()
        {
            Assert.InRange(frames, 1000, int.MaxValue);
            Assert.Equal(0, wrong);
        }

        private void Take(FrameDetail frame) => controlled = frame.SelectedPlayerIdsLength > 0 ? match.getPlayerById(frame.SelectedPlayerIds(0)) : null;

        private void Compare(PlayerBoneHolder[,] players)
        {
            if (controlled?.playerBoneHolder is not { } model) return;
            frames++;
            var (at, mark) = (model.Transform.Position, ring.Transform.Position);
            var right = MathF.Abs(at.X - mark.X) + MathF.Abs(at.Z - mark.Z) < .01f && controlled.aiMatchTeamId == match.UserTeamId;
            if (!right || name.Find("Text")!.Get<Label>()!.text != controlled.clubPlayer.RealName) wrong++;
        }
    }
}
