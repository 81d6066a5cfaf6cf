using EngineMessages;

namespace HV;

/// <summary>Sees the user's input, and may change it, before the engine gets it.</summary>
public interface InputListener
{
    void HandleInput(InputData input);
}
