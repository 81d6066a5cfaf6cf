namespace HV;

public static partial class ABTest
{
    /// <summary>Who fills the stadium's boards.</summary>
    public enum AdBoradType { None, BoardSdk, Count }

    /// <summary>Fetches the ad-unit file when a newer one is announced, as its version, a comma and its digest.</summary>
    public static void ParseAdUnitParam()
    {
        if (!EasySave.HasInt(AdmobADUnit.VersionKey) || ReadFromPrefs(CONFIG_NAME.AdUnitVersion).Split(',') is not [var number, var digest]) return;
        if (IntUS.TryParse(number, out var version) && version > 0 && version > EasySave.GetInt(AdmobADUnit.VersionKey))
            UploadRemoteAdUnit(version, digest);
    }

    public static void UploadRemoteAdUnit(int version, string digest)
    {
        if (AdHosts.Instance.AdUnits is not { Length: > 0 } host) return;
        EasySave.SetString(AdmobADUnit.DigestKey, digest);
        Http.Get($"https://{host}/adUnit{version}.txt", answer => Util.Client_DownloadStringCompleted_AdUnit(answer, Take));

        void Take(string text)
        {
            if (!AdmobADUnit.GetRemoteAdUnitConfig(text)) Log.Error($"The ad-unit file {version} was refused.");
        }
    }
}
