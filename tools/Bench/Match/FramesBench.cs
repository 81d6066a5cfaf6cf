using System.Diagnostics;
using System.Runtime;
using Common;
using HV;

namespace Bench.Match;

/// <summary>
/// What each frame of whole matches takes, with a pause, a substitution and the settings on the way, and what the longest did:
/// [MATCHES] [pictures], else without a graphics driver.
/// </summary>
internal sealed class FramesBench : IBenchmark
{
    private const int Shown = 12, Look = 120;
    private const double Most = 25;

    private readonly record struct Frame(double Time, double Own, double Compiled, double Collected, string What);

    private readonly List<Frame> frames = [];
    private TestSample match = null!;
    private bool draws;

    public string Name => "frames";

    private static Win_Statistics? Statistics => ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics);
    private static Win_Formation LineUp => ViewManager.Instance.GetWindow<Win_Formation>(WindowID.Win_Formation)!;

    public void Run(string[] args)
    {
        draws = args.Contains("pictures");
        using var game = new WholeGame(draws);
        CommonConfig.AIKeyboard = false;
        game.Precompiling.Join();
        for (var number = 1; number <= (int.TryParse(args.FirstOrDefault(), out var matches) ? matches : 1); number++)
        {
            frames.Clear();
            match = game.StartMatch(number);
            PlayMatch();
            Print();
            game.Leave(match);
            ViewManager.Instance.CloseAllWindow();
            game.Run(Look);
        }
    }

    private void PlayMatch()
    {
        var pause = Clock.Now + 40;
        Play(() => Clock.Now > pause);
        Do(match.btnSetting.onClick.Invoke);
        Do(Statistics!.FormationClick);
        Do(LineUp.btnSwitch.onClick.Invoke);
        Do(LineUp.btnSwitch.onClick.Invoke);
        Do(Substitute);
        Do(LineUp.btnConfirm.onClick.Invoke);
        Do(Statistics.SettingClick);
        Do(static () => ViewManager.Instance.CloseWindow(WindowID.Win_Setting, true));
        Do(Statistics.btnClose.onClick.Invoke);
        Play(static () => Statistics != null);
        Do(null);
        Do(Statistics.btnHome.onClick.Invoke);
        Do(LineUp.btnContinue.onClick.Invoke);
        Play(static () => Statistics != null);
        Do(null);
    }

    private static void Substitute()
    {
        var items = LineUp.Owner.GetAll<GUIFormationItem>().Where(static item => item.player != null && item.Owner.Active).ToList();
        items.Find(static item => item.UIRole == UIRole.SUB)!.btnSelect.onClick.Invoke();
        items.FindLast(static item => item.UIRole != UIRole.SUB)!.btnSelect.onClick.Invoke();
    }

    private void Play(Func<bool> done)
    {
        var player = new ScriptedPlayer(match, pad: false);
        while (!done())
        {
            player.Step();
            Measure(null);
        }
        player.LetGo();
    }

    /// <summary>The user then looks at the outcome for two real seconds, in which other threads do their part.</summary>
    private void Do(Action? click)
    {
        Measure(click);
        for (var i = 0; i < Look; i++)
        {
            Thread.Sleep(16);
            Measure(null);
        }
    }

    private void Measure(Action? click)
    {
        EngineWork.Wait();
        // what is drawn first costs most, and one frame of ten shows it soon enough
        FramePicture.Drawing = !draws || frames.Count % 10 == 0;
        var before = Moment();
        var (start, own) = (Stopwatch.GetTimestamp(), ThreadTime.Now);
        var (compiled, paused) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        click?.Invoke();
        Loop.Tick(1 / 60f);
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        frames.Add(new(time, (ThreadTime.Now - own).TotalMilliseconds, (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds,
            (GC.GetTotalPauseDuration() - paused).TotalMilliseconds, time < 3 ? "" : $"{before} -> {Moment()}"));
    }

    private (AIMatchState, EngineMessages.GameMode?, string) Moment() =>
        (match.CurrentState, CameraSetting.Instance?.CurrentGameMode, ViewManager.Instance.CurrentWindowId);

    private void Print()
    {
        var times = frames.Select(static f => f.Time).Order().ToArray();
        var spread = $"half below {times[times.Length / 2]:F2}, one in a hundred above {times[times.Length * 99 / 100]:F1}";
        Console.WriteLine($"{frames.Count} frames of {times.Average():F2} ms, {spread}, {times.Count(static t => t > Most)} above {Most}");
        Print("the longest, which other programs lengthen", static f => f.Time);
        Print("the costliest for the main thread", static f => f.Own);
    }

    private void Print(string title, Func<Frame, double> by)
    {
        Console.WriteLine($"  {title}:");
        foreach (var (i, f) in frames.Index().OrderByDescending(f => by(f.Item)).Take(Shown))
            Console.WriteLine(
                $"  {f.Time,6:F1} ms, {f.Own,5:F1} of the main thread, {f.Compiled:F1} compiling, {f.Collected:F1} collecting: frame {i} {f.What}");
    }
}
