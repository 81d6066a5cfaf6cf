using HV;

namespace Bench.Saves;

/// <summary>Loads the saves of a folder as a starting game does.</summary>
internal static class SaveFolder
{
    public static void Open(string folder)
    {
        Log.Filter = LogLevel.Error;
        Loop.Reset();
        Device.DataFolder = folder;
        PlayerSetting.Savepath = Path.Combine(folder, "save");
        PlayerSetting.Load();
    }
}
