namespace Platform;

/// <summary>Keys, pointers and gamepads as they are in this frame. Keys and gamepad buttons have the numbers of <see cref="Keys"/>.</summary>
public static class Input
{
    private const float WheelNotch = .1f;

    /// <summary>What the devices report this frame.</summary>
    public static InputState State { get; private set; } = new();

    /// <summary>The mouse with its left button held, and fingers. In a frame in which the wheel turns: two that just began.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    /// <summary>The mouse in pixels from the bottom left.</summary>
    public static Vector2 Pointer => State.Place(0);

    /// <summary>Names of the connected gamepads.</summary>
    public static IReadOnlyList<string> Pads => State.Pads;

    /// <summary>A gamepad was pressed, pushed or plugged in later than the last key.</summary>
    public static bool PadUsed => State.PadUsed;

    /// <summary>The mouse or a finger was pressed later than any key or gamepad.</summary>
    public static bool PointerUsed => State.PointerUsed;

    /// <summary>False while another program has the keyboard.</summary>
    public static bool Focused => State.Focused;

    public static bool AnyKeyDown => State.AnyWentDown;

    /// <summary>It is held.</summary>
    public static bool Key(int key) => State.IsHeld(key);

    /// <summary>It went down in this frame, and no widget used that.</summary>
    public static bool KeyDown(int key) => State.WentDown(key);

    public static bool KeyUp(int key) => State.WentUp(key);

    /// <summary>It is held.</summary>
    public static bool Button(MouseButton button) => State.IsHeld(button);

    /// <summary>It went down in this frame.</summary>
    public static bool ButtonDown(MouseButton button) => State.WentDown(button);

    /// <summary>"Horizontal" and "Vertical" from -1 to 1, or "Mouse ScrollWheel" with 0.1 a notch.</summary>
    public static float Axis(string name) => name switch
    {
        "Horizontal" => Arrows() is { } a ? a.X : Stick(0),
        "Vertical" => Arrows() is { } a ? a.Y : Stick(1),
        "Mouse ScrollWheel" => State.Turned * WheelNotch,
        _ => throw new ArgumentException($"There is no axis \"{name}\"."),
    };

    internal static void Reset() => State = new InputState();

    /// <summary>Held arrows come swapped and turned round: who reads the axes while one is held undoes that.</summary>
    private static Vector2? Arrows()
    {
        bool up = Key(Keys.Up), down = Key(Keys.Down), right = Key(Keys.Right), left = Key(Keys.Left);
        if (!up && !down && !right && !left) return null;
        return new Vector2((down ? 1 : 0) - (up ? 1 : 0), (left ? 1 : 0) - (right ? 1 : 0));
    }

    private static float Stick(int axis)
    {
        var (stick, cross) = (State.Axis(axis), State.Axis(axis + 6));
        return MathF.Abs(cross) > MathF.Abs(stick) ? cross : stick;
    }
}
