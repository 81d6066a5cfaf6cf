using System.Diagnostics;
using Common;
using HV;
using Platform.Desktop;

namespace Bench.Match;

/// <summary>The game as players run it, with its own clock, threads and pictures, in a window that nobody sees.</summary>
internal sealed class WholeGame : IDisposable
{
    private const int Glance = 45;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("halvorine-");
    private readonly SdlWindow? window;
    private long last = Stopwatch.GetTimestamp();

    /// <param name="draws">False leaves out the graphics driver, but nothing that the game itself does.</param>
    public WholeGame(bool draws = true)
    {
        Device.DataFolder = data.FullName;
        CommonConfig.AIKeyboard = true;
        if (draws) Gpu = new GlGpu(window = new SdlWindow("Halvorine", 1280, 720, hidden: true));
        Loop.Start(new NullHost(), Gpu is { } gpu ? gpu : new NullGpu(), new NullAudio());
        GameStart.Begin();
        Precompiling = GameStart.Precompile();
        Until(static () => Scenes.Active?.Path.Contains(ScenePath.MainMenu, StringComparison.Ordinal) == true);
    }

    public GlGpu? Gpu { get; }
    public Thread Precompiling { get; }

    /// <summary>How long the last match took to load.</summary>
    public TimeSpan SeenAfter { get; private set; }

    /// <summary>
    /// Goes through the windows before a friendly match and plays it until its teams have marched in; each number has two
    /// teams of its own.
    /// </summary>
    /// <param name="watches">False skips the march-in, in which most men are painted as they look from near.</param>
    public TestSample StartMatch(int number, bool watches = false)
    {
        Lessons.Skip();
        const int step = 37;
        var friendly = FriendlyMatchManager.Instance;
        friendly.CreateDefaultCup();
        friendly.ChangeTeams(friendly.Teams[number * step % friendly.Teams.Count], true);
        friendly.ChangeTeams(friendly.Teams[(number * step + 1) % friendly.Teams.Count], false);
        var prematch = ViewManager.Instance.OpenWindow<Win_Prematch>(WindowID.Win_Prematch)!.Fill(friendly.GetNextMatch()!);
        Run(Glance);
        prematch.BtnPlay.onClick.Invoke();
        Run(Glance);
        ScriptedPlayer.AcceptLineUp();
        var loadingSince = Stopwatch.GetTimestamp();
        TestSample? match = null;
        Until(() => (match = Running.Match) is { CurrentState: > AIMatchState.FirstFrame });
        SeenAfter = Stopwatch.GetElapsedTime(loadingSince);
        Until(() =>
        {
            if (!watches) ScriptedPlayer.SkipScene();
            return match!.CurrentState != AIMatchState.March_In;
        });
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
        window?.Dispose();
        data.Delete(true);
    }

    private void Until(Func<bool> answer)
    {
        for (var start = Stopwatch.GetTimestamp(); !answer(); Frame())
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60) throw new TimeoutException("The game hangs.");
    }
}
