using SDL;
using static SDL.SDL3;

namespace Platform.Desktop;

/// <summary>All connected gamepads; they come and go at any time, and each of them plays.</summary>
internal sealed unsafe class SdlPads
{
    private const float DeadZone = .2f;

    private readonly List<SdlPad> pads = [];

    public SdlPads()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_GAMEPAD)) Log.Warn($"Gamepads can't be used: {SDL_GetError()}");
    }

    /// <summary>One was plugged in; those that are there at the start are reported too.</summary>
    public void Add(SDL_JoystickID id, InputState state)
    {
        if (pads.Exists(p => p.Id == id)) return;
        var device = SDL_OpenGamepad(id);
        if (device == null)
        {
            Log.Warn($"A gamepad can't be used: {SDL_GetError()}");
            return;
        }
        pads.Add(new SdlPad(id, device));
        List(state);
    }

    public void Remove(SDL_JoystickID id, InputState state)
    {
        if (pads.Find(p => p.Id == id) is not { } pad) return;
        pads.Remove(pad);
        pad.Close(state);
        List(state);
    }

    public void Button(in SDL_GamepadButtonEvent e, InputState state)
    {
        var id = e.which;
        var key = SdlKeys.Number((SDL_GamepadButton)e.button);
        if (key == 0) return;
        foreach (var pad in pads)
            if (pad.Id == id) pad.Press(key, e.down, state);
    }

    /// <summary>Of several gamepads the stick that is pushed farthest counts.</summary>
    public void ReadAxes(InputState state)
    {
        Vector2 left = default, right = default, triggers = default, cross = default;
        foreach (var pad in pads)
        {
            left = Farther(left, Push(pad.LeftStick));
            right = Farther(right, Push(pad.RightStick));
            triggers = Farther(triggers, pad.Triggers);
            cross = Farther(cross, pad.Cross);
        }
        Report(0, left);
        Report(2, right);
        Report(4, triggers);
        Report(6, cross);

        void Report(int axis, Vector2 value)
        {
            state.PadAxis(axis, value.X);
            state.PadAxis(axis + 1, value.Y);
        }
    }

    /// <summary>A resting stick gives nothing, and from there on the push grows evenly to one.</summary>
    internal static Vector2 Push(Vector2 stick)
    {
        var length = stick.Length();
        return length <= DeadZone ? Vector2.Zero : stick * (MathF.Min(1, (length - DeadZone) / (1 - DeadZone)) / length);
    }

    private static Vector2 Farther(Vector2 a, Vector2 b) => b.LengthSquared() > a.LengthSquared() ? b : a;

    private void List(InputState state) => state.Pads = [.. pads.Select(p => p.Name)];
}
