namespace Game.Tests;

/// <summary>The whole game without a window, from the loading screen to the main menu.</summary>
internal sealed class StartedGame : IDisposable
{
    /// <param name="folder">Where its saves and settings lie; by default in a new folder.</param>
    public StartedGame(string language = "en-US", string? folder = null)
    {
        Device.Language = language;
        if (folder != null) Device.DataFolder = folder;
        GameStart.Begin();
        Host.Until(static () => Halvorine.GameReady);
        Host.Run(10);
    }

    public TestHost Host { get; } = TestHost.Headless();

    public void Dispose() => Host.Dispose();
}
