using HV;

namespace Bench.Saves;

/// <summary>Loads the saves of a folder as a starting game does.</summary>
internal static class SaveFolder
{
    public static void Open(string folder)
    {
        Reset(folder);
        PlayerSetting.Load();
    }

    /// <summary>With the tables, the shipped remote values and all that is built on them.</summary>
    public static void Start(string folder)
    {
        Reset(folder);
        new SceneObject("settings").Add<PlayerSetting>();
        Loop.Tick(0);
        GameData.Init();
    }

    /// <summary>Writes the main save and the careers that are marked as changed, and waits for it.</summary>
    public static void Flush()
    {
        PlayerSetting.Save();
        LocalArchivesManager.CheckDirtyFlag();
        SaveWriter.Finish(TimeSpan.FromMinutes(1));
    }

    private static void Reset(string folder)
    {
        Log.Filter = LogLevel.Error;
        Loop.Reset();
        Device.DataFolder = folder;
        PlayerSetting.Savepath = Path.Combine(folder, "save");
    }
}
