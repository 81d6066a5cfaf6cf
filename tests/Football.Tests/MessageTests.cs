namespace Football.Tests;

/// <summary>The messages of whole matches, in the order that scenes, replays and cameras rely on.</summary>
public class MessageTests
{
    private static readonly OpCode[] EndsSetPieceCamera =
    [
        OpCode.ScSfxHeader, OpCode.ScSfxShortPass, OpCode.ScSfxHighPass, OpCode.ScSfxLongPass, OpCode.ScSfxDeflect, OpCode.ScSfxDribble,
        OpCode.ScSfxWoodwork, OpCode.ScSfxGoalnet, OpCode.ScSfxGoalScored, OpCode.ScCommInterfere, OpCode.ScCommMissNear, OpCode.ScCommMissFar,
        OpCode.ScCommCatch, OpCode.SNotifyOverSideEvent, OpCode.ScOffside,
    ];

    /// <summary>A longer run takes its matches from the environment: the first and how many.</summary>
    private static int Number(string name, int missing) => int.TryParse(Environment.GetEnvironmentVariable(name), out var value) ? value : missing;

    [Fact]
    public void Whole_matches_are_told_without_gaps_and_in_order() => Parallel.For(Number("FIRST", 0), Number("FIRST", 0) + Number("MATCHES", 6), seed =>
    {
        var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70, more: $"\"x\" \"{seed}\""));
        var watch = new Continuity(game);
        game.PlayOut();
        var messages = game.Messages;

        Assert.Equal(OpCode.StartMatch, messages[0].Code);
        Assert.Equal([1, 2], game.All(OpCode.MatchPhaseChanged).Select(m => (int)m.As<MatchPhaseChanged>().ChangeToPhase));
        // the result comes before the scene of the end
        Assert.Equal([OpCode.GameOver, OpCode.ScSfxFullTime], messages[^2..].Select(m => m.Code));
        Assert.Single(game.All(OpCode.GameOver));
        Assert.Single(game.All(OpCode.ScSfxHalfTime));
        Assert.Single(game.All(OpCode.ScSfxFullTime));
        // where a high ball comes down, on the ground of the game's scene
        Assert.All(game.All(OpCode.ScBallTouchGround).Select(m => m.As<FloatValues>().Values), place => Assert.Equal(0, place[1]));
        var attacks = game.All(OpCode.ScTeamOffDefTransition).Select(m => m.As<IntValues>().Values[1]).ToList();
        Assert.True(attacks.Count > 4, "who attacks is told to the crowd");
        Assert.All(attacks.Zip(attacks.Skip(1)), pair => Assert.Equal(1, pair.First + pair.Second));
        Assert.Equal(game.Frames, watch.Frames);
        Assert.Empty(watch.Faults);
        Assert.Empty(game.Log.Skip(1));
        for (var i = 0; i < messages.Count; i++)
        {
            switch (messages[i].Code)
            {
                case OpCode.MatchScoreChanged: CheckGoal(messages, i); break;
                case OpCode.SNotifyFoulEvent: CheckFoul(messages, i); break;
                case OpCode.SNotifyOverSideEvent: CheckRestart(messages, i); break;
            }
        }
    });

    private static void CheckGoal(List<FakeGame.Message> messages, int i)
    {
        var goal = messages[i].As<MatchScoreChanged>().GoalInfo;
        Assert.Equal([OpCode.ScSfxGoalnet, OpCode.ScSfxGoalScored], messages[(i - 2)..i].Select(m => m.Code));
        Assert.Contains(messages[..i], m => m.Code == OpCode.ScSfxShoot || goal.OwnGoal);
        Assert.Equal((OpCode.SNotifyOverSideEvent, GameMode.KickOff), (messages[i + 1].Code, messages[i + 1].Mode));
        var kickOff = messages.FindIndex(i, m => m.Code == OpCode.SNotifyPrepareSetPieceEvent);
        var joy = messages.FindIndex(i, m => m.Code == OpCode.ScCelebration);
        if (goal.OwnGoal) Assert.True(joy < 0 || joy > kickOff);
        else Assert.InRange(messages[joy].Frame - messages[i].Frame, 50, 100);
    }

    private static void CheckFoul(List<FakeGame.Message> messages, int i)
    {
        var foul = messages[i].As<FoulEvent>();
        Assert.Equal(foul.FoulType == 1 ? OpCode.ScSfxFoul : OpCode.ScSfxFoulCard, messages[i - 1].Code);
        Assert.Equal((OpCode.SNotifyOverSideEvent, foul.GameMode), (messages[i + 1].Code, messages[i + 1].Mode));
        if (foul.FoulType == 1) return;
        var card = messages.Find(m => m.Frame > messages[i].Frame && m.Code == OpCode.ScCelebration)!;
        Assert.Equal(foul.FoulType, card.As<IntValues>().Values[2]);
        Assert.InRange(card.Frame - messages[i].Frame, 100, 140);
    }

    /// <summary>Each dead ball leads to exactly one notice of its kind, then the kick with its cue.</summary>
    private static void CheckRestart(List<FakeGame.Message> messages, int i)
    {
        var next = messages.FindIndex(i + 1, m =>
            m.Code is OpCode.SNotifyPrepareSetPieceEvent or OpCode.SNotifyOverSideEvent or OpCode.ScSfxHalfTime or OpCode.ScSfxFullTime);
        if (messages[next].Code is OpCode.ScSfxHalfTime or OpCode.ScSfxFullTime) return;
        Assert.Equal((OpCode.SNotifyPrepareSetPieceEvent, messages[i].Mode), (messages[next].Code, messages[next].Mode));
        var start = messages.FindIndex(next, m => m.Code == OpCode.SNotifyStartSetPieceEvent);
        Assert.Equal(messages[next].Mode, messages[start].Mode);
        Assert.DoesNotContain(messages[next..start], m => EndsSetPieceCamera.Contains(m.Code));
        var kick = messages.FindIndex(start, m => EndsSetPieceCamera.Contains(m.Code) || m.Code == OpCode.ScSfxShoot);
        Assert.InRange(messages[kick].Frame - messages[start].Frame, 1, 210);
    }

    [Fact]
    public void Damaged_and_senseless_messages_are_logged_and_change_nothing()
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70)) { Sums = true };
        var quiet = new FakeGame(SampleMatch.Config(5, 70, 70)) { Sums = true };
        game.Ask(600);
        quiet.Ask(600);
        var random = new Random(1);
        foreach (var code in new[] { 0, 5, 6, 17, 19, 32, 48, 51, 56, 57, 1001, 1504, 9999 })
        {
            var garbage = new byte[40];
            random.NextBytes(garbage);
            garbage[0] = 0xFF;
            game.SendRaw(code, garbage);
        }
        game.Ask(-5);
        game.Ask(int.MaxValue);
        game.Send(OpCode.CsSendOff, new IntValues { Values = { 999 } });
        game.Send(OpCode.SwitchPlayer, new SwtichPlayer { TeamId = 7 });
        game.Send(OpCode.CsRelaxFatigue, new FloatValues { Values = { float.NaN } });

        Assert.True(game.Log.Count >= 12);
        game.Ask(400);
        quiet.Ask(400);
        Assert.Equal(quiet.Hash, game.Hash);
    }
}
