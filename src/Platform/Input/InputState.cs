namespace Platform;

/// <summary>What the devices report; hosts feed it, <see cref="Input"/> and the UI read it.</summary>
public sealed class InputState
{
    // a worn stick that rests off its middle is not being used
    private const float Pushed = .5f;

    private readonly HashSet<int> held = [], down = [], up = [];
    private readonly HashSet<MouseButton> heldButtons = [], clickedButtons = [];
    private readonly Dictionary<int, Vector2> fingers = [];
    private readonly float[] axes = new float[8];
    private readonly TouchList touches = new();

    /// <summary>Names of the connected gamepads.</summary>
    public string[] Pads
    {
        get;
        set
        {
            if (value.Length > field.Length) PadUsed = true;
            else if (value.Length == 0) PadUsed = false;
            field = value;
        }
    } = [];

    internal bool PadUsed { get; private set; }
    internal bool PointerUsed { get; private set; }

    /// <summary>The window has the keyboard.</summary>
    public bool Focused { get; set; } = true;

    /// <summary>Everything of this frame in order, so that a quick press and release isn't lost.</summary>
    internal List<InputEvent> Events { get; } = [];

    /// <summary>Keys and gamepad buttons. A key reported down again while it is held repeats.</summary>
    public void Key(int key, bool isDown)
    {
        Events.Add(new InputEvent(isDown ? InputKind.KeyDown : InputKind.KeyUp, key, With: HeldModifiers()));
        if (isDown) (PadUsed, PointerUsed) = (key >= Keys.Pad, false);
        if (isDown && held.Add(key)) down.Add(key);
        if (!isDown && held.Remove(key)) up.Add(key);
    }

    /// <summary>Finger 0 is the mouse. Pixels from the bottom left.</summary>
    public void Move(int finger, Vector2 position)
    {
        fingers[finger] = position;
        touches.Move(finger, position);
        Events.Add(new InputEvent(InputKind.Move, finger, position));
    }

    /// <param name="isSecond">The system takes it for the second half of a double click.</param>
    public void Press(int finger, bool isDown, bool isSecond = false)
    {
        PointerUsed |= isDown;
        if (isDown) touches.Press(finger, Place(finger));
        else touches.Release(finger);
        Events.Add(new InputEvent(isDown ? InputKind.Press : InputKind.Release, finger, Place(finger), IsSecond: isSecond));
    }

    /// <summary>No widget and no key binding knows of these buttons.</summary>
    public void Click(MouseButton button, bool isDown)
    {
        PointerUsed |= isDown;
        if (isDown && heldButtons.Add(button)) clickedButtons.Add(button);
        if (!isDown) heldButtons.Remove(button);
    }

    /// <summary>Notches; up and right are positive.</summary>
    public void Wheel(Vector2 notches)
    {
        Turned += notches.Y;
        touches.Wheel(Place(0));
        Events.Add(new InputEvent(InputKind.Wheel, 0, notches));
    }

    public void Text(string text) => Events.Add(new InputEvent(InputKind.Text, Text: text));

    /// <summary>Unfinished text of a composition window.</summary>
    public void Compose(string text) => Events.Add(new InputEvent(InputKind.Compose, Text: text));

    /// <summary>
    /// From -1 to 1, right and up positive: 0 and 1 are the left stick, 2 and 3 the right one, 4 and 5 the triggers, 6 and 7 the
    /// direction pad.
    /// </summary>
    public void PadAxis(int axis, float value)
    {
        if (MathF.Abs(value) >= Pushed && MathF.Abs(axes[axis]) < Pushed) (PadUsed, PointerUsed) = (true, false);
        axes[axis] = value;
    }

    internal IReadOnlyList<Touch> Touches => touches.Now;

    /// <summary>Notches of the wheel in this frame.</summary>
    internal float Turned { get; private set; }

    internal Vector2 Place(int finger) => fingers.GetValueOrDefault(finger);
    internal float Axis(int axis) => axes[axis];
    internal bool IsHeld(int key) => held.Contains(key);

    /// <summary>Went down this frame and was not used by the UI.</summary>
    internal bool WentDown(int key) => down.Contains(key);

    internal bool IsHeld(MouseButton button) => heldButtons.Contains(button);
    internal bool WentDown(MouseButton button) => clickedButtons.Contains(button);
    internal bool WentUp(int key) => up.Contains(key);
    internal bool AnyWentDown => down.Count > 0;

    /// <summary>The UI used this press: nobody else sees it go down.</summary>
    internal void Use(int key) => down.Remove(key);

    /// <summary>Whoever comes later in this frame sees no key go down.</summary>
    public void UseAll() => down.Clear();

    private Modifiers HeldModifiers()
    {
        return Held(Keys.LeftShift, Keys.RightShift, Modifiers.Shift)
            | Held(Keys.LeftControl, Keys.RightControl, Modifiers.Control)
            | Held(Keys.LeftCommand, Keys.RightCommand, Modifiers.Command);

        Modifiers Held(int left, int right, Modifiers which) => IsHeld(left) || IsHeld(right) ? which : Modifiers.None;
    }

    internal void EndFrame()
    {
        touches.EndFrame();
        Turned = 0;
        clickedButtons.Clear();
        Events.Clear();
        down.Clear();
        up.Clear();
    }
}
