/*
 * Starts the tunable values and then the analytics service, once until PlayerSetting is reset. The
 * dependency check answers through a callback, which is passed on to the main thread before
 * BeginReports runs.
 */
namespace HV;

public sealed partial class PlayerSetting
{
    private const int LastMatchOfNewUser = 49;

    private static bool servicesStarted;

    /// <summary>The tunable values come from the device itself, so they wait for no service.</summary>
    private static void StartServices()
    {
        if (servicesStarted) return;
        servicesStarted = true;
        ABTest.Init();
        EventLog.Service?.CheckDependencies(static lack => MonoHelper.AddTaskToMainThread(() => BeginReports(lack)));
    }

    private static void BeginReports(string? lack)
    {
        // Null means that nothing is lacking; any text is the reason, and reporting stays off.
        if (lack != null)
        {
            Log.Error("The analytics service can't be used: " + lack);
            return;
        }
        Log.Info("The analytics service is ready.");
        EventLog.ServiceIsReady = true;
        EventLog.FlushProperty();
        // Counts from 0 to 49 send it, 50 no longer does.
        if (GetMatchCount() <= LastMatchOfNewUser) RequestAdid.SendAdid();
    }
}
