using EngineMessages;
using Google.Protobuf;
using static HV.ReplayRing;

namespace HV;

/// <summary>Shows every goal of open play or a set piece from two cameras when its celebration is over, and keeps it as a highlight.</summary>
internal sealed class GoalTrigger(MatchReplayManager mgr) : MatchReplayTrigger(mgr)
{
    /// <summary>An attack that began beyond this x is seen from behind the goal, a longer one from the middle of the pitch.</summary>
    private const float DeepInHalf = 26;

    /// <summary>Where the ball was when it had crossed the line.</summary>
    private Vector3 pos;

    private Transform goalPlayer = null!;
    private int goalPlayerId;

    /// <summary>A free kick or penalty, or a corner, was given and is not taken yet.</summary>
    private bool isPenalty, isCorner;

    /// <summary>After that a close camera would look at the ball in the net alone.</summary>
    protected override LinkedListNode<ReplayFrameData> LastShown => Shift(Ring.Newest, GoalEndOffset);

    public override void CheckConstraint(OpCode code, IMessage? message)
    {
        switch (message)
        {
            case MatchScoreChanged { GoalInfo: { } goal } when match.CurrentMatchPhase != MatchPhase.Penalties: OnGoal(goal); break;
            case BallOverSideEvent over: OnRestartGiven((GameMode)over.SetpieceMode); break;
            case null when IsKick(code): MarkKick(); break;
        }
    }

    public override void Reset()
    {
        base.Reset();
        mgr.ReplayAction = null;
    }

    /// <summary>Nobody celebrates an own goal.</summary>
    private void OnGoal(GoalInfo goal)
    {
        goalPlayerId = goal.Playerid;
        goalPlayer = TrackingPoint(match.getPlayerByClubPlayerId(goalPlayerId));
        mgr.RecordGoal(then: goal.OwnGoal ? StartReplay : null);
        mgr.ReplayAction = goal.OwnGoal ? null : StartReplay;
    }

    private void OnRestartGiven(GameMode mode)
    {
        if (mode == GameMode.KickOff) pos = match.Ball.Position;
        isPenalty |= mode is GameMode.FreeKick or GameMode.Penalty;
        isCorner |= mode == GameMode.Corner;
    }

    private void MarkKick()
    {
        var kick = Ring.messages.Last?.Value;
        if (isPenalty) kick?.AddEvent(ReplayFrameDetailData.FreeKickOrPenalty);
        if (isCorner) kick?.AddEvent(ReplayFrameDetailData.Corner);
        isPenalty = isCorner = false;
    }

    private void StartReplay()
    {
        mgr.StartRoutine(Replay());
        mgr.ShowVideoBtn();
    }

    private IEnumerator Replay()
    {
        yield return MatchReplayManager.WaitPlay(0);
        mgr.BeginReplay();
        match.GetAIMatchListener<Commentator>()?.PlayGoalComments();
        SaveGoalHighlight();
        if (checkIsPenalty()) yield return Penalty();
        else
        {
            yield return LongRange();
            yield return CloseRange(goalPlayerId, pos, goalPlayer);
        }
        yield return mgr.StopBehindSplash();
    }

    /// <summary>A free kick that went straight in counts too.</summary>
    private bool checkIsPenalty() =>
        FindKeyFramLast(Ring.Newest, static entry => entry.Has(OpCode.ScSfxShoot) && entry.events!.eventType == ReplayFrameDetailData.FreeKickOrPenalty)
        != Ring.Newest;

    private IEnumerator Penalty()
    {
        yield return GoalCameraReplay(pos, goalPlayer, GoalEndOffset);
        yield return PlayerBackCameraReplay(goalPlayerId, pos, goalPlayer);
    }

    private IEnumerator LongRange()
    {
        var beganDeep = MathF.Abs(CalculateGoalReplayRange(Ring, GoalEndOffset).Start.Value.Ball.X) > DeepInHalf;
        return beganDeep && IsFrontal(pos) ? GoalCameraReplay(pos, goalPlayer, GoalEndOffset) : KickoffCircleCameraReplay(pos);
    }

    private void SaveGoalHighlight()
    {
        var (start, end) = CalculateGoalReplayRange(Ring, GoalEndOffset);
        var scorer = match.getPlayerByClubPlayerId(goalPlayerId)?.playerBoneHolder?.Transform;
        mgr.Highlights.SaveShootHighlight(Between(start, end), scorer, Last(OpCode.ScSfxShoot, end).Value.Ball with { Y = 0 });
    }
}
