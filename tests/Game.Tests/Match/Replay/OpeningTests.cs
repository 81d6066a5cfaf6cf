using EngineMessages;

namespace Game.Tests.Match.Replay;

public sealed class OpeningTests : IDisposable
{
    private readonly WatchedMatch game = new();

    private IEnumerable<PlayerBoneHolder> Men => game.Match.Players.Cast<PlayerBoneHolder>().Where(static man => man.Owner.Active);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_goal_from_a_corner_begins_with_the_man_who_takes_it()
    {
        const float leastPixels = 130, metres = 1.8f;
        var side = game.Engine.Sides[1 - game.Engine.Setup.GameTeam];
        Practice.Give(game.Engine, GameMode.Corner, mine: false, place: null);
        PlayedMatch.Send(OpCode.SNotifyOverSideEvent, new BallOverSideEvent { SetpieceMode = (int)GameMode.Corner });
        game.Until(() => game.Engine.Live);
        game.Wait(.6f);
        var scorer = ClearTheGoal();
        // the shot is told with the frame before it
        game.Wait(.1f);
        Practice.Drive(game.Engine, scorer, new Vector3(Football.Pitch.HalfLength * side.Direction, 0, 1));
        game.Until(() => game.InReplay);
        game.Host.Run(2);
        var taker = game.Replays.ManAtBall;
        var (feet, head) = (Platform.Camera.Main!.ToScreen(taker), Platform.Camera.Main.ToScreen(taker + Vector3.UnitY * metres));
        Assert.True(feet is { X: > 100 and < 1180, Z: > 0 }, $"{feet}");
        Assert.InRange(MathF.Abs(head.Y - feet.Y), leastPixels, 500);

        Football.Man ClearTheGoal()
        {
            const float lane = 8;
            foreach (var man in game.Engine.Men.Where(static man => MathF.Abs(man.Position.Y) < lane)) man.Put(man.Position with { Y = lane + man.Slot }, 0);
            var shooter = side.Men.Last(man => man != game.Engine.Restarts.Taker);
            shooter.Put(new Vector2(47, 0) * side.Direction, 0);
            game.Engine.Ball.Place(shooter.Position);
            return shooter;
        }
    }

    [Fact]
    public void A_ball_far_from_everybody_is_not_seen_alone_on_the_grass()
    {
        const float away = 16;
        for (var tenths = 0; tenths < 6; tenths++)
        {
            foreach (var man in game.Engine.Men) man.Put(new Vector2(-away - man.Slot, man.Side.Direction * man.Slot), 0);
            game.Engine.Ball.Place(default);
            game.Wait(.1f);
        }
        game.Replays.DebugReplay();
        game.Until(() => game.InReplay);
        game.Wait(1);
        Assert.Contains(Men, static man => Platform.Camera.Main!.ToScreen(man.Transform.Position) is { X: > 0 and < 1280, Y: > 0 and < 720, Z: > 0 });
    }
}
