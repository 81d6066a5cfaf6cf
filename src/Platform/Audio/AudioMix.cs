namespace Platform;

/// <summary>Keeps the time of all playing sources and hands them to the device.</summary>
internal static class AudioMix
{
    public static void Step() { }
}
