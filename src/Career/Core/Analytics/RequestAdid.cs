/*
 * Asks the analytics service for the id and logs the answer as an event; without a service nothing
 * happens.
 */
namespace Common;

/// <summary>Reports the device's advertising id, where a service knows one.</summary>
public static class RequestAdid
{
    public static void SendAdid() => EventLog.Service?.RequestAdvertisingId(OnOperationFinish);

    /// <summary>
    /// The answer may arrive on another thread, so its handling is moved to the main one.
    /// </summary>
    private static void OnOperationFinish(bool succeed, string adid) => MonoHelper.AddTaskToMainThread(() =>
    {
        Log.Info($" OnOperationFinish onSuccess: {succeed} {adid}");
        if (succeed) OnGetAdid(adid);
        else Log.Info("failed to get id");
    });

    private static void OnGetAdid(string id) => EventLog.LogEvent("adid", "id", id);
}
