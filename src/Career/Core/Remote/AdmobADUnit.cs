using System.Text;

namespace HV;

/// <summary>Stores the ad-unit codes of the built-in file, or of a newer one that was downloaded.</summary>
public sealed class AdmobADUnit : Component
{
    public const string VersionKey = "adUnitVersion", DigestKey = "adUnitHashCode";
    public const string BannerKey = "bannerCode", RewardedKey = "rewardedCode", InterstitialKey = "interstitialCode", AppOpenKey = "appOpenCode";

    private const int Sections = 5;

    /// <summary>The asset path of the built-in file.</summary>
    public string AdUnitFile = "";

    static AdmobADUnit() => Loop.OnReset(static () => (Inst, DelayLoad) = (null, false));

    /// <summary>None until the main save is there, into which the codes go.</summary>
    public static AdmobADUnit? Inst { get; private set; }

    /// <summary>The built-in file is applied as soon as the component has started.</summary>
    public static bool DelayLoad { get; set; }

    public void GetLocalAdUnitConfig()
    {
        var text = ResourcesManager.Instance.Load<string>(AdUnitFile) ?? "";
        if (!SaveAdUnitDataToLocalMemory(ParseAdUnitFileData(text))) EasySave.SetInt(VersionKey, 0);
    }

    /// <summary>False when the digest is not the announced one or the file is malformed; nothing changes then.</summary>
    public static bool GetRemoteAdUnitConfig(string resp) =>
        CheckAdUnitRespHashValue(resp) && SaveAdUnitDataToLocalMemory(ParseAdUnitFileData(resp));

    public static bool CheckAdUnitRespHashValue(string resp)
    {
        if (Convert.ToHexString(PlayerSetting.HashBuffer(Encoding.ASCII.GetBytes(resp))) == EasySave.GetString(DigestKey)) return true;
        if (ABTest.ExtraLog) EventLog.LogEvent("adUnit_HashError");
        return false;
    }

    /// <summary>The lists of banner, rewarded, interstitial and app-open codes, and the version; nothing for a malformed file.</summary>
    public static List<string> ParseAdUnitFileData(string data)
    {
        var parts = data.Split('-');
        if (parts.Length == Sections) return [.. parts.Select(static part => part.Trim('\n').Replace('\n', ','))];
        if (ABTest.ExtraLog) EventLog.LogEvent("adUnit_ParseError");
        return [];
    }

    /// <summary>A file that is older than the stored one is fine, but changes nothing.</summary>
    public static bool SaveAdUnitDataToLocalMemory(List<string> adUnitList)
    {
        if (adUnitList is not [var banner, var rewarded, var interstitial, var appOpen, var last]) return false;
        if (!IntUS.TryParse(last, out var version) || version <= 0) return false;
        if (version < EasySave.GetInt(VersionKey)) return true;
        EasySave.SetInt(VersionKey, version);
        EasySave.SetString(BannerKey, banner);
        EasySave.SetString(InterstitialKey, interstitial);
        EasySave.SetString(RewardedKey, rewarded);
        EasySave.SetString(AppOpenKey, appOpen);
        return true;
    }

    /// <summary>A new version of the game may bring newer codes.</summary>
    internal static void ApplyBuiltInAgain()
    {
        if (Inst.Alive()) Inst.GetLocalAdUnitConfig();
        else DelayLoad = true;
    }

    protected override void Start()
    {
        Owner.Persist();
        Run(StartAfterSave());
    }

    private IEnumerator StartAfterSave()
    {
        while (!PlayerSetting.ProfileLoaded) yield return null;
        Inst = this;
        if (DelayLoad) GetLocalAdUnitConfig();
        DelayLoad = false;
    }
}
