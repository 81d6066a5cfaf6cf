using EngineMessages;
using Game.Tests.Match.Control;

namespace Game.Tests.Match.Input;

public sealed class SetPieceTests
{
    /// <summary>From 0, 0 to 200, 0 over a point so high above the middle.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(10, 0)]
    [InlineData(33.9f, .5f)]
    [InlineData(120, 1)]
    [InlineData(-120, -1)]
    public void A_swipe_curls_to_the_side_to_which_it_bows(float height, float curl) =>
        Assert.Equal(curl, Swipe.GetArcNormalizedAngle([Vector2.Zero, new Vector2(100, height), new Vector2(200, 0)]), .02f);

    [Theory]
    [InlineData(-50, 20, 0, false)]
    [InlineData(-50, 5, 19, true)]
    [InlineData(-50, -3, 1, true)]
    [InlineData(50, -20, -10, false)]
    [InlineData(50, 20, 0, true)]
    public void Goal_kicks_go_up_the_pitch(float ballX, float x, float z, bool refused) => Assert.Equal(refused, GoalKickArea.AngleTest(new Vector3(x, 0, z), ballX));

    /// <summary>Of the two aims the ball must follow the one that the keys chose.</summary>
    [Fact]
    public void A_goal_kick_goes_where_the_keys_aim()
    {
        using var game = new PlayedMatch();
        var match = game.StartFriendly();
        game.Until(() =>
        {
            PlayedMatch.Continue();
            return match.EnableInput && CameraSetting.Instance is { CurrentGameMode: GameMode.GoalKick };
        });
        Platform.Input.State.Key(Keys.Right, true);
        game.Host.Run(10, .1f);
        Platform.Input.State.Key(Keys.Right, false);
        game.Host.Run(1, .1f);
        var ball = match.Ball.Position;
        var aim = match.Owner.GetInChildren<KickHint>()!.mark.Position - ball;
        game.Host.Key('a', .3f);
        game.Until(() => Vector3.Distance(match.Ball.Position, ball) > 12);
        var way = match.Ball.Position - ball;
        Assert.InRange(Vector3.Dot(Vector3.Normalize(way with { Y = 0 }), Vector3.Normalize(aim with { Y = 0 })), .97f, 1);
    }
}
