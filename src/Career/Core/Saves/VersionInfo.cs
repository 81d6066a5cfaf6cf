namespace HV;

/// <summary>What this build says of itself.</summary>
public static class VersionInfo
{
    public static string info => $"Halvorine {Device.Version}";
}
