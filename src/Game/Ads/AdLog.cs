namespace HV;

/// <summary>Analytics events that are sent only while extra logs are on.</summary>
internal static class AdLog
{
    public static void Extra(string name, params EventLog.Param[] parameters)
    {
        if (ABTest.ExtraLog) EventLog.LogEvent(name, parameters);
    }

    public static void Extra(string name, string parameter, string value) => Extra(name, new EventLog.Param(parameter, value));

    /// <summary>An advert is about to fill the screen. Only phones know who served it.</summary>
    public static void Show(string name, IAd ad, string position) =>
        Extra(name, new EventLog.Param("tunnel", OutsideServices.Network.IsPhone ? ad.AdapterName : ""), new EventLog.Param("position", position));
}
