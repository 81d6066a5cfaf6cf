namespace HV;

/// <summary>The game's tunable values.</summary>
public static class ABTest
{
    public static bool IsReady { get; set; }

    public static void Init() => IsReady = true;
    public static void UsingDefaults() { }
    public static void Refresh2DefaultConfig() { }
    public static void ClearNotSupportABConfig() { }
}
