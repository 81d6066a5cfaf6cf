namespace Common;

/// <summary>Escape and the gamepad's back button. One press closes one thing: whoever takes it first.</summary>
public static class BackKey
{
    private const int Escape = 27, GamepadSouth = 330, GamepadEast = 331;

    private static int takenFrame = -1;

    static BackKey() => Loop.OnReset(static () => takenFrame = -1);

    /// <summary>True when a back key went down in this frame and nobody took it yet.</summary>
    public static bool Take()
    {
        if (takenFrame == Clock.Frame) return false;
        if (!Input.KeyDown(Escape) && !Input.KeyDown(GamepadSouth) && !Input.KeyDown(GamepadEast)) return false;
        takenFrame = Clock.Frame;
        return true;
    }
}
