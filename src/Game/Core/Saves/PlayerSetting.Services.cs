namespace HV;

public sealed partial class PlayerSetting
{
    private static bool servicesStarted;

    /// <summary>Analytics and remote values; on a desktop both answer from the device itself.</summary>
    private static void StartServices()
    {
        if (servicesStarted) return;
        servicesStarted = true;
        ABTest.Init();
    }
}
