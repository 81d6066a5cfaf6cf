namespace Platform;

/// <summary>Turns pointers and keys into the events of widgets.</summary>
internal static class UiInput
{
    public static void Step() { }
}
