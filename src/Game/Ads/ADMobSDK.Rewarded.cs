/*
 * Holds a single rewarded advert and takes it from request to reward. LoadRewardAdH creates it and
 * attaches the handlers, ShowRewardAd plays it, and a close or a failure leads to the next
 * LoadRewardAdH. The flags are set on whichever thread reports, while logs, delegate calls and
 * coroutines are queued for the main thread. The delegate is that of the latest show.
 */
namespace HV;

public sealed partial class ADMobSDK
{
    private const float LongRewardRetrySeconds = 60;

    private IRewardedAd? rewardedAd;
    /// <summary>
    /// Volatile, since the network's thread writes them and the main thread reads them.
    /// </summary>
    private volatile bool rewardVideoLoading, earnedReward;
    /// <summary>
    /// Touched on the main thread only, which is why a successful load resets it inside the queued
    /// task.
    /// </summary>
    private float _delayOnFailedRetry = 1;

    public bool IsRewardAdLoaded() => rewardedAd is { IsLoaded: true };

    /// <summary>Loads a rewarded advert ahead of its use, once a match was played to its end.</summary>
    public void CheckLoadRewardAd()
    {
        // Checks _initialed itself, because IsReadyFor would log an error for a call that is
        // merely early.
        if (_initialed && !IsRewardAdLoaded() && AdsManager.HasCompletedMatch) LoadRewardAdH();
    }

    public void LoadRewardAdH()
    {
        // Only a running load stops this. A loaded advert does not, so callers that want to keep
        // one must ask IsRewardAdLoaded first.
        if (!IsReadyFor(nameof(LoadRewardAdH)) || rewardVideoLoading) return;
        rewardVideoLoading = true;
        var ad = rewardedAd = Network.CreateRewarded(UnitOf(AdmobADUnit.RewardedKey, ABTest.RewardedPlan));
        ad.Loaded += OnRewardLoaded;
        ad.FailedToLoad += OnRewardFailedToLoad;
        ad.Opening += OnMain(OnRewardOpening);
        ad.FailedToShow += OnRewardFailedToShow;
        ad.EarnedReward += OnRewardEarned;
        ad.Closed += OnMain(() => MonoHelper.StartCoroutine(DelayRewardClosed()));
        ForwardPaid(ad, AdFormat.Rewarded);
        ad.Load();
        AdLog.Extra("video_request");
    }

    public bool ShowRewardAd(AdsWatchedDelegate adsDelegate)
    {
        // Forgets the reward of the previous show, or a failure to show would be taken for one
        // that was already rewarded.
        earnedReward = false;
        if (rewardedAd is not { IsLoaded: true } ad)
        {
            Log.Info(NotLoaded);
            return false;
        }
        Halvorine.ShowingAd = true;
        ad.Show();
        this.adsDelegate = adsDelegate;
        AdLog.Extra("video_show", "tunnel", ad.AdapterName);
        return true;
    }

    private void OnRewardLoaded()
    {
        rewardVideoLoading = false;
        MonoHelper.AddTaskToMainThread(() =>
        {
            AdLog.Extra("rewarded_ad_loaded");
            _delayOnFailedRetry = 1;
        });
    }

    private void OnRewardFailedToLoad(string? error)
    {
        rewardVideoLoading = false;
        MonoHelper.AddTaskToMainThread(() =>
        {
            AdLog.Extra("rewarded_ad_failed_to_load", "message", ParseLoadErrorLog(error));
            MonoHelper.StartCoroutine(DelayLoadReward());
        });
    }

    private void OnRewardOpening()
    {
        AdLog.Extra("rewarded_ad_opening");
        adsDelegate?.WatchStart();
    }

    private void OnRewardFailedToShow(string? error)
    {
        rewardVideoLoading = false;
        MonoHelper.AddTaskToMainThread(() =>
        {
            AdLog.Extra("rewarded_ad_failed_to_show", "message", LimitLogLength(error));
            // WatchedClosed tells the caller that the show is over without a reward; it is left
            // out when one was earned.
            if (!earnedReward) adsDelegate?.WatchedClosed();
            MonoHelper.StartCoroutine(DelayLoadReward());
        });
    }

    private void OnRewardEarned()
    {
        // Set before the task is queued, so that main-thread code which runs earlier than the task
        // already sees it.
        earnedReward = true;
        MonoHelper.AddTaskToMainThread(() =>
        {
            AdLog.Extra("user_earned_reward");
            adsDelegate?.WatchedComplete();
            Halvorine.JustWatchedVideo = 1;
        });
    }

    /// <summary>The report of the reward may follow that of the close; a frame later both are in.</summary>
    private IEnumerator DelayRewardClosed()
    {
        Halvorine.JustWatchedVideo = 1;
        // Lets a reward that is reported just after the close reach WatchedComplete before
        // WatchedClosed is called.
        yield return null;
        AdLog.Extra("rewarded_ad_closed");
        LoadRewardAdH();
        adsDelegate?.WatchedClosed();
    }

    private IEnumerator DelayLoadReward()
    {
        // Grows before the wait, unlike the interstitial delay: the first failure waits 1.5
        // seconds, the second 2.25. The last step goes from 57.7 to 86.5, where growth ends.
        if (_delayOnFailedRetry < LongRewardRetrySeconds) _delayOnFailedRetry *= RetryGrowth;
        yield return new WaitSeconds(_delayOnFailedRetry);
        yield return null;
        LoadRewardAdH();
    }
}
