namespace Common;

/// <summary>A state of a machine. Every call gets the machine that holds the state, and may change that machine's state.</summary>
public interface IFsmState<TOwner, TId> where TOwner : class where TId : notnull
{
    TId Id { get; set; }

    /// <summary>It was registered.</summary>
    void OnInit(Fsm<TOwner, TId> fsm);

    void OnEnter(Fsm<TOwner, TId> fsm);
    void OnUpdate(Fsm<TOwner, TId> fsm, float elapseSeconds, float realElapseSeconds);

    /// <param name="isShutdown">No other state follows.</param>
    void OnLeave(Fsm<TOwner, TId> fsm, bool isShutdown);

    void OnDestroy(Fsm<TOwner, TId> fsm);
    void ChangeState(Fsm<TOwner, TId> fsm, TId stateId);
}
