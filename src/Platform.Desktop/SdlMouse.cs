using SDL;
using static SDL.SDL3;

namespace Platform.Desktop;

/// <summary>The mouse as the finger that it stands for; its left button touches.</summary>
internal sealed unsafe class SdlMouse(SdlWindow window)
{
    private const int Finger = 0;
    private static readonly Vector2 Nowhere = new(-1, -1);

    private bool touching, hidden;

    public void Move(in SDL_MouseMotionEvent e, InputState state)
    {
        Show();
        state.Move(Finger, Pixel(e.x, e.y));
    }

    /// <summary>Keys or a gamepad play: the arrow is out of the way until the mouse moves.</summary>
    public void Hide()
    {
        if (!hidden) SDL_HideCursor();
        hidden = true;
    }

    public void Press(in SDL_MouseButtonEvent e, InputState state)
    {
        if (e.button == SDL_BUTTON_RIGHT) state.Click(MouseButton.Right, e.down);
        if (e.button == SDL_BUTTON_MIDDLE) state.Click(MouseButton.Wheel, e.down);
        if (e.button != SDL_BUTTON_LEFT || e.down == touching) return;
        touching = e.down;
        Show();
        state.Move(Finger, Pixel(e.x, e.y));
        state.Press(Finger, touching, isSecond: e.clicks == 2);
    }

    /// <summary>It left the window; with a pressed button the drag goes on outside.</summary>
    public void Leave(InputState state)
    {
        if (!touching) state.Move(Finger, Nowhere);
    }

    /// <summary>Ends a press without a click.</summary>
    public void LetGo(InputState state)
    {
        foreach (var button in Enum.GetValues<MouseButton>()) state.Click(button, false);
        if (!touching) return;
        touching = false;
        state.Move(Finger, Nowhere);
        state.Press(Finger, false);
    }

    private void Show()
    {
        if (hidden) SDL_ShowCursor();
        hidden = false;
    }

    /// <summary>From the system's units, y down, to pixels from the bottom left.</summary>
    private Vector2 Pixel(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window.Handle);
        return new Vector2(x * density, window.Size.Height - 1 - y * density);
    }
}
