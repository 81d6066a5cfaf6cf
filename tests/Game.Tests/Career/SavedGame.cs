namespace Game.Tests.Career;

/// <summary>A game with all tables loaded and saves in a folder of its own, which it can leave and start again.</summary>
public sealed class SavedGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("halvorine").FullName;
    private readonly string oldData = Device.DataFolder;

    public SavedGame()
    {
        Loop.Reset();
        Start();
    }

    public void Save()
    {
        Loop.Tick(.6f);
        Assert.True(SaveWriter.Finish(TimeSpan.FromSeconds(10)));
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
        SaveWriter.Finish(TimeSpan.FromSeconds(10));
        Device.DataFolder = oldData;
        Directory.Delete(folder, true);
    }

    private void Start()
    {
        Device.DataFolder = folder;
        PlayerSetting.Savepath = Path.Combine(folder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        Loop.Tick(.016f);
        GameData.Init();
    }
}
