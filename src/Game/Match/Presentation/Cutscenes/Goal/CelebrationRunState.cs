/*
 * A cutscene state that plays one clip while its owner runs to a point, then hands over to the
 * state named in the constructor. SetPath must come before the first update, or the run heads for
 * the origin at speed zero.
 */
namespace HV;

/// <summary>The scorer sprints to a point.</summary>
internal sealed class CelebrationRunState : CutsceneState
{
    private readonly string NextState;
    private Vector3 endPos;
    private Quaternion endRotation;
    private float speed;

    public CelebrationRunState(string name, TimelinePlayerControler owner, string nextState, string clip) : base(owner, name)
    {
        NextState = nextState;
        AddClip(clip).SetTransitioningFromAIFlag(true);
        StartState = clip;
    }

    public void SetPath(Vector3 end, Quaternion endRotation, float speed)
    {
        endPos = end;
        this.endRotation = endRotation;
        this.speed = speed;
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        // The base update may already have left this state; then the man is not moved and no
        // second change is made.
        if (fsm.CurrentState == this && Owner.MoveToTarget(endPos, endRotation, speed, elapseSeconds)) ChangeState(fsm, NextState);
    }
}
