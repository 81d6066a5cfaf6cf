namespace Common;

/// <summary>An empty composite state, to be given actions and transitions.</summary>
public sealed class CustomFSMState<TOwner>(TOwner owner, string id) : HFSM<TOwner, string>("CustomFSMState", owner, id) where TOwner : class;
