namespace HV;

public sealed partial class TestSample
{
    private AIMatchState _currentState;

    public AIMatchState PreviousState { get; private set; }

    public AIMatchStateChangeEvent StateChangeEvent { get; set; } = new();

    /// <summary>Setting the present state again changes nothing.</summary>
    public AIMatchState CurrentState
    {
        get => _currentState;
        private set
        {
            if (_currentState == value) return;
            (PreviousState, _currentState) = (_currentState, value);
            StateChangeEvent.Invoke(PreviousState, value);
        }
    }

    public void Pause() => CurrentState = AIMatchState.Pause;

    public void Resume()
    {
        if (CurrentState == AIMatchState.Pause) CurrentState = PreviousState;
    }
}
