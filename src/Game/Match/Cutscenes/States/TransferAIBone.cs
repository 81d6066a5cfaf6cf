namespace HV;

/// <summary>Leaves the man in the match's pose for one update.</summary>
internal sealed class TransferAIBone(string name, TimelinePlayerControler owner, string NextState) : CutsceneState(owner, name)
{
    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        if (fsm.CurrentState == this) ChangeState(fsm, NextState);
    }
}
