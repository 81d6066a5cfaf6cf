namespace HV;

public static partial class EventLog
{
    private static readonly Dictionary<string, string> _propsBeforeInitial = [];
    private static readonly List<(string Name, Param Parameter)> _eventBeforeInitial = [];

    /// <summary>Put here before the game starts; the game ships with none.</summary>
    public static IAnalytics? Service { get; set; }

    /// <summary>Until then only user properties and events with one text are kept for the service.</summary>
    public static bool ServiceIsReady { get; set; }

    /// <summary>Hands over what has waited for the service.</summary>
    public static void FlushProperty()
    {
        if (!ServiceIsReady) return;
        foreach (var (key, value) in _propsBeforeInitial) SendProperty(key, value);
        foreach (var (name, parameter) in _eventBeforeInitial) Send(name, [parameter], waits: false);
        _propsBeforeInitial.Clear();
        _eventBeforeInitial.Clear();
    }

    /// <param name="waits">The event is kept while the service is not ready.</param>
    private static void Send(string name, IReadOnlyList<Param> parameters, bool waits)
    {
        if (Service is not { } service) return;
        if (ServiceIsReady) Guarded(() => service.LogEvent(name, [.. parameters.Select(static parameter => parameter.ToServiceParameter())]));
        else if (waits) _eventBeforeInitial.Add((name, parameters[0]));
    }

    private static void SendProperty(string key, string value)
    {
        if (Service is not { } service) return;
        if (ServiceIsReady) Guarded(() => service.SetUserProperty(key, value));
        else _propsBeforeInitial[key] = value;
    }

    /// <summary>A report that fails must not stop whoever made it.</summary>
    private static void Guarded(Action report)
    {
        try
        {
            report();
        }
        catch (Exception e)
        {
            Log.Error("A report failed", e);
        }
    }

    private static void Forget()
    {
        (Service, ServiceIsReady) = (null, false);
        _propsArchive.Clear();
        _propsBeforeInitial.Clear();
        _eventBeforeInitial.Clear();
    }
}
