/*
 * Wraps one opened gamepad: sticks, triggers and cross are read from the device whenever they are
 * asked for, while buttons come as events through Press. Close releases the keys still held and
 * gives the device back, so nothing may be read after it.
 */
using SDL;
using static SDL.SDL_GamepadAxis;
using static SDL.SDL_GamepadButton;
using static SDL.SDL3;

namespace Platform.Desktop;

/// <summary>One connected gamepad. Up and right are positive.</summary>
internal sealed unsafe class SdlPad(SDL_JoystickID id, SDL_Gamepad* device)
{
    private readonly HashSet<int> held = [];

    public SDL_JoystickID Id => id;
    public string Name { get; } = SDL_GetGamepadName(device) ?? "";

    public Vector2 LeftStick => new(Axis(SDL_GAMEPAD_AXIS_LEFTX), -Axis(SDL_GAMEPAD_AXIS_LEFTY));
    public Vector2 RightStick => new(Axis(SDL_GAMEPAD_AXIS_RIGHTX), -Axis(SDL_GAMEPAD_AXIS_RIGHTY));
    public Vector2 Triggers => new(Axis(SDL_GAMEPAD_AXIS_LEFT_TRIGGER), Axis(SDL_GAMEPAD_AXIS_RIGHT_TRIGGER));

    public Vector2 Cross => new(
        Part(SDL_GAMEPAD_BUTTON_DPAD_RIGHT) - Part(SDL_GAMEPAD_BUTTON_DPAD_LEFT),
        Part(SDL_GAMEPAD_BUTTON_DPAD_UP) - Part(SDL_GAMEPAD_BUTTON_DPAD_DOWN));

    public void Press(int key, bool down, InputState state)
    {
        // Add and Remove return false when nothing changes, so a repeated press or a release
        // without a press isn't reported.
        if (down ? held.Add(key) : held.Remove(key)) state.Key(key, down);
    }

    /// <summary>It was unplugged: nothing stays pressed.</summary>
    public void Close(InputState state)
    {
        foreach (var key in held) state.Key(key, false);
        SDL_CloseGamepad(device);
    }

    /// <summary>
    /// SDL's range is -32768 to 32767, so the lowest value would come out just below -1.
    /// </summary>
    private float Axis(SDL_GamepadAxis axis) => Math.Max(-1, SDL_GetGamepadAxis(device, axis) / 32767f);
    private int Part(SDL_GamepadButton button) => SDL_GetGamepadButton(device, button) ? 1 : 0;
}
