/*
 * Switches the match camera between following play and standing at a set piece. When a set piece
 * is ready, OnPrepareSetPieceOver picks the placed view, a glide from where the camera is, or a
 * reset. HandleMessage then sorts engine messages into those that leave the ball dead and those
 * that mean it was played, and the latter raise OnKickBall through BallPlayed.
 */
using EngineMessages;
using Google.Protobuf;

namespace HV;

public sealed partial class CameraSetting
{
    /// <summary>
    /// Set by a shot; touches count in shootStep only while it holds, and BallPlayed clears it.
    /// </summary>
    private bool checkShootOver;
    private int shootStep;

    public override IEnumerable<OpCode> FocusOpcode() =>
    [
        OpCode.ScSfxHeader, OpCode.ScSfxShoot, OpCode.ScSfxShortPass, OpCode.ScSfxHighPass, OpCode.ScSfxLongPass, OpCode.ScSfxWoodwork, OpCode.ScSfxGoalnet,
        OpCode.ScSfxDeflect, OpCode.ScSfxDribble, OpCode.ScSfxGoalScored, OpCode.ScSfxCollision, OpCode.ScCommOverSideline, OpCode.ScLastTouchPlayer,
        OpCode.SNotifyStartSetPieceEvent, OpCode.ScCommMissFar, OpCode.ScCommMissNear, OpCode.ScCommInterfere, OpCode.ScOffside,
        OpCode.ScCommCatch, OpCode.SNotifyOverSideEvent,
    ];

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        if (message is BallOverSideEvent { SetpieceMode: not (int)GameMode.KickOff }) whistledAt = match.Ball.Position;
        // After ScSfxShoot the first touch finds shootStep 0 and is passed over; the second finds
        // 1 and reaches BallPlayed. Without a shot, || stops before the increment, so touches do
        // nothing.
        switch (code)
        {
            case OpCode.SNotifyStartSetPieceEvent or OpCode.ScCommOverSideline:
            case OpCode.SNotifyOverSideEvent when message is BallOverSideEvent { SetpieceMode: (int)GameMode.KickOff }:
                break;
            case OpCode.ScSfxShoot:
                (shootStep, checkShootOver) = (0, true);
                break;
            // the shooter himself is the first to touch the ball
            case OpCode.ScLastTouchPlayer when !checkShootOver || shootStep++ == 0:
                break;
            default:
                BallPlayed();
                break;
        }
    }

    /// <summary>The user passes out of a set piece.</summary>
    public void KickBall()
    {
        if (aiMatch is { EnableInput: true }) OnKickBall?.Invoke();
    }

    /// <summary>A scene or replay has just ended, or still ends behind its wipe.</summary>
    private static bool IsCovered => TimelineMgr.Instance is { JustEnded: true } || ViewManager.Instance.IsWindowOpen(WindowID.Win_Splash);

    private void BallPlayed()
    {
        OnKickBall?.Invoke();
        checkShootOver = false;
    }

    private void OnPrepareSetPieceOver(PrepareSetPieceEvent e)
    {
        var penalty = e.Gamemode == GameMode.Penalty;
        var isMy = e.Teamid == aiMatch!.UserTeamId;
        afterCorner = e.Gamemode == GameMode.Corner;
        SetTarget();
        // A penalty gets the placed view for either team, other set pieces only for the user's.
        // The comparison depends on the order of GameMode's values.
        if ((isMy || penalty) && e.Gamemode >= GameMode.GoalKick)
        {
            // The second and third coordinates change places: (10, 20, 0) becomes (10, 0, 20).
            var ball = new Vector3(e.BallPosition[0], e.BallPosition[2], e.BallPosition[1]);
            var userControl = e.Gamemode is not (GameMode.ThrowIn or GameMode.Penalty);
            SetPlacementCamera(ball, e.Gamemode, userControl, e.KickGateDirection == 1, penalty ? e.Takerid : 0, !penalty || isMy);
        }
        else if (afterCorner && Follows && !IsCovered)
        {
            // nothing covered the way to the flag, and the men are seen to run there
            (glidesFrom, glided) = (Transform.Position, 0);
            CurrentGameMode = GameMode.Normal;
        }
        else
        {
            ResetCameraPos();
        }
    }
}
