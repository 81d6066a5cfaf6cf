using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>The home crowd gasps when a shot of its team is blocked, hits the frame or goes out close to the goal.</summary>
internal sealed class NearMisses
{
    private const float NearLine = 50, NearPost = 8;

    private bool homeShot;

    public void Follow(OpCode code, IMessage? message, IMatch match)
    {
        switch (code)
        {
            case OpCode.ScSfxShoot: homeShot = match.Offensive == (match.UserTeamId == 0); break;
            case OpCode.ScSfxShortPass or OpCode.ScSfxHighPass or OpCode.ScSfxLongPass or OpCode.MatchScoreChanged: homeShot = false; break;
            case OpCode.ScSfxDeflect or OpCode.ScSfxWoodwork when homeShot: Gasp(); break;
            case OpCode.SNotifyOverSideEvent when homeShot:
                if (((BallOverSideEvent)message!).SetpieceMode != (int)GameMode.KickOff && IsClose(match.Ball.Position)) Gasp();
                homeShot = false;
                break;
        }
    }

    private static bool IsClose(Vector3 ball) => MathF.Abs(ball.X) > NearLine && MathF.Abs(ball.Z) < NearPost;
    private static void Gasp() => SoundEffect.Instance.Play(SoundID.sfx_almost_goal_cheer);
}
