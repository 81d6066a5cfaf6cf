namespace HV;

/// <summary>The cover that promotes another game of the house. It keeps the banner away and takes all keys.</summary>
[Order(-300)]
public sealed class Win_MailBoxRoom : WindowBase
{
    private const float CheckSeconds = .5f;
    private const int MatchesAfterClick = 10;

    public Button ClickDownloadBtn = null!, closeBtn = null!;
    public Label gameName = null!;

    private bool NeedResumeBanner;
    private float timer = CheckSeconds;

    public override bool TakesFocusAsCover => true;

    public override void OnOpen(object? parameter)
    {
        CheckBanner();
        ViewManager.Instance.ChangeMatchWidthRootScaler(0);
        RequestAdjustImpressionUrl();
        gameName.text = AdsManager.currentPromoteProject.fullName;
        ClickDownloadBtn.Owner.SetActive(AdHosts.Instance.Click.Length > 0);
        ClickDownloadBtn.onClick.Add(RequestAdjustClickUrl);
        closeBtn.onClick.Add(CloseCover);
    }

    public override void OnClose()
    {
        ViewManager.Instance.ChangeMatchWidthRootScaler(1);
        if (NeedResumeBanner) Win_HighlightBanner.ShowBanner("Leave_HonorRoom", BannerPosition.Bottom);
        base.OnClose();
    }

    public void CheckBanner()
    {
        if (!Win_HighlightBanner.Showing) return;
        Win_HighlightBanner.HideBanner();
        NeedResumeBanner = true;
    }

    public void RequestAdjustImpressionUrl()
    {
        Report("push_ads_impression");
        if (AdHosts.Instance.Impression is { Length: > 0 } host)
            Http.Get($"https://{host}/impression?tracker={AdsManager.GetTrackerToken()}", static _ => { });
    }

    public void RequestAdjustClickUrl()
    {
        EasySave.SetInt("delayMarkDisplayLevel", MatchesAfterClick);
        EasySave.SetInt("markLvCount", 0);
        Report("push_ads_click");
        if (AdHosts.Instance.Click is { Length: > 0 } host) Device.OpenUrl($"https://{host}/{AdsManager.GetTrackerToken()}");
    }

    public void CloseCover() => ViewManager.Instance.CloseCover(WindowID.Win_MailBoxRoom);

    protected override void Update()
    {
        if (timer > CheckSeconds)
        {
            CheckBanner();
            timer = 0;
        }
        timer += Clock.Delta;
        var back = BackKey.Take() || BackKey.TakeInPlay();
        Input.State.UseAll();
        if (back) CloseCover();
    }

    private static void Report(string name)
    {
        var promoted = AdsManager.currentPromoteProject;
        EventLog.LogEvent(name, [new EventLog.Param("games", promoted.projectIdx), new EventLog.Param("position", (long)promoted.Position)]);
    }
}
