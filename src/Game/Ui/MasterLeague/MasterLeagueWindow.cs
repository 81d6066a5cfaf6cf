namespace HV;

/// <summary>A window of a master league that is left by one button. The back key presses it, and only the first press counts.</summary>
public abstract class MasterLeagueWindow : WindowBase
{
    /// <summary>Leads on in a chain of windows, else back.</summary>
    public Button btnNext = null!;

    private BannerHelper BannerHelper;
    private bool leave;

    /// <summary>Set when the window may go; it does once it is the top one.</summary>
    private bool done;

    public override void OnCurrentWindowUpdate(float deltaTime)
    {
        if (done) Close();
        else if (BackKey.Take()) Back();
    }

    public override void OnClose()
    {
        // before the next window of the chain looks at the banner
        BannerHelper.OnLeave();
        base.OnClose();
    }

    public void CloseWindow() => Close();

    /// <summary>What its button does.</summary>
    public virtual void Leave() => Close();

    protected override void Awake() => btnNext.onClick.Add(LeaveOnce);

    /// <summary>Shows or hides the advert at its foot for as long as it is open.</summary>
    protected void KeepBanner(bool shown) => BannerHelper.CheckBannerStatus(shown);

    protected void CloseAfterCount(GUICoinNumber counter, int balance)
    {
        counter.EnableAnimation();
        counter.SetCoinNumber(balance, useAnim: true, () => done = true);
    }

    /// <summary>False when it is being left already.</summary>
    protected bool BeginLeaving()
    {
        if (leave) return false;
        return leave = true;
    }

    private void Back()
    {
        HandSounds.Back();
        LeaveOnce();
    }

    private void LeaveOnce()
    {
        if (BeginLeaving()) Leave();
    }
}
