using EngineMessages;

namespace HV;

/// <summary>Keys and gamepad buttons.</summary>
public sealed class KeyboardInputSystem : Component
{
    /// <summary>The keys serve attack, else defence.</summary>
    public bool Offensive { get; set; } = true;

    public void UpdateKeyboardEvents() { }
    public void FetchEvents(InputData step) { }
    public void ResetButton() { }
}
