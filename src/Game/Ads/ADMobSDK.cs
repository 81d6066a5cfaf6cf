namespace HV;

/// <summary>
/// Owns the adverts of the network and reloads them. Its reports may come on any thread: they only set flags there,
/// and the rest follows on the main thread.
/// </summary>
public sealed partial class ADMobSDK : Singleton<ADMobSDK>
{
    private const int LongestLog = 64;
    private const float RetryGrowth = 1.5f;
    private const string NotLoaded = "================= ad is not loaded";

    private readonly AdmobEarnedLog _earnLog = new();
    private AdsWatchedDelegate? adsDelegate;
    private bool _initialed;

    /// <summary>A setting: the publisher's account, with which every unit id begins.</summary>
    public string AdmobProjectId { get; set; } = "halvorine/";

    /// <summary>The network is ready.</summary>
    public bool Initialed => _initialed;

    private static IAdNetwork Network => OutsideServices.Network;

    public void initialSdk(bool preloadInterstitial) => Network.Initialize(OnMain(() => OnReady(preloadInterstitial)));

    /// <summary>The unit id of a plan; the last code serves all larger plans, and without codes the id is empty.</summary>
    public string ParseCode(string[] codes, int plan) =>
        codes.Length > 0 && codes[Math.Clamp(plan, 0, codes.Length - 1)] is { Length: > 0 } code ? AdmobProjectId + code : "";

    /// <summary>Runs on the network's thread.</summary>
    public void HandleOnPaid(AdFormat eventname, object sender, PaidEvent e, string tunnel) => _earnLog.OnEarned(eventname, sender, e, tunnel);

    public static string ParseLoadErrorLog(string? args) => LimitLogLength(args);

    public static string LimitLogLength(string? log) =>
        string.IsNullOrEmpty(log) ? "" : string.Concat(log.Take(LongestLog).Where(static c => c is not ('\r' or '\n')));

    private void OnReady(bool preloadInterstitial)
    {
        _initialed = true;
        CheckLoadRewardAd();
        for (var i = 0; i < (int)InterstitialMode.Count; i++) interstitialStates.Add(new AdState<IInterstitialAd>());
        if (preloadInterstitial) LoadInterstitialAd();
        if (Network.IsPhone && ABTest.AppOpenSwitch) AppOpenAdClient.Instance.LoadAd(UnitOf(AdmobADUnit.AppOpenKey, ABTest.AppOpenPlan));
        Network.PauseWhileShowing = true;
        if (!MainView.InMatch && ViewManager.Instance.WindowCount == 0) Win_HighlightBanner.ShowBanner("mainView", BannerPosition.Bottom);
    }

    private string UnitOf(string codesKey, int plan) => ParseCode(EasySave.GetString(codesKey).Split(','), plan);

    private bool IsReadyFor(string call)
    {
        if (!_initialed) Log.Error($"admob call {call} before initial");
        return _initialed;
    }

    private void ForwardPaid(IAd ad, AdFormat format) => ad.Paid += e => HandleOnPaid(format, ad, e, ad.AdapterName);

    /// <summary>A handler for any thread that has the action run on the main one.</summary>
    private static Action OnMain(Action action) => () => MonoHelper.AddTaskToMainThread(action);
}
