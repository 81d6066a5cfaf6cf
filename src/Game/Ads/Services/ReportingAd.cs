/*
 * Holds the events and the loaded flag of an advert; a derived class calls the Report methods, and
 * each raises its event for whoever listens.
 */
namespace HV;

/// <summary>The reports that adverts of all formats make, for networks to share.</summary>
internal abstract class ReportingAd
{
    public event Action? Loaded, Opening, EarnedReward, ImpressionRecorded, Closed;
    public event Action<string?>? FailedToLoad, FailedToShow;
    public event Action<PaidEvent>? Paid;

    /// <summary>
    /// Only ReportLoaded sets it here; a derived class must clear it once the advert is used.
    /// </summary>
    public bool IsLoaded { get; protected set; }

    public virtual void ReportLoaded()
    {
        // Set before the event, so a listener already reads true.
        IsLoaded = true;
        Loaded?.Invoke();
    }

    public void ReportFailedToLoad(string? reason) => FailedToLoad?.Invoke(reason);
    public void ReportFailedToShow(string? reason) => FailedToShow?.Invoke(reason);
    public virtual void ReportOpening() => Opening?.Invoke();
    public void ReportImpression() => ImpressionRecorded?.Invoke();
    public void ReportReward() => EarnedReward?.Invoke();
    public virtual void ReportClosed() => Closed?.Invoke();
    public void ReportPaid(PaidEvent paid) => Paid?.Invoke(paid);
}
