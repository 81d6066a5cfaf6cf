namespace Common;

/// <summary>A state machine that works for an owner, on the main thread. States hand values to each other through its data store.</summary>
public class Fsm<TOwner, TId> where TOwner : class where TId : notnull
{
    private const string InvalidStates = "FSM states is invalid.";

    private readonly Dictionary<TId, IFsmState<TOwner, TId>> m_States = [];
    private readonly Dictionary<string, object?> m_Datas = new(StringComparer.Ordinal);

    public event FsmChangeStateEvent<TOwner, TId>? OnStateChange;

    public string? Name { get; protected set; }

    /// <summary>Null before the machine is created and after <see cref="Clear"/>.</summary>
    public TOwner Owner { get; protected set; } = null!;

    public bool IsDestroyed { get; protected set; } = true;
    public IFsmState<TOwner, TId>? CurrentState { get; protected set; }

    /// <summary>Seconds since the current state was entered.</summary>
    public float CurrentStateTime { get; private set; }

    public int IFsmStateCount => m_States.Count;
    public bool IsRunning => CurrentState != null;
    public Type OwnerType => typeof(TOwner);

    /// <summary>A machine with these states that does not run yet.</summary>
    public static Fsm<TOwner, TId> Create(string name, TOwner owner, IReadOnlyList<IFsmState<TOwner, TId>> states)
    {
        if (owner is null) throw new InvalidOperationException("FSM owner is invalid.");
        if (states is not { Count: > 0 }) throw new InvalidOperationException(InvalidStates);
        var fsm = new Fsm<TOwner, TId> { Name = name, Owner = owner, IsDestroyed = false };
        foreach (var state in states) fsm.Register(state);
        return fsm;
    }

    public void Start(TId stateId)
    {
        if (IsRunning) throw new InvalidOperationException("FSM is running, can not start again.");
        Enter(GetState(stateId) ?? throw new InvalidOperationException($"FSM '{Name}' can not start state '{stateId}' which is not exist."));
    }

    /// <summary>The current state may be named too: it is left and entered again.</summary>
    public void ChangeState(TId stateType)
    {
        var old = CurrentState ?? throw new InvalidOperationException("Current state is invalid.");
        var state = GetState(stateType)
            ?? throw new InvalidOperationException($"FSM '{Name}' can not change state to '{stateType}' which is not exist.");
        OnStateChange?.Invoke(old, state);
        old.OnLeave(this, isShutdown: false);
        Enter(state);
    }

    public virtual void Update(float elapseSeconds, float realElapseSeconds) => Advance(elapseSeconds, realElapseSeconds);

    /// <summary>Leaves the current state; the machine can be started again.</summary>
    public virtual void Shutdown()
    {
        CurrentState?.OnLeave(this, isShutdown: true);
        CurrentState = null;
    }

    /// <summary>For machines that can be abandoned at once.</summary>
    public virtual void Kill() { }

    /// <summary>Destroys the states; stored data stays.</summary>
    public void Clear()
    {
        CurrentState?.OnLeave(this, isShutdown: true);
        foreach (var state in m_States.Values) state.OnDestroy(this);
        m_States.Clear();
        Name = null;
        Owner = null!;
        CurrentState = null;
        CurrentStateTime = 0;
        IsDestroyed = true;
    }

    public bool HasState(TId stateId) => m_States.ContainsKey(stateId);
    public IFsmState<TOwner, TId>? GetState(TId stateId) => m_States.GetValueOrDefault(stateId);
    public IFsmState<TOwner, TId>[] GetAllStates() => [.. m_States.Values];

    public bool HasData(string name) => m_Datas.ContainsKey(Checked(name));
    public object? GetData(string name) => m_Datas.GetValueOrDefault(Checked(name));

    /// <summary>A value type must have been stored, and as exactly that type.</summary>
    public T GetData<T>(string name) => (T)GetData(name)!;

    public void SetData(string name, object? data) => m_Datas[Checked(name)] = data;
    public void SetData<T>(string name, T data) => SetData(name, (object?)data);
    public bool RemoveData(string name) => m_Datas.Remove(Checked(name));

    protected void Register(IFsmState<TOwner, TId> state)
    {
        if (state is null) throw new InvalidOperationException(InvalidStates);
        if (!m_States.TryAdd(state.Id, state)) throw new InvalidOperationException($"FSM '{Name}' state '{state.Id}' is already exist.");
        state.OnInit(this);
    }

    /// <summary>The plain update, whatever a subclass made of <see cref="Update"/>.</summary>
    protected void Advance(float elapseSeconds, float realElapseSeconds)
    {
        if (CurrentState is not { } state) return;
        CurrentStateTime += elapseSeconds;
        state.OnUpdate(this, elapseSeconds, realElapseSeconds);
    }

    private static string Checked(string name) => string.IsNullOrEmpty(name) ? throw new InvalidOperationException("Data name is invalid.") : name;

    private void Enter(IFsmState<TOwner, TId> state)
    {
        CurrentStateTime = 0;
        CurrentState = state;
        state.OnEnter(this);
    }
}
