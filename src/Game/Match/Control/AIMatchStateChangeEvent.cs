namespace HV;

/// <summary>Raised with the old and the new state of the match controller.</summary>
public sealed class AIMatchStateChangeEvent : EventBase
{
    public void Invoke(AIMatchState from, AIMatchState to) =>
        Raise((from, to), static (listener, change) => ((Action<AIMatchState, AIMatchState>)listener)(change.from, change.to));

    public static AIMatchStateChangeEvent operator +(AIMatchStateChangeEvent raised, Action<AIMatchState, AIMatchState> listener)
    {
        raised.AddListener(listener);
        return raised;
    }
}
