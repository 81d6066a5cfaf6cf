/*
 * SetPath gives the route before entry; OnEnter puts the man at its start, and OnUpdate moves him
 * each frame until MoveToTarget reports arrival and the state named at construction takes over.
 */
namespace HV;

/// <summary>A relaxed walk along a straight path, each man in a step of his own.</summary>
internal sealed class WalkState : CutsceneState
{
    /// <summary>
    /// With MarchIn's timed exit after 3.5 seconds, about 5.25 of the path is covered, so a path of
    /// 20 ends by the timer and not by arrival.
    /// </summary>
    private const float Speed = 1.5f;

    private static readonly string[] Walks = ["walk_relax1", "walk_relax2", "walk_relax3"];

    private readonly string NextState;
    private readonly TimelineAnimationState clip;
    private Vector3 startPos, endPos;
    private Quaternion startRotation, endRotation;

    public WalkState(string name, TimelinePlayerControler owner, string NextState) : base(owner, name)
    {
        this.NextState = NextState;
        clip = AddClip(Luck.Pick(Walks));
        StartState = clip.Id;
    }

    public void SetPath(Vector3 start, Vector3 end, Quaternion startRotation, Quaternion endRotation)
    {
        (startPos, endPos) = (start, end);
        (this.startRotation, this.endRotation) = (startRotation, endRotation);
    }

    public override void OnEnter(CutsceneFsm fsm)
    {
        clip.SetNormalizedTimeOffset(Luck.Value);
        base.OnEnter(fsm);
        Owner.SetPlayerTransform(startPos, startRotation);
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        // The base update may already have left this state through a LeadsTo transition; without
        // the check he would be moved on and the state changed twice.
        if (fsm.CurrentState == this && Owner.MoveToTarget(endPos, endRotation, Speed, elapseSeconds)) ChangeState(fsm, NextState);
    }
}
