namespace Common;

/// <summary>A machine is about to leave one state for another.</summary>
public delegate void FsmChangeStateEvent<TOwner, TId>(IFsmState<TOwner, TId> from, IFsmState<TOwner, TId> to)
    where TOwner : class where TId : notnull;
