using System.Runtime.InteropServices;

namespace Platform.Desktop;

/// <summary>How the C library keeps what a software driver allocates in this process.</summary>
internal static partial class DriverMemory
{
    private const int TrimThreshold = -1, MmapThreshold = -3, MostHeaps = -8;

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
            // more would be made for many threads, each with gaps of its own
            _ = mallopt(MostHeaps, 1);
        }
        catch (EntryPointNotFoundException)
        {
            // other C libraries give large blocks back anyway
        }
    }

    /// <summary>Gives the system the gaps between things that are still in use, which the library itself never does.</summary>
    public static void ReturnGaps()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = malloc_trim(0);
        }
        catch (EntryPointNotFoundException)
        {
            // as above
        }
    }

    [LibraryImport("libc")]
    private static partial int malloc_trim(nuint kept);

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}
