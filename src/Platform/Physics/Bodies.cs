namespace Platform;

/// <summary>Moves all simple bodies.</summary>
internal static class Bodies
{
    public static void Step(float delta) { }
}
