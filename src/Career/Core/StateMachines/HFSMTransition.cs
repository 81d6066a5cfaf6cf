namespace Common;

/// <summary>Leads from a composite state to a sibling; without a condition in the first update.</summary>
public class HFSMTransition<TOwner, TId>(TId to, Func<HFSM<TOwner, TId>, bool>? condition = null) where TOwner : class where TId : notnull
{
    public TId to { get; } = to;

    /// <param name="fms">The state that owns the transition.</param>
    public virtual bool ShouldTransition(HFSM<TOwner, TId> fms) => condition?.Invoke(fms) ?? true;
}
