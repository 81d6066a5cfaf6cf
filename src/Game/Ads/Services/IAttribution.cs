namespace HV;

/// <summary>The service that learns what users who came by a campaign are worth.</summary>
public interface IAttribution
{
    bool IsInitialized { get; }

    void Track(AttributionEvent happened);
    void TrackAdRevenue(string source, double revenue, string currency);
}

/// <summary>An event by its token; it carries revenue when it has a currency.</summary>
public record struct AttributionEvent(string Token, double Revenue = 0, string Currency = "");
