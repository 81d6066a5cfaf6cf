/*
 * Gives each machine callback an empty body, so a subclass overrides just the moments it needs,
 * and passes state changes on to the given machine.
 */
namespace Common;

/// <summary>A state that does nothing until a subclass says what.</summary>
public class FsmState<TOwner, TId> : IFsmState<TOwner, TId> where TOwner : class where TId : notnull
{
    public FsmState() { }
    public FsmState(TId id) => Id = id;

    /// <summary>
    /// A machine takes this as its key on registration; changing it later does not move the entry.
    /// </summary>
    public virtual TId Id { get; set; } = default!;

    public virtual void OnInit(Fsm<TOwner, TId> fsm) { }
    public virtual void OnEnter(Fsm<TOwner, TId> fsm) { }
    public virtual void OnUpdate(Fsm<TOwner, TId> fsm, float elapseSeconds, float realElapseSeconds) { }
    public virtual void OnLeave(Fsm<TOwner, TId> fsm, bool isShutdown) { }
    public virtual void OnDestroy(Fsm<TOwner, TId> fsm) { }

    public void ChangeState(Fsm<TOwner, TId> fsm, TId stateId)
    {
        if (fsm is null) throw new InvalidOperationException("FSM is invalid.");
        if (stateId is null) throw new InvalidOperationException("State type is invalid.");
        // The machine has left its current state and entered the next before this returns.
        fsm.ChangeState(stateId);
    }
}
