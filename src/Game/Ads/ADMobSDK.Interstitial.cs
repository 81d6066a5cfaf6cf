/*
 * Keeps a slot per interstitial mode filled and shows its advert on request. LoadInterstitialAd
 * picks a slot and LoadSlot requests the advert; whether that succeeds or fails, EndLoading starts
 * a delayed call of LoadInterstitialAd, so the slots fill one after another and failures are
 * retried. Opening and closing are passed to the delegate of the latest show, and a close starts
 * the next load. OnReady creates the slots, so it has to run before a show.
 */
namespace HV;

public sealed partial class ADMobSDK
{
    /// <summary>
    /// Growth stops once the delay has reached this, so the last step may pass it: 3, 4.5, 6.75 and
    /// so on to 34.2, then 51.3 seconds.
    /// </summary>
    private const float LongInterstitialRetrySeconds = 40;

    private readonly List<AdState<IInterstitialAd>> interstitialStates = new((int)InterstitialMode.Count);
    private string _interstitialPosition = "";
    /// <summary>
    /// Volatile, because a load resets it on the network's thread while the coroutine reads it on
    /// the main one.
    /// </summary>
    private volatile float _delayRetryInter = 3;

    /// <summary>Loads the first slot that needs it; only one loads at a time.</summary>
    public void LoadInterstitialAd()
    {
        if (!_initialed)
        {
            Log.Info("admob call LoadInterstitialAd before initial");
            return;
        }
        // The search also stops at a slot that is loading, so later slots wait while an earlier
        // one is being filled.
        var index = interstitialStates.FindIndex(static slot => slot._loading || slot.interstitial is not { IsLoaded: true });
        if (index < 0 || interstitialStates[index]._loading) return;
        LoadSlot(interstitialStates[index], index == 0 ? ABTest.InterstitialPlan : ABTest.InterstitialPlanTidy);
    }

    public bool IsInterstitialAdLoaded(InterstitialMode mode)
    {
        if ((int)mode < interstitialStates.Count) return interstitialStates[(int)mode].interstitial is { IsLoaded: true };
        Log.Error($"interstitial query loaded out of range {(int)mode}");
        return false;
    }

    public bool ShowInterstitialAd(InterstitialMode type, string position, AdsWatchedDelegate adsDelegate)
    {
        if (!IsReadyFor(nameof(ShowInterstitialAd))) return false;
        _interstitialPosition = position;
        // Null means that nothing was requested for this slot yet. An advert that is requested but
        // not loaded gets past here, and CanShow decides.
        if (interstitialStates[(int)type].interstitial is not { } ad)
        {
            LoadInterstitialAd();
            return false;
        }
        if (!ad.CanShow)
        {
            Log.Info(NotLoaded);
            return false;
        }
        Halvorine.ShowingAd = true;
        ad.Show();
        this.adsDelegate = adsDelegate;
        AdLog.Show("Interstitial_show", ad, position);
        return true;
    }

    private void LoadSlot(AdState<IInterstitialAd> slot, int plan)
    {
        slot._loading = true;
        slot.adplan = plan;
        // The handlers are attached before Load, so that no report can come too early to be heard.
        var ad = slot.interstitial = Network.CreateInterstitial(UnitOf(AdmobADUnit.InterstitialKey, plan));
        ad.Loaded += () =>
        {
            _delayRetryInter = 1;
            EndLoading(slot, static () => AdLog.Extra("Interstitial_loaded"));
        };
        ad.FailedToLoad += error => EndLoading(slot, () => AdLog.Extra("Interstitial_failed_load", "message", ParseLoadErrorLog(error)));
        ad.Opening += OnMain(OnInterstitialOpening);
        ad.Closed += OnMain(() => OnInterstitialClosed(ad));
        ForwardPaid(ad, AdFormat.Interstitial);
        ad.Load();
        AdLog.Extra("Interstitial_request");
    }

    private void EndLoading(AdState<IInterstitialAd> slot, Action report)
    {
        // Cleared at once on the reporting thread; the report and the coroutine have to wait for
        // the main one.
        slot._loading = false;
        MonoHelper.AddTaskToMainThread(() =>
        {
            report();
            MonoHelper.StartCoroutine(DelayLoadInterstitial());
        });
    }

    private void OnInterstitialOpening()
    {
        EventLog.LogEvent("Interstitial_open", "position", _interstitialPosition);
        adsDelegate?.InterstitialOpened();
        EasySave.SetInt("interstitial_count", EasySave.GetInt("interstitial_count") + 1);
        AdsManager.CountUp("iv_count");
    }

    /// <summary>The slot may hold the next advert already, when a retry came while this one was on screen.</summary>
    private void OnInterstitialClosed(IInterstitialAd ad)
    {
        ad.Destroy();
        LoadInterstitialAd();
        AdLog.Extra("Interstitial_closed", "position", _interstitialPosition);
        adsDelegate?.InterstitialClosed();
        Halvorine.JustWatchedVideo = 1;
    }

    private IEnumerator DelayLoadInterstitial()
    {
        // Waits first and grows the delay afterwards: a successful load is followed by a wait of 1
        // second, and a failure right after it by one of 1.5.
        yield return new WaitSeconds(_delayRetryInter);
        yield return null;
        if (_delayRetryInter < LongInterstitialRetrySeconds) _delayRetryInter *= RetryGrowth;
        LoadInterstitialAd();
    }

    private sealed class AdState<T> where T : class, IAd
    {
        public T? interstitial;
        public int adplan;
        public volatile bool _loading;
    }
}
