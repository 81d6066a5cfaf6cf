namespace Support.Adverts;

/// <summary>An advert of any format whose reports a script makes, on any thread. While it is on screen it draws a plain plate.</summary>
internal sealed class ScriptedAd(ScriptedAdNetwork network, AdFormat format, string unit)
    : ReportingAd, IRewardedAd, IInterstitialAd, IBannerView, IAppOpenAd
{
    private SceneObject? plate;
    private volatile bool hidden, open;

    public AdFormat Format => format;
    public string Unit => unit;
    public string AdapterName => "scripted";

    /// <summary>Game time of the request.</summary>
    public float RequestedAt { get; private set; }

    public int TimesShown { get; private set; }
    public bool IsDestroyed { get; private set; }
    public bool CanShow => IsLoaded;

    public BannerSize Size { get; init; }
    public BannerPosition Position { get; set; }
    public (int X, int Y)? Pixels { get; private set; }
    public float HeightInPixels => Size.Height;

    public bool IsOnScreen => !IsDestroyed && (format == AdFormat.Banner ? IsLoaded && !hidden : open);

    public void Load()
    {
        RequestedAt = Clock.Now;
        network.Requests.Add(this);
        if (unit.Length == 0) ReportFailedToLoad("no unit id");
        else network.OnRequest?.Invoke(this);
    }

    public void Show()
    {
        TimesShown++;
        hidden = false;
        if (format != AdFormat.Banner) IsLoaded = false;
        Redraw();
        network.OnShow?.Invoke(this);
    }

    public void Hide()
    {
        hidden = true;
        Redraw();
    }

    public void Destroy()
    {
        IsDestroyed = true;
        IsLoaded = false;
        Redraw();
    }

    public void SetPosition(BannerPosition position) => Position = position;
    public void SetPosition(int x, int y) => Pixels = (x, y);

    public override void ReportLoaded()
    {
        base.ReportLoaded();
        Redraw();
    }

    public override void ReportOpening()
    {
        open = true;
        base.ReportOpening();
        Redraw();
    }

    public override void ReportClosed()
    {
        open = false;
        base.ReportClosed();
        Redraw();
    }

    private void Redraw() => MonoHelper.AddTaskToMainThread(() =>
    {
        if (plate.Alive()) plate.Destroy();
        plate = IsOnScreen ? AdPlate.Show($"{format} {unit}", format == AdFormat.Banner ? Position : null) : null;
    });
}
