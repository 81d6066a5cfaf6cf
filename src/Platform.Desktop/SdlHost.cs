/*
 * Turns SDL's event queue into calls on the game's InputState, and gives access to the window's
 * size, refresh rate, clipboard, full screen and text input. Pump drains the queue through Handle,
 * which sends keys to Key, mouse and gamepad events to their own objects, and window events to the
 * input state or the Loop; after that it reads the gamepads' axes. The table of pressed keys is
 * shared by Key and LetGo, so that a key still down when the window loses the keyboard is released
 * there.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Platform.Desktop;

/// <summary>The game's window as its player sees it: size, text input, clipboard, and everything that the devices report.</summary>
public sealed unsafe class SdlHost : IHost
{
    // smaller, nothing can be read
    private const int LeastWidth = 640, LeastHeight = 360;

    private readonly SdlWindow window;
    private readonly SdlPads pads = new();
    private readonly SdlMouse mouse;

    // a key is released under the number that it was pressed with, whatever the keyboard layout has become
    private readonly int[] pressed = new int[(int)SDL_Scancode.SDL_SCANCODE_COUNT];

    /// <summary>
    /// The last state told to Loop.Pause; while it is set, Pump waits for events instead of only
    /// polling.
    /// </summary>
    private bool minimised;

    public SdlHost(SdlWindow window)
    {
        this.window = window;
        mouse = new SdlMouse(window);
        // The limit is in the system's units, hence the scale: at 1.5 the window can't get smaller
        // than 960 x 540.
        SDL_SetWindowMinimumSize(window.Handle, (int)(LeastWidth * window.Scale), (int)(LeastHeight * window.Scale));
    }

    public RectInt Window => new(0, 0, window.Size.Width, window.Size.Height);

    public float RefreshHz
    {
        get
        {
            // The mode is null when SDL can't tell it, and its rate is 0 when unknown; both give
            // 60, so callers never get zero.
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window.Handle));
            return mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
        }
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool FullScreen
    {
        // Asked of the window each time and not remembered, so a change that the system made
        // counts too.
        get => (SDL_GetWindowFlags(window.Handle) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(window.Handle, value);
    }

    public void Pump(InputState state)
    {
        // nobody looks: ten frames a second keep everything going
        if (minimised) SDL_WaitEventTimeout(null, 100);
        // The wait above took no event out of the queue, so the one that ended it is still handled
        // here.
        SDL_Event e;
        while (SDL_PollEvent(&e)) Handle(e, state);
        // After the events, so that a gamepad added or removed by them is already counted or gone.
        pads.ReadAxes(state);
    }

    public void TextInput(bool on, RectInt caret)
    {
        if (on)
        {
            var density = SDL_GetWindowPixelDensity(window.Handle);
            // The caret is measured from the bottom in pixels, SDL's area from the top in its own
            // units. In a window 1080 pixels high, a caret at Y 100 and 30 high has its top at
            // 950, which is 475 at a density of 2.
            var top = window.Size.Height - caret.Y - caret.Height;
            int Points(float pixels) => (int)(pixels / density);
            var place = new SDL_Rect { x = Points(caret.X), y = Points(top), w = Points(caret.Width), h = Points(caret.Height) };
            SDL_SetTextInputArea(window.Handle, &place, 0);
        }
        // The area above follows the caret on each call, but input starts or stops only on a
        // change.
        if (on == SDL_TextInputActive(window.Handle)) return;
        if (on) SDL_StartTextInput(window.Handle);
        else SDL_StopTextInput(window.Handle);
    }

    private void Handle(in SDL_Event e, InputState state)
    {
        switch (e.Type)
        {
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP: Key(e.key, state); break;
            case SDL_EVENT_TEXT_INPUT: state.Text(e.text.GetText() ?? ""); break;
            case SDL_EVENT_TEXT_EDITING: state.Compose(e.edit.GetText() ?? ""); break;
            case SDL_EVENT_MOUSE_MOTION: mouse.Move(e.motion, state); break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP: mouse.Press(e.button, state); break;
            case SDL_EVENT_MOUSE_WHEEL: state.Wheel(new Vector2(e.wheel.x, e.wheel.y)); break;
            case SDL_EVENT_WINDOW_MOUSE_LEAVE: mouse.Leave(state); break;
            case SDL_EVENT_GAMEPAD_ADDED: pads.Add(e.gdevice.which, state); break;
            case SDL_EVENT_GAMEPAD_REMOVED: pads.Remove(e.gdevice.which, state); break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP:
                mouse.Hide();
                pads.Button(e.gbutton, state);
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED: state.Focused = true; break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                state.Focused = false;
                LetGo(state);
                break;
            case SDL_EVENT_WINDOW_MINIMIZED: Minimise(true); break;
            case SDL_EVENT_WINDOW_RESTORED: Minimise(false); break;
            case SDL_EVENT_LOW_MEMORY: Loop.ReportLowMemory(); break;
            case SDL_EVENT_QUIT: Loop.Quit(); break;
        }
    }

    private void Key(in SDL_KeyboardEvent e, InputState state)
    {
        // Only the first press switches; the repeats of a held key would flip the window back and
        // forth.
        if (e.down && !e.repeat && IsFullScreenKey(e))
        {
            FullScreen = !FullScreen;
            return;
        }
        // A reference into the table, so that the assignments below are kept for the key's next
        // event.
        ref var number = ref pressed[(int)e.scancode];
        // Looked up on the first press only; repeats and the release reuse it. A key pressed as 97
        // is released as 97, even if the layout changed in between.
        if (e.down && number == 0) number = SdlKeys.Number(e.key);
        // Either the key has no number, or this is a release that LetGo has already reported.
        if (number == 0) return;
        mouse.Hide();
        state.Key(number, e.down);
        if (!e.down) number = 0;
    }

    /// <summary>A window that was only made smaller is restored too.</summary>
    private void Minimise(bool value)
    {
        if (minimised == value) return;
        minimised = value;
        Loop.Pause(value);
    }

    /// <summary>
    /// Either Alt key will do. Enter on the number pad has a code of its own and doesn't count.
    /// </summary>
    private static bool IsFullScreenKey(in SDL_KeyboardEvent e) =>
        e.key == SDL_Keycode.SDLK_F11 || e.key == SDL_Keycode.SDLK_RETURN && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    /// <summary>Another window has the keyboard: releases would go there.</summary>
    private void LetGo(InputState state)
    {
        // By reference, because each entry must be cleared: a later release then finds 0 and isn't
        // reported again.
        foreach (ref var number in pressed.AsSpan())
        {
            if (number != 0) state.Key(number, false);
            number = 0;
        }
        mouse.LetGo(state);
    }
}
