namespace Platform;

/// <summary>Steps all running tweens.</summary>
internal static class Tweens
{
    public static void Step(float delta) { }
}
