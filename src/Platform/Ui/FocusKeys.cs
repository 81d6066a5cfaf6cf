namespace Platform;

/// <summary>Moves the focus and presses its control by keys and gamepads.</summary>
internal static class FocusKeys
{
    private const float FirstRepeat = .35f, NextRepeat = .09f;
    private const float StickReach = .5f;

    /// <summary>Two presses within this time are one movement of the hand, as with the mouse.</summary>
    private const double DoublePressSeconds = .4;

    private static Vector2 held;
    private static double next;

    // an arrow that is still held from playing or typing leads nowhere until it was let go
    private static bool steering;

    private static PointerRouter? presser;
    private static Selectable? pressed;

    private static SceneObject? pressedIn;
    private static double pressedAt = double.MinValue;

    static FocusKeys() => Loop.OnReset(static () =>
    {
        (held, next, steering, presser, pressed) = (Vector2.Zero, 0, false, null, null);
        (pressedIn, pressedAt) = (null, double.MinValue);
    });

    public static void Step()
    {
        // who plays with keys wants to see the ring in the pause that follows
        if (Focus.Blocked && Direction(Input.State) != Vector2.Zero) Focus.Visible = true;
        if (Focus.Visible && !Focus.Blocked) Focus.Ensure();
        Focus.ShowMark();
        var direction = Direction(Input.State);
        if (direction == Vector2.Zero || Focus.Blocked || InputField.Typing != null)
        {
            (held, steering) = (Vector2.Zero, direction != Vector2.Zero);
            return;
        }
        if (steering) return;
        if (direction == held && Clock.Real < next) return;
        next = Clock.Real + (direction == held ? NextRepeat : FirstRepeat);
        held = direction;
        Focus.Move(direction);
    }

    public static void Handle(InputEvent e)
    {
        if (e is { Kind: InputKind.KeyDown, Code: Keys.Enter or Keys.PadSouth }) Focus.TakeOver(toPress: true);
        // an arrow shows the ring by itself, in place of its first step
        if (e is { Kind: InputKind.KeyDown, Code: < Keys.Up or >= Keys.Pad }) Focus.Visible = true;
        if (e is { Kind: InputKind.KeyDown, Code: Keys.Escape or Keys.PadEast } && Dropdown.Opened is { } list)
        {
            Input.State.Use(e.Code);
            list.Hide();
        }
        if (e.Code is not (Keys.Enter or Keys.PadSouth)) return;
        if (e.Kind == InputKind.KeyUp) Release();
        else if (e.Kind == InputKind.KeyDown && Input.State.WentDown(e.Code) && !Focus.Blocked && Focus.Ensure() is { } control)
        {
            if (control.Usable) Press(control, e.Code);
            // the ring stays on a button that was locked by its own press, and it says why
            else if (control is Button) Pointer().Forward<IPointerClick>(control.Owner);
        }
    }

    /// <summary>Clicks a control as the mouse would.</summary>
    public static void Click(Selectable? control)
    {
        if (control is not { Usable: true }) return;
        Pointer().Forward<IPointerDown>(control.Owner);
        Pointer().Forward<IPointerUp>(control.Owner);
        Pointer().Forward<IPointerClick>(control.Owner);
    }

    private static void Press(Selectable control, int key)
    {
        // the same press must not also close the window
        Input.State.Use(key);
        if (UiInput.IsBlind(isSecond: Clock.Real - pressedAt < DoublePressSeconds, pressedIn)) return;
        (pressedIn, pressedAt) = (Focus.Scope, Clock.Real);
        // two keys may be held at once
        if (pressed.Alive()) Pointer().Forward<IPointerUp>(pressed.Owner);
        pressed = control;
        Pointer().Forward<IPointerDown>(control.Owner);
    }

    private static void Release()
    {
        var control = pressed;
        pressed = null;
        if (!control.Alive()) return;
        Pointer().Forward<IPointerUp>(control.Owner);
        // a window may have come over it while the key was held
        if (control.Usable && Focus.IsInScope(control)) Pointer().Forward<IPointerClick>(control.Owner);
    }

    private static Pointer Pointer() => (presser ??= new PointerRouter(-1)).Pointer;

    private static Vector2 Direction(InputState s)
    {
        var x = Way(s, Keys.Right, Keys.Left, 0);
        var y = Way(s, Keys.Up, Keys.Down, 1);
        return MathF.Abs(x) >= MathF.Abs(y) ? new Vector2(MathF.Sign(x), 0) : new Vector2(0, MathF.Sign(y));
    }

    private static float Way(InputState s, int more, int less, int axis)
    {
        // a tap may begin and end within one frame
        var keys = (s.IsHeld(more) || s.WentDown(more) ? 1 : 0) - (s.IsHeld(less) || s.WentDown(less) ? 1 : 0);
        if (keys != 0) return keys;
        var stick = MathF.Abs(s.Axis(axis)) > MathF.Abs(s.Axis(axis + 6)) ? s.Axis(axis) : s.Axis(axis + 6);
        return MathF.Abs(stick) >= StickReach ? stick : 0;
    }
}
