using System.Diagnostics;
using Common;
using HV;
using Platform.Desktop;

namespace Bench.Match;

/// <summary>The game as players run it, with its own clock, threads and pictures, in a window that nobody sees.</summary>
internal sealed class WholeGame : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("halvorine-");
    private readonly SdlWindow window = new("Halvorine", 1280, 720, hidden: true);
    private long last = Stopwatch.GetTimestamp();

    public WholeGame()
    {
        Device.DataFolder = data.FullName;
        Log.Filter = LogLevel.Warn;
        CommonConfig.AIKeyboard = true;
        Loop.Start(new NullHost(), new GlGpu(window), new NullAudio());
        GameStart.Begin();
        Until(static () => Scenes.Active?.Path.Contains(ScenePath.MainMenu, StringComparison.Ordinal) == true);
    }

    /// <summary>Plays a friendly match until the first picture of its players.</summary>
    public TestSample StartMatch()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        TestSample.matchData = FriendlyMatchManager.Instance.GetNextMatch();
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(TestSample.matchData!, null));
        TestSample? match = null;
        Until(() => (match = Find()) is { CurrentState: > AIMatchState.FirstFrame });
        return match!;
    }

    public void Leave(TestSample match)
    {
        var back = false;
        MonoHelper.StartCoroutine(match.StopMatch(() => SceneHelper.BackToMain(() => back = true)));
        Until(() => back);
    }

    public void Run(int frames)
    {
        for (var i = 0; i < frames; i++) Frame();
    }

    /// <summary>One frame, no sooner than a sixtieth of a second after the last.</summary>
    public void Frame()
    {
        var passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
        if (passed < 1 / 60.0) Thread.Sleep(TimeSpan.FromSeconds(1 / 60.0 - passed));
        passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
        last = Stopwatch.GetTimestamp();
        Loop.Tick((float)passed);
    }

    public void Dispose()
    {
        SoccerMatchAI.ShutDownEngine();
        Loop.Reset();
        window.Dispose();
        data.Delete(true);
    }

    private void Until(Func<bool> answer)
    {
        for (var start = Stopwatch.GetTimestamp(); !answer(); Frame())
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60) throw new TimeoutException("The game hangs.");
    }

    private static TestSample? Find() =>
        Scenes.Loaded.SelectMany(static scene => scene.Roots).Select(static root => root.GetInChildren<TestSample>()).FirstOrDefault(static m => m != null);
}
