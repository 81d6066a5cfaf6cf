namespace Common;

/// <summary>Escape and the gamepad's right button. One press closes one thing: whoever takes it first.</summary>
public static class BackKey
{
    private const int Escape = Keys.Escape, GamepadEast = Keys.PadEast, GamepadStart = Keys.PadStart;

    private static readonly int[] SkipKeys = [GamepadEast, Keys.PadSouth, Keys.Enter, Keys.Space];

    private static int takenFrame = -1;

    static BackKey() => Loop.OnReset(static () => takenFrame = -1);

    /// <summary>A press of this frame has ended something, and must do nothing else.</summary>
    public static bool WasTaken => takenFrame == Clock.Frame;

    /// <summary>True when a back key went down in this frame and nobody took it yet.</summary>
    public static bool Take() => !Focus.Blocked && !ViewManager.Instance.IsBetweenSteps && Take(GamepadEast);

    /// <summary>During play, when the gamepad's right button kicks the ball: Escape or its start button.</summary>
    public static bool TakeInPlay() => Take(GamepadStart);

    /// <summary>Ends a cutscene or replay: Escape, Enter, Space, or the gamepad's lower or right button.</summary>
    public static bool TakeSkip() => Array.Exists(SkipKeys, Take);

    private static bool Take(int button)
    {
        if (WasTaken) return false;
        if (!Input.KeyDown(Escape) && !Input.KeyDown(button)) return false;
        takenFrame = Clock.Frame;
        return true;
    }
}
