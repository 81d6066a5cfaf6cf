namespace HV;

public sealed partial class Halvorine
{
    public static bool IsLowMemoryDevice() => Device.MemoryMb < 4096;
    public static bool IsPoorMemoryDevice() => Device.MemoryMb < 2048;
    public static bool IsHighEndDevice() => Device.MemoryMb > 2500;

    /// <summary>Players' textures are painted smaller.</summary>
    public static bool NeedDecreaseRTSize() => Device.MemoryMb < 3072 || Device.GpuName.Contains("GE8322", StringComparison.Ordinal);
}
