namespace HV;

/// <summary>The service that takes named events and purchases.</summary>
public interface IAppEvents
{
    bool IsInitialized { get; }

    void LogEvent(string name);
    void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, string> parameters);
}
