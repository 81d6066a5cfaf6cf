namespace HV;

public sealed class VersionData : SyncDataBase
{
    /// <summary>The version that this user installed first.</summary>
    public static string InstallVersion
    {
        get => Data.InstallVersion;
        set
        {
            MarkDirty(same: Data.InstallVersion == value);
            Data.InstallVersion = value;
        }
    }
}
