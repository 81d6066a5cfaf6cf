namespace Common;

/// <summary>A machine that is also a state of another machine. Its transitions and actions count only while that machine runs it.</summary>
public class HFSM<TOwner, TId> : Fsm<TOwner, TId>, IFsmState<TOwner, TId> where TOwner : class where TId : notnull
{
    private readonly List<HFSMTransition<TOwner, TId>> stateBundle = [];

    public HFSM(string name, TOwner owner, TId Id, IEnumerable<IFsmState<TOwner, TId>>? states = null, TId? StartState = default,
        Action<HFSM<TOwner, TId>>? OnLogicAction = null, Action<HFSM<TOwner, TId>>? OnEnterAction = null,
        Action<HFSM<TOwner, TId>>? OnExitAction = null)
    {
        Name = name;
        Owner = owner;
        IsDestroyed = false;
        this.Id = Id;
        foreach (var state in states ?? []) AddState(state);
        this.StartState = StartState;
        this.OnLogicAction = OnLogicAction;
        this.OnEnterAction = OnEnterAction;
        this.OnExitAction = OnExitAction;
    }

    public virtual TId Id { get; set; }

    /// <summary>The child that is entered with this state; none when it names no child.</summary>
    public virtual TId? StartState { get; set; }

    /// <summary>Runs in every update in which no transition fires.</summary>
    public Action<HFSM<TOwner, TId>>? OnLogicAction { get; set; }

    /// <summary>Runs when the start child has been entered.</summary>
    public Action<HFSM<TOwner, TId>>? OnEnterAction { get; set; }

    /// <summary>Runs before the current child is left.</summary>
    public Action<HFSM<TOwner, TId>>? OnExitAction { get; set; }

    public void AddState(IFsmState<TOwner, TId> state) => Register(state);

    /// <summary>Of several that are due the one added first fires.</summary>
    public void AddTransition(HFSMTransition<TOwner, TId> transition) => stateBundle.Add(transition);

    public void ClearTransition() => stateBundle.Clear();

    public virtual void ChangeState(Fsm<TOwner, TId> fsm, TId stateId) => fsm.ChangeState(stateId);
    public virtual void OnInit(Fsm<TOwner, TId> fsm) { }
    public virtual void OnDestroy(Fsm<TOwner, TId> fsm) { }

    public virtual void OnEnter(Fsm<TOwner, TId> fsm)
    {
        if (StartState is { } start && HasState(start)) Start(start);
        OnEnterAction?.Invoke(this);
    }

    public virtual void OnUpdate(Fsm<TOwner, TId> fsm, float elapseSeconds, float realElapseSeconds)
    {
        foreach (var transition in stateBundle)
        {
            if (!transition.ShouldTransition(this)) continue;
            ChangeState(fsm, transition.to);
            return;
        }
        OnLogicAction?.Invoke(this);
        Advance(elapseSeconds, realElapseSeconds);
    }

    public virtual void OnLeave(Fsm<TOwner, TId> fsm, bool isShutdown)
    {
        OnExitAction?.Invoke(this);
        Shutdown();
    }
}
