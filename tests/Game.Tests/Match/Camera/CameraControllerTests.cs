using EngineMessages;

namespace Game.Tests.Match.Camera;

public sealed class CameraControllerTests
{
    [Theory]
    [InlineData(MatchPhase._1StHalf, 0, 1, GameMode.KickOff, 0, 0)]
    [InlineData(MatchPhase._1StHalf, 0, 1, GameMode.KickOff, 1, 6)]
    [InlineData(MatchPhase._1StHalf, 0, 1, GameMode.FreeKick, 0, 5)]
    [InlineData(MatchPhase._1StHalf, 1, 1, GameMode.FreeKick, 0, -5)]
    [InlineData(MatchPhase._2NdHalf, 1, 0, GameMode.FreeKick, 0, -5)]
    [InlineData(MatchPhase._1StExtraTime, 0, 1, GameMode.FreeKick, 0, 0)]
    [InlineData(MatchPhase._1StHalf, 0, 1, GameMode.FreeKick, 48, 50)]
    public void It_looks_ahead_to_the_attacked_goal_once_the_match_is_kicked_off(
        MatchPhase phase, int team, int attacks, GameMode restart, float ballX, float lookedAtX)
    {
        using var game = new StartedGame();
        var camera = new SceneObject("camera").Add<CameraController>();
        camera.target = new SceneObject("ball").Transform;
        camera.target.Position = new(ballX, 2, 34);
        SoccerMatchAI.OnMatchPhaseChanged.Invoke(new MatchPhaseChanged { ChangeToPhase = phase });
        SoccerMatchAI.OnTeamOffDefTransition.Invoke(new IntValues { Values = { team, attacks } });
        SoccerMatchAI.OnPrepareSetPieceOver.Invoke(new PrepareSetPieceEvent { Gamemode = restart, BallPosition = { 0, 34, 0 } });
        game.Host.Run(600);
        Assert.Equal(0, Vector3.Distance(new(lookedAtX, 12.68f, 30 - 27.19f), camera.Transform.Position), .05f);
    }
}
