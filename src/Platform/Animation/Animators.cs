namespace Platform;

/// <summary>Poses all animated objects.</summary>
internal static class Animators
{
    public static void Step(float delta) { }
}
