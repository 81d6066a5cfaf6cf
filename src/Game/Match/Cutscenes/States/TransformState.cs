/*
 * Moves the man to the stored place and rotation on entry, then changes to the next state within
 * the same call, so SetTransform has to come before entry.
 */
namespace HV;

/// <summary>Puts the man somewhere and goes on at once.</summary>
internal sealed class TransformState(TimelinePlayerControler ctr, string name, string nextState) : CutsceneState(ctr, name)
{
    private Vector3 pos;
    private Quaternion quaternion = Quaternion.Identity;

    public void SetTransform(Vector3 pos, Quaternion quaternion)
    {
        this.pos = pos;
        this.quaternion = quaternion;
    }

    public override void OnEnter(CutsceneFsm fsm)
    {
        base.OnEnter(fsm);
        Owner.SetPlayerTransform(pos, quaternion);
        ChangeState(fsm, nextState);
    }
}
