namespace Platform;

public static class Input
{
    /// <summary>What the devices report this frame.</summary>
    public static InputState State { get; private set; } = new();

    internal static void Reset() => State = new InputState();
}
