namespace HV;

/// <summary>The game tells nobody about its users: all reports end here.</summary>
internal sealed class NoReports : IAttribution, IAppEvents
{
    public bool IsInitialized => false;

    public void Track(AttributionEvent happened) { }
    public void TrackAdRevenue(string source, double revenue, string currency) { }
    public void LogEvent(string name) { }
    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, string> parameters) { }
}
