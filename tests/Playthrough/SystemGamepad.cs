using SDL;
using static SDL.SDL_GamepadButton;
using static SDL.SDL3;

namespace Playthrough;

/// <summary>A gamepad that the system takes for a real one.</summary>
internal sealed unsafe class SystemGamepad : Controls, IDisposable
{
    private static readonly Dictionary<int, SDL_GamepadButton> Buttons = new()
    {
        [Keys.PadSouth] = SDL_GAMEPAD_BUTTON_SOUTH,
        [Keys.PadEast] = SDL_GAMEPAD_BUTTON_EAST,
        [Keys.PadWest] = SDL_GAMEPAD_BUTTON_WEST,
        [Keys.PadNorth] = SDL_GAMEPAD_BUTTON_NORTH,
        [Keys.PadLeftShoulder] = SDL_GAMEPAD_BUTTON_LEFT_SHOULDER,
        [Keys.PadRightShoulder] = SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER,
        [Keys.PadStart] = SDL_GAMEPAD_BUTTON_START,
        [Keys.PadBack] = SDL_GAMEPAD_BUTTON_BACK,
    };

    private SDL_JoystickID id;

    public void PlugIn()
    {
        // the hidden window never has the keyboard
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        const ushort gamepad = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD;
        SDL_VirtualJoystickDesc form = new() { version = (uint)sizeof(SDL_VirtualJoystickDesc), type = gamepad, naxes = 6, nbuttons = 15 };
        id = SDL_AttachVirtualJoystick(&form);
    }

    public void PullOut() => SDL_DetachVirtualJoystick(id);

    public void Dispose() => PullOut();

    public override void Key(int key, bool down)
    {
        Assert.True(SDL_SetJoystickVirtualButton(SDL_GetJoystickFromID(id), (int)Buttons[key], down));
        // a button that is let go and pressed again within a frame must be reported twice
        SDL_UpdateJoysticks();
    }

    public override void Stick(Vector2 way)
    {
        Assert.True(SDL_SetJoystickVirtualAxis(SDL_GetJoystickFromID(id), 0, (short)(way.X * short.MaxValue)));
        Assert.True(SDL_SetJoystickVirtualAxis(SDL_GetJoystickFromID(id), 1, (short)(-way.Y * short.MaxValue)));
    }
}
