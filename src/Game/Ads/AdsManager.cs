/*
 * Stands between the game and the advert services: it checks the user's progress, the settings and
 * the time since the last advert, then passes the request to the relay or the app-open client.
 * Init must run before banners are used. An interstitial that is missing may be replaced by a
 * promotion of another game. Interstitials and videos both restart the interval when they succeed,
 * and the sound is muted and restored through callbacks given to the relay.
 */
namespace HV;

/// <summary>The one place where the game asks for adverts; decides whether one may be shown.</summary>
public sealed partial class AdsManager : Singleton<AdsManager>
{
    /// <summary>The placement of the user's return to the game.</summary>
    public const string Resume = "application_resume";

    private bool _Initialed;
    private int requests;

    /// <summary>
    /// Starts at the lowest date, so the first request finds the interval over.
    /// </summary>
    public DateTime LastShowAdTime { get; private set; } = DateTime.MinValue;

    /// <summary>Until then the user is left alone.</summary>
    internal static bool HasCompletedMatch => EasySave.GetInt("match_completed_count") > 0;

    private static AdsWatchedManager Relay => AdsWatchedManager.Instance;

    public void Init()
    {
        if (_Initialed) return;
        // The local unit ids are read only when no version of them is stored, and before the relay
        // starts.
        if (!EasySave.HasInt(AdmobADUnit.VersionKey)) AdmobADUnit.Inst?.GetLocalAdUnitConfig();
        _Initialed = true;
        Relay.Init(ABTest.AllAdsOn);
    }

    /// <summary>False when none is shown: then neither action runs.</summary>
    /// <param name="successAction">Runs when the advert closes, or after two seconds.</param>
    /// <param name="noSafeClosed">Runs only when it closes.</param>
    public bool ShowInterstitialAd(
        InterstitialMode mode, string from, Action? successAction = null, Action? noSafeClosed = null, bool ignoreFrequency = false)
    {
        if (!ignoreFrequency && !HasCompletedMatch) return false;
        Log.Info($"advert request {++requests} from {from}");
        // ignoreFrequency lifts three conditions at once: the completed match, the interval and
        // the AllAdsOn setting.
        if (!ignoreFrequency && (!IntervalIsOver || !ABTest.AllAdsOn)) return false;
        // A return to the game uses the app-open advert instead; the mode and both actions are not
        // handed on.
        if (from == Resume) return ShowAppOpenAd();

        EventLog.LogEvent("need_interstitial", "position", from);
        if (Relay.IsInterstitialLoaded(mode))
        {
            // True means that the show is scheduled, not that it is on screen. Adding
            // RestartInterval works with a null successAction too, and runs after it.
            MonoHelper.StartCoroutine(DelayShowInterstitialAd(mode, from, successAction + RestartInterval, noSafeClosed));
            return true;
        }
        var atFullTime = from.StartsWith("MatchFinish", StringComparison.Ordinal);
        // The credit gathers over calls: at a rate of 0.4 the third miss brings it to 1.2, which
        // pays for a cover and leaves 0.2. The result stays false even if a cover opens, as no
        // advert was shown.
        Promote(ref InterstitialFillRate, ABTest.PromoteInterstitialFillRate, PromotePosition.match_end, atFullTime);
        return false;
    }

    public bool IsRewardAdLoaded() => Relay.IsRewardAdLoaded();

    /// <summary>Notes whether a video was ready when an offer of this type was made.</summary>
    public void ReportFillRate(int type)
    {
        if (HasCompletedMatch) EventLog.LogEvent("video_fill_rate", [new("type", type), new("loaded", IsRewardAdLoaded() ? 1 : 0)]);
    }

    /// <summary>False when no video is ready: then neither action runs.</summary>
    public bool WatchVideo(Action? successAction, Action? failExtra, string log)
    {
        AdLog.Extra("video_start", "pos", log);
        return Relay.WatchVideo(Succeed, failExtra, Mute, Unmute);

        void Succeed()
        {
            EventLog.LogEvent("video_success", "pos", log);
            // The caller's action runs before the counter and its milestones. Restarting the
            // interval also holds back interstitials after a video.
            successAction?.Invoke();
            CountUp("rv_count");
            RestartInterval();
        }
    }

    public void ShowBanner(string from, BannerPosition position)
    {
        if (!_Initialed)
        {
            Log.Error("don't show banner before SDK initialized");
            return;
        }
        AdLog.Extra("show_banner", "position", from);
        // The cover is opened by the relay's callback rather than here, so it depends on what the
        // relay reports.
        if (ABTest.AllAdsOn) Relay.ShowBanner(position, static () => OpenCover(WindowID.Win_HighlightBanner));
    }

    public void HideBanner(BannerPosition position)
    {
        if (!_Initialed)
        {
            Log.Warn("The banner is hidden before adverts have started.");
            return;
        }
        ViewManager.Instance.CloseCover(WindowID.Win_HighlightBanner);
        Relay.HideBanner(position);
    }

    public float GetBannerHeightInPixels() => Relay.GetBannerHeightInPixels();

    /// <summary>
    /// Has to be longer than the setting; exactly equal is still too early.
    /// </summary>
    private bool IntervalIsOver => (Clock.Local() - LastShowAdTime).TotalSeconds > ABTest.AdMinInterval;

    private void RestartInterval() => LastShowAdTime = Clock.Local();

    private bool ShowAppOpenAd()
    {
        // Leaves before the event, so need_appopen counts only requests that could have been
        // served on this device.
        if (!OutsideServices.Network.IsPhone || !ABTest.AppOpenSwitch) return false;
        EventLog.LogEvent("need_appopen", "position", Resume);
        if (AppOpenAdClient.Instance.IsOpenAdLoaded())
        {
            AppOpenAdClient.Instance.ShowAdIfAvailable();
            return true;
        }
        Promote(ref AppopenFillRate, ABTest.PromoteAppopenFillRate, PromotePosition.appopen, placementFits: true);
        return false;
    }

    private static IEnumerator DelayShowInterstitialAd(InterstitialMode mode, string from, Action success, Action? noSafeClosed)
    {
        while (Tween_Close.ActiveRef > 0) yield return null;
        // Unmute is added to the close action, so the sound returns even when the caller gave
        // none.
        Relay.ShowInterstitialAd(mode, from, success, openedAction: null, noSafeClosed + Unmute, Mute);
    }

    private static void OpenCover(string id) => ViewManager.Instance.OpenCover(id, alwaysMatchWidth: true);
    private static void Mute() => SoundEffect.Instance.Mute(true);
    private static void Unmute() => SoundEffect.Instance.Mute(false);
}
