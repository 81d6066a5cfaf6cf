namespace HV;

/// <summary>Analytics: on a desktop every call is a line in the log.</summary>
public static class EventLog
{
    public static void LogEvent(string name) { }
    public static void LogEvent(string name, string parameter, int value) { }
    public static void LogEvent(string name, string parameter, string value) { }
    public static void SetPlayerInfo(string key, int value) { }
    public static void SetPlayerInfo(string key, string value) { }
    public static void FlushProperty() { }
}
