namespace Support.Competitions;

/// <summary>A game with all tables loaded and saves in a folder of its own, which it can leave and start again.</summary>
public sealed class SavedGame : IDisposable
{
    private static readonly DateTime Today = new(2026, 8, 1, 12, 0, 0);

    private readonly string folder = Directory.CreateTempSubdirectory("halvorine").FullName;
    private readonly string oldData = Device.DataFolder;

    public SavedGame()
    {
        Loop.Reset();
        Rng.Shared = new Rng(1);
        Start();
    }

    public void Save()
    {
        Loop.Tick(.6f);
        if (!SaveWriter.Finish(TimeSpan.FromMinutes(2))) throw new TimeoutException("The save was not written.");
    }

    public void Restart()
    {
        Save();
        Loop.Reset();
        Start();
    }

    public void Dispose()
    {
        Loop.Reset();
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        Device.DataFolder = oldData;
        Directory.Delete(folder, true);
    }

    private void Start()
    {
        // calendars and the seeds of draws follow the date
        Clock.Local = Clock.Utc = static () => Today.AddSeconds(Clock.Real);
        Device.DataFolder = folder;
        PlayerSetting.Savepath = Path.Combine(folder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        Loop.Tick(.016f);
        GameData.Init();
    }
}
