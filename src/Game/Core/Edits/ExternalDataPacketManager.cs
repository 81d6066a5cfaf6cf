namespace HV;

/// <summary>Imported packets of names and pictures.</summary>
public static class ExternalDataPacketManager
{
    public static void Load() { }
}
