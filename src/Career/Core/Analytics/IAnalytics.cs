namespace HV;

/// <summary>The service that takes the game's events and user properties. The game ships without one.</summary>
public interface IAnalytics
{
    /// <summary>Answers once, on any thread: null when the service can be used, else what it lacks.</summary>
    void CheckDependencies(Action<string?> answer);

    /// <param name="parameters">Each value is a text, a long or a double.</param>
    void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters);

    void SetUserProperty(string key, string value);

    /// <summary>Answers once, on any thread, with whether it worked and the id.</summary>
    void RequestAdvertisingId(Action<bool, string> answer);
}
