using EngineMessages;

namespace HV;

public sealed partial class TouchInputSystem
{
    private const int SprintButton = 0, PressButton = 2;

    /// <summary>A hand that holds the stick can't reach the buttons on the screen: it presses two of them with the mouse's other buttons.</summary>
    private static readonly (MouseButton Button, int Pressed)[] MouseButtons = [(MouseButton.Right, 3), (MouseButton.Wheel, 1)];

    private readonly TouchInput[] touchInputs =
    [
        new(InputFunction.Sprint, InputFunction.Sprint, InputFunction.Sprint, InputFunction.Sprint),
        new(InputFunction.Shot, InputFunction.Sliding, InputFunction.Shot, InputFunction.Sliding),
        new(InputFunction.Longpass, InputFunction.Pressure, InputFunction.Longpass, InputFunction.Pressure),
        new(InputFunction.Shortpass, InputFunction.Switch, InputFunction.Highpass, InputFunction.Switch),
    ];

    private readonly bool[] pressedByMouse = new bool[MouseButtons.Length];

    private bool sprintsByStick;

    /// <summary>The held button that the finger came from, and the one that it pressed by sliding onto it.</summary>
    private (int From, int Onto)? slide;

    public void OnPointerDown(int i)
    {
        var button = touchInputs[i];
        if (_Offensive && !button.offensive && button.nor_off != button.nor_def && Clock.Now - button.Since < KeyboardInputSystem.Hammering) return;
        (button.keyDown, button.keyExiting, button.offensive, button.Since) = (true, false, _Offensive, Clock.Now);
        Tell(InputEventType.KeyDown, button.Pressed);
    }

    public void OnPointerUp(int i)
    {
        var button = touchInputs[i];
        if (!button.keyDown) return;
        Tell(InputEventType.KeyUp, button.keyExiting ? button.Extended : button.Pressed);
        button.keyDown = false;
        // only the button on which a finger came down hears that it is lifted
        if (slide is not { } slid || slid.From != i) return;
        slide = null;
        OnPointerUp(slid.Onto);
    }

    /// <summary>A finger that slides off the short pass makes a high one of it.</summary>
    public void OnPointerExit(int i)
    {
        var button = touchInputs[i];
        if (!button.keyDown || button.keyExiting || button.Pressed == button.Extended) return;
        button.keyExiting = true;
        Tell(InputEventType.KeyUp, button.Pressed);
        Tell(InputEventType.KeyDown, button.Extended);
    }

    /// <summary>A pointer that holds no button only passes over.</summary>
    public void OnPointerEnter(int i)
    {
        var from = Array.FindIndex(touchInputs, static button => button.keyDown);
        if (from < 0 || touchInputs[i].keyDown) return;
        slide = (from, i);
        OnPointerPress(i);
    }

    /// <summary>Pressing begins also when a finger slides onto the button.</summary>
    public void OnPointerPress(int i)
    {
        if (touchInputs[i].keyDown || _Offensive || touchInputs[i].nor_def != InputFunction.Pressure) return;
        Log.Info("OnPointerPress");
        OnPointerDown(i);
    }

    /// <summary>Who pushes the stick far holds the sprint with it.</summary>
    private void SprintByStick()
    {
        if (joystick.PushedFar && !touchInputs[SprintButton].keyDown)
        {
            sprintsByStick = true;
            OnPointerDown(SprintButton);
        }
        else if (!joystick.PushedFar && sprintsByStick)
        {
            sprintsByStick = false;
            OnPointerUp(SprintButton);
        }
    }

    private void PressByMouse()
    {
        foreach (var (n, (button, i)) in MouseButtons.Index())
        {
            if (Input.ButtonDown(button) && DeviceWatch.Playing && !touchInputs[i].keyDown)
            {
                pressedByMouse[n] = true;
                OnPointerDown(i);
            }
            if (!pressedByMouse[n] || Input.Button(button)) continue;
            pressedByMouse[n] = false;
            OnPointerUp(i);
        }
    }

    public void ResetButton(bool skipSprintBtn)
    {
        for (var i = skipSprintBtn ? 1 : 0; i < touchInputs.Length; i++) OnPointerUp(i);
    }
}
