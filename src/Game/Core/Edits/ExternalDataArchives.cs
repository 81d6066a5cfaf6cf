namespace HV;

/// <summary>The user's edits of names, numbers and pictures.</summary>
public static class ExternalDataArchives
{
    public static void Load() { }
    public static void CheckDirtyFlag() { }
    public static void Clear() { }
}
