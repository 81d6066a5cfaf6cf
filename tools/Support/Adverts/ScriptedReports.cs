namespace Support.Adverts;

/// <summary>Attribution or app events for tests and the bench: a line for each call.</summary>
internal sealed class ScriptedReports : IAttribution, IAppEvents
{
    public bool IsInitialized { get; set; } = true;

    /// <summary>Calls whose line begins with this throw.</summary>
    public string? ThrowsAt { get; set; }

    public List<string> Calls { get; } = [];

    public void Track(AttributionEvent happened) =>
        Record(happened.Currency.Length == 0 ? $"track {happened.Token}" : $"track {happened.Token} {happened.Revenue:0.######} {happened.Currency}");

    public void TrackAdRevenue(string source, double revenue, string currency) => Record($"revenue {source} {revenue:0.######} {currency}");

    public void LogEvent(string name) => Record($"event {name}");

    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, string> parameters) =>
        Record($"purchase {amount:0.######} {currency} {string.Join(' ', parameters.Keys)}");

    private void Record(string line)
    {
        if (ThrowsAt != null && line.StartsWith(ThrowsAt, StringComparison.Ordinal)) throw new InvalidOperationException($"The service refused: {line}");
        Calls.Add(line);
    }
}
