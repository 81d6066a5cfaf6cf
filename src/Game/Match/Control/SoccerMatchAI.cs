namespace HV;

/// <summary>The game's side of the match engine.</summary>
public static class SoccerMatchAI
{
    /// <summary>Names the folder of all saves; the main save is loaded from then on.</summary>
    public static void StartEngine() => PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");

    public static void ShutDownEngine() { }
}
