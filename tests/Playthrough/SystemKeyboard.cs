using SDL;
using static SDL.SDL_Keycode;

namespace Playthrough;

/// <summary>Keys that come as the system's events.</summary>
internal sealed unsafe class SystemKeyboard : Controls
{
    public override void Key(int key, bool down)
    {
        var code = key switch { Keys.Up => SDLK_UP, Keys.Down => SDLK_DOWN, Keys.Left => SDLK_LEFT, Keys.Right => SDLK_RIGHT, _ => (SDL_Keycode)key };
        var type = down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP;
        SDL_Event e = new() { key = new() { type = type, scancode = SDL3.SDL_GetScancodeFromKey(code, null), key = code, down = down } };
        Assert.True(SDL3.SDL_PushEvent(&e));
    }

    public override void Stick(Vector2 way) => throw new InvalidOperationException("A keyboard has no stick.");
}
