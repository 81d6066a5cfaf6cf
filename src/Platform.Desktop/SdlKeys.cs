/*
 * Translates SDL's keycodes and gamepad buttons to the game's key numbers, by two switches without
 * state; SdlHost and SdlPads drop whatever comes out as 0.
 */
using SDL;
using static SDL.SDL_GamepadButton;
using static SDL.SDL_Keycode;

namespace Platform.Desktop;

/// <summary>From the system's keys and buttons to the numbers of <see cref="Keys"/>; 0 for those that have none.</summary>
internal static class SdlKeys
{
    private static readonly bool IsMac = OperatingSystem.IsMacOS();

    /// <summary>
    /// The first arm passes codes 1 to 255 on unchanged, so the A key stays 97. Higher codes need
    /// an arm of their own or end as 0. F1 to F12 are one run in SDL and must be one in Keys too:
    /// F3 becomes Keys.F1 + 2.
    /// </summary>
    public static int Number(SDL_Keycode key) => key switch
    {
        // above, the numbers of letters would meet those of other keys
        > 0 and < (SDL_Keycode)256 => (int)key,
        SDLK_KP_ENTER => Keys.Enter,
        SDLK_UP => Keys.Up,
        SDLK_DOWN => Keys.Down,
        SDLK_RIGHT => Keys.Right,
        SDLK_LEFT => Keys.Left,
        SDLK_HOME => Keys.Home,
        SDLK_END => Keys.End,
        >= SDLK_F1 and <= SDLK_F12 => Keys.F1 + (int)(key - SDLK_F1),
        SDLK_RSHIFT => Keys.RightShift,
        SDLK_LSHIFT => Keys.LeftShift,
        SDLK_RCTRL => Keys.RightControl,
        SDLK_LCTRL => Keys.LeftControl,
        SDLK_RALT => Keys.RightAlt,
        SDLK_LALT => Keys.LeftAlt,
        SDLK_RGUI => IsMac ? Keys.RightCommand : Keys.RightWindows,
        SDLK_LGUI => IsMac ? Keys.LeftCommand : Keys.LeftWindows,
        SDLK_MODE => Keys.AltGr,
        _ => 0,
    };

    /// <summary>
    /// Buttons go by their place, not their label. The cross has no arm, so its presses are dropped
    /// as keys; SdlPad.Cross reads it as a pair of axes instead.
    /// </summary>
    public static int Number(SDL_GamepadButton button) => button switch
    {
        SDL_GAMEPAD_BUTTON_SOUTH => Keys.PadSouth,
        SDL_GAMEPAD_BUTTON_EAST => Keys.PadEast,
        SDL_GAMEPAD_BUTTON_WEST => Keys.PadWest,
        SDL_GAMEPAD_BUTTON_NORTH => Keys.PadNorth,
        SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => Keys.PadLeftShoulder,
        SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => Keys.PadRightShoulder,
        SDL_GAMEPAD_BUTTON_BACK => Keys.PadBack,
        SDL_GAMEPAD_BUTTON_START => Keys.PadStart,
        SDL_GAMEPAD_BUTTON_LEFT_STICK => Keys.PadLeftStick,
        SDL_GAMEPAD_BUTTON_RIGHT_STICK => Keys.PadRightStick,
        _ => 0,
    };
}
