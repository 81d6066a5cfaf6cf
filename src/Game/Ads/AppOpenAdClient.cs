/*
 * Loads an app-open advert, shows it on request and asks for the next one after it is closed or
 * fails to show. The network may report on any thread, so changes to the held advert are posted to
 * the main thread, where OnLoadEnded, OnDismissed and OnFailedToPresent run.
 */
namespace HV;

/// <summary>Keeps one advert ready for the moment when the user comes back to the game.</summary>
public sealed class AppOpenAdClient : Singleton<AppOpenAdClient>
{
    private const int LeastMemoryMb = 3073;
    private const float RetrySeconds = 60;
    private const string Position = AdsManager.Resume;

    private IAppOpenAd? ad;
    private volatile bool isShowingAd;
    private string adUnitId = "";

    public bool IsOpenAdLoaded() => ad != null;
    public bool IsAdAvailable() => IsOpenAdLoaded();

    /// <summary>Without a unit the last one is used again.</summary>
    public void LoadAd(string? unit = null)
    {
        // On a device below 3073 MB nothing is requested, so no advert is ever held there.
        if (Device.MemoryMb < LeastMemoryMb) return;
        if (!string.IsNullOrEmpty(unit)) adUnitId = unit;
        OutsideServices.Network.LoadAppOpen(adUnitId, (loaded, error) => MonoHelper.AddTaskToMainThread(() => OnLoadEnded(loaded, error)));
        AdLog.Extra("appopen_request");
    }

    public void ShowAdIfAvailable()
    {
        // With nothing held, this call only requests an advert, which a later call can show.
        if (ad == null)
        {
            LoadAd();
            return;
        }
        // The advert stays in its field until OnDismissed, so the flag is what stops a second Show
        // while it is on screen.
        if (isShowingAd) return;
        AdLog.Show("show_appopen", ad, Position);
        ad.Show();
    }

    private void OnLoadEnded(IAppOpenAd? loaded, string? error)
    {
        if (loaded != null)
        {
            Listen(ad = loaded);
            return;
        }
        Log.Info($"The app-open advert did not load: {error}");
        EventLog.LogEvent("appopen_load_failed");
        // Each failed load plans another after 60 seconds, with the unit that LoadAd remembered.
        MonoHelper.StartCoroutine(MonoHelper.delayAction(RetrySeconds, () => LoadAd()));
    }

    private void Listen(IAppOpenAd held)
    {
        var wrapper = ADMobSDK.Instance;
        held.Closed += () => MonoHelper.AddTaskToMainThread(OnDismissed);
        held.FailedToShow += _ => MonoHelper.AddTaskToMainThread(OnFailedToPresent);
        held.Opening += () =>
        {
            // Set on the reporting thread without waiting for the main one, which is why the field
            // is volatile.
            isShowingAd = true;
            MonoHelper.AddTaskToMainThread(static () => EventLog.LogEvent("appopen_display", "position", Position));
        };
        held.ImpressionRecorded += static () =>
            MonoHelper.AddTaskToMainThread(static () => EventLog.LogEvent("appopen_impression", "position", Position));
        held.Paid += e => wrapper.HandleOnPaid(AdFormat.AppOpen, held, e, held.AdapterName);
    }

    private void OnDismissed()
    {
        ad = null;
        isShowingAd = false;
        Halvorine.JustWatchedVideo = 1;
        LoadAd();
        AdLog.Extra("appopen_closed", "position", Position);
    }

    private void OnFailedToPresent()
    {
        ad = null;
        AdLog.Extra("appopen_present_failed");
        LoadAd();
    }
}
