using EngineMessages;

namespace HV;

/// <summary>Buttons and a stick on the screen.</summary>
public sealed class TouchInputSystem : Component
{
    /// <summary>The buttons serve attack, else defence.</summary>
    public bool Offensive { get; set; } = true;

    public void InitButtonTexts(Func<string, string> loader) { }
    public void ChangeJoystickType(int index) { }

    /// <summary>Adds the pending events and always the two axes of the stick.</summary>
    public void FetchEvents(InputData step)
    {
        step.Events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal });
        step.Events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical });
    }

    public void ResetButton(bool skipSprintBtn) { }
    public void ShowSinglePass(bool show) { }
    public void ShowSaveButton(bool show) { }
}
