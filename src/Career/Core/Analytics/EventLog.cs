/*
 * Takes events and user properties from callers, hands them on for sending and writes each to the
 * log. The LogEvent overloads meet in Write, and the LogEventOnce overloads first ask IsFirst,
 * which keeps its marks in Prefs. Properties also go into an archive in memory, from which
 * GetPlayerInfo answers.
 */
using System.Globalization;

namespace HV;

/// <summary>Analytics events and user properties. Each call is a line in the log; without a service nothing is sent or kept.</summary>
public static partial class EventLog
{
    public const string ParameterValue = "value", ParameterCurrency = "currency";

    private static readonly Dictionary<string, string> _propsArchive = [];

    /// <summary>
    /// Forget empties the archive and the queues but leaves the marks in Prefs, so a reset doesn't
    /// make an event count as new.
    /// </summary>
    static EventLog() => Loop.OnReset(Forget);

    public static void LogEvent(string name) => Write(name, []);
    public static void LogEvent(string name, string parameter, int value) => Write(name, [new Param(parameter, value)]);
    public static void LogEvent(string name, string parameter, string value) => Write(name, [new Param(parameter, value)], waits: true);
    public static void LogEvent(string name, IReadOnlyList<Param> parameters) => Write(name, parameters);

    /// <summary>Only the first value ever counts.</summary>
    public static void LogEventOnce(string name, string parameter, int value)
    {
        if (IsFirst($"{name}_{parameter}")) LogEvent(name, parameter, value);
    }

    /// <summary>Each value counts once.</summary>
    public static void LogEventOnce(string name, string parameter, string value)
    {
        if (IsFirst($"{name}_{parameter}_{value}")) LogEvent(name, parameter, value);
    }

    /// <summary>
    /// The name alone is the guard, so later calls are dropped even when their parameters differ.
    /// </summary>
    public static void LogEventOnce(string name, IReadOnlyList<Param> parameters)
    {
        if (IsFirst(name)) LogEvent(name, parameters);
    }

    public static void SetPlayerInfo(string key, int value) => SetPlayerInfo(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetPlayerInfo(string key, string value)
    {
        _propsArchive[key] = value;
        SendProperty(key, value);
        Log.Info($"user {key}:{value}");
    }

    /// <summary>The value set in this run, or "0".</summary>
    public static string GetPlayerInfo(string key) => _propsArchive.GetValueOrDefault(key, "0");

    private static bool IsFirst(string guard)
    {
        if (Prefs.Has(guard)) return false;
        Prefs.SetInt(guard, 1);
        return true;
    }

    /// <summary>
    /// With waits set, Send may queue the first parameter, so the list must not be empty then.
    /// </summary>
    private static void Write(string name, IReadOnlyList<Param> parameters, bool waits = false)
    {
        Send(name, parameters, waits);
        Log.Info($"event {name} {string.Join(" ", parameters.Select(p => p.ToGeneralLog()))}");
    }
}
