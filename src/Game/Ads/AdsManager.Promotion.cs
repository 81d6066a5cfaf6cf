namespace HV;

public sealed partial class AdsManager
{
    private static readonly PromoteProjectItem[] projectItems =
    [
        new("sks", "Skerrow Sails", "pzor2hv", "ubw7tke", "hx9cemq", PromotePosition.mailBox, 0),
    ];

    private PromoteProjectItem promoted = projectItems[0];
    private float AppopenFillRate, InterstitialFillRate;

    /// <summary>Where the promotion was opened from.</summary>
    public enum PromotePosition { mailBox, match_end, appopen, count }

    /// <summary>The game that is promoted; whoever opens the cover sets its position first.</summary>
    public static ref PromoteProjectItem currentPromoteProject => ref Instance.promoted;

    public static string GetTrackerToken() => currentPromoteProject.Position switch
    {
        PromotePosition.match_end => currentPromoteProject.matchEndTrackerToken,
        PromotePosition.appopen => currentPromoteProject.appopenTrackerToken,
        _ => currentPromoteProject.mailBoxTrackerToken,
    };

    /// <summary>Each advert that is missing adds to the credit; the cover costs 1.</summary>
    private void Promote(ref float credit, float rate, PromotePosition position, bool placementFits)
    {
        credit += rate;
        if (credit < 1 || PlayerSetting.GetMatchEndCount() < ABTest.PromoteMailBoxLevel) return;
        if (EasySave.GetInt("markLvCount") < EasySave.GetInt("delayMarkDisplayLevel") || !placementFits) return;
        credit -= 1;
        promoted.Position = position;
        OpenCover(WindowID.Win_MailBoxRoom);
    }
}
