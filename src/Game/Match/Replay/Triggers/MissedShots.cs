using EngineMessages;

namespace HV;

/// <summary>Follows every shot, and every free kick or corner that is played to a man who shoots, and judges those that go out.</summary>
internal sealed class MissedShots
{
    /// <summary>A ball that leaves beyond this x went past the goal, and within this z close by a post.</summary>
    private const float NearLine = 50, NearPost = 8;

    /// <summary>All the seconds of a match that a set piece may wait for its shot.</summary>
    private const float LongestPass = 3000;

    private States FreeKick_ShootState, normalShootState;
    private float timer;
    private bool touchGoalpost;

    public enum States { Start, FreeKick, Pass, Shoot, OverSide }

    public enum Replay { None, FreeKickShoot, NormalShoot }

    /// <summary>The last kick was the first of a free kick or corner.</summary>
    public bool SetPiecePlayed => FreeKick_ShootState == States.Pass;

    /// <summary>Nobody has kicked the ball since the last shot.</summary>
    public bool IsUnderWay => normalShootState == States.Shoot;

    public void OnSetPiece(GameMode mode)
    {
        var followed = FreeKick_ShootState == States.Start && mode is (GameMode.FreeKick or GameMode.Corner);
        FreeKick_ShootState = followed ? States.FreeKick : States.Start;
        normalShootState = States.Start;
        touchGoalpost = false;
    }

    public void OnKick(bool isShot)
    {
        FreeKick_ShootState = FreeKick_ShootState switch
        {
            States.FreeKick => States.Pass,
            States.Pass when isShot => States.Shoot,
            _ => States.Start,
        };
        normalShootState = isShot ? States.Shoot : States.Start;
        touchGoalpost = false;
    }

    /// <summary>True when the crowd of the shooter's team gasps.</summary>
    public bool OnWoodwork()
    {
        touchGoalpost = true;
        return FreeKick_ShootState == States.Shoot;
    }

    /// <summary>What is shown again, and whether the crowd of the shooter's team gasps.</summary>
    public (Replay Shown, bool Close) OnBallOut(GameMode restart, Vector3 ball)
    {
        var missed = restart is GameMode.GoalKick or GameMode.Corner or GameMode.ThrowIn;
        var hitFrame = touchGoalpost;
        touchGoalpost = false;
        if (FreeKick_ShootState != States.Shoot) FreeKick_ShootState = States.Start;
        else if (missed)
        {
            FreeKick_ShootState = States.OverSide;
            return (Replay.FreeKickShoot, true);
        }
        if (normalShootState != States.Shoot) return default;
        normalShootState = States.OverSide;
        var pastGoal = MathF.Abs(ball.X) > NearLine;
        return missed && (pastGoal || hitFrame) ? (Replay.NormalShoot, pastGoal && MathF.Abs(ball.Z) < NearPost) : default;
    }

    public void Update(float dt)
    {
        if (FreeKick_ShootState != States.Pass) return;
        timer += dt;
        if (timer > LongestPass) FreeKick_ShootState = States.Start;
    }
}
