using System.Diagnostics;
using Common;
using HV;
using static Bench.Resuming.LifeReport;

namespace Bench.Resuming;

/// <summary>One life of the whole game, with its own threads and files but no pictures. It tells what it sees and runs until it is killed.</summary>
internal abstract class KilledLife(string folder)
{
    protected const int LongestWait = 240;

    private const float FrameSeconds = .1f;
    private const int FramesLeft = 500;

    protected string Folder { get; } = folder;

    protected static T? Find<T>() where T : Component =>
        Scenes.Loaded.SelectMany(static scene => scene.Roots).Select(static root => root.GetInChildren<T>()).FirstOrDefault(static found => found.Alive());

    /// <summary>From the program's start to the main menu.</summary>
    protected void Begin()
    {
        Device.DataFolder = Folder;
        Log.Written += static (level, text) =>
        {
            if (level == LogLevel.Error) Write(Kind.Error, text);
        };
        CommonConfig.AIKeyboard = true;
        Loop.Start(new NullHost(), new NullGpu(), new NullAudio());
        GameStart.Begin();
        Until(static () => Find<MainView>() != null && ViewManager.Instance.WindowCount == 0);
    }

    protected void Until(Func<bool> answer, bool watches = false)
    {
        for (var start = Stopwatch.GetTimestamp(); !answer(); Frame())
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > LongestWait)
                throw new TimeoutException($"The game hangs in {Find<TestSample>()?.CurrentState}, {ViewManager.Instance.CurrentWindowId}.");
            if (watches) continue;
            ScriptedPlayer.LeaveBreak();
            ScriptedPlayer.SkipScene();
        }
    }

    protected virtual void Frame() => Loop.Tick(FrameSeconds);

    protected void RunUntilKilled()
    {
        Console.WriteLine(Ready);
        // nothing is left running if the bench itself was ended
        for (var frame = 0; frame < FramesLeft; frame++)
        {
            Frame();
            Thread.Sleep(10);
        }
    }
}
