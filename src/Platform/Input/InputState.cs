namespace Platform;

/// <summary>What the devices report; hosts feed it, <see cref="Input"/> and the UI read it.</summary>
public sealed class InputState
{
    /// <summary>Names of the connected gamepads.</summary>
    public string[] Pads { get; set; } = [];

    public void Key(int key, bool down) { }
    public void Move(int finger, Vector2 position) { }
    public void Press(int finger, bool down) { }
    public void Wheel(Vector2 notches) { }
    public void Text(string text) { }

    /// <summary>Unfinished text of a composition window.</summary>
    public void Compose(string text) { }

    public void PadAxis(int axis, float value) { }

    internal void EndFrame() { }
}
