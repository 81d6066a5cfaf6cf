namespace HV;

public sealed partial class Halvorine
{
    private const int LongAbsenceSeconds = 10;

    private int _leaveTime;

    /// <summary>How many returns must not be followed by an advert.</summary>
    public static int JustWatchedVideo { get; set; }

    /// <summary>An advert fills the screen.</summary>
    public static bool ShowingAd { get; set; }

    /// <summary>Seconds that the minimised game was away.</summary>
    public static int _backStageTime { get; private set; }

    /// <summary>The part of them spent in adverts.</summary>
    public static int _adTime { get; private set; }

    protected override void OnPause(bool paused)
    {
        Log.Info($"paused: {paused}");
        if (paused)
        {
            _leaveTime = Utils.GetUtcTime();
            return;
        }
        // a game that was minimised before this object was there does not know since when
        if (!GameReady || _leaveTime == 0) return;
        Run(ShowResumeAdvert());
        var away = Utils.GetUtcTime() - _leaveTime;
        _backStageTime += away;
        if (ShowingAd) _adTime += away;
    }

    /// <summary>By the end of the frame an advert that has just closed has said so.</summary>
    private IEnumerator ShowResumeAdvert()
    {
        yield return EndOfFrame.I;
        if (Utils.GetUtcTime() - _leaveTime <= LongAbsenceSeconds) yield break;
        Log.Info($"JustWatchedVideo: {JustWatchedVideo}");
        if (JustWatchedVideo > 0) JustWatchedVideo--;
        else if (ABTest.AppOpenSwitch && !ViewManager.Instance.IsWindowOpen(WindowID.Win_MailBoxRoom))
            JustWatchedVideo = AdsManager.Instance.ShowInterstitialAd(InterstitialMode.Normal, AdsManager.Resume) ? 1 : 0;
    }
}
