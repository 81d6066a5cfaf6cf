using System.Runtime.InteropServices;

namespace Platform.Desktop;

/// <summary>How the C library keeps what a software driver allocates in this process.</summary>
internal static partial class DriverMemory
{
    private const int TrimThreshold = -1, MmapThreshold = -3;

    // above the buffers that a driver takes and frees all the time
    private const int Large = 5 << 18, Spare = 64 << 20;

    /// <summary>
    /// Freed pictures go back to the system at once. By itself the library moves them to its heap after a while,
    /// which has gaps after each match and never shrinks.
    /// </summary>
    public static void ReturnPictures()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = mallopt(MmapThreshold, Large);
            _ = mallopt(TrimThreshold, Spare);
        }
        catch (EntryPointNotFoundException)
        {
            // other C libraries give large blocks back anyway
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}
