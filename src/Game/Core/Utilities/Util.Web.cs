namespace Common;

public static partial class Util
{
    /// <summary>Asks where the device is: country, city, latitude, longitude. No service is set up, so nobody answers.</summary>
    public static void TryGetCity(Action<string[]> OnGetResult) { }
}
