namespace Platform;

public static class LiveObjects
{
    /// <summary>True for an object that exists and has not been destroyed.</summary>
    public static bool Alive([NotNullWhen(true)] this LiveObject? o) => o is { Dead: false };
}
