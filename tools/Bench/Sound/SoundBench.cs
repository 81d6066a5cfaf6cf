using System.Globalization;
using Common;
using HV;
using Support.Competitions;

namespace Bench.Sound;

/// <summary>
/// Records what a viewer hears of a whole friendly who skips nothing: match.wav to listen to, voice.wav with the commentary alone,
/// ground.wav with all but the commentary, and match.csv with the start of every sound. [FOLDER [SEED]]
/// </summary>
internal sealed class SoundBench : IBenchmark
{
    private const double LongestMatch = 3600, WindowSeconds = 8;

    private TestSample? match;
    private ScriptedPlayer? player;
    private double windowSince;

    public string Name => "sound";

    public void Run(string[] args)
    {
        using var host = TestHost.Headless();
        GameStart.Begin();
        host.Until(static () => Halvorine.GameReady, 60);
        host.Run(30);
        if (args is [_, var seed]) Rng.Shared = new Rng(ulong.Parse(seed, CultureInfo.InvariantCulture));
        // so easy that the scripted player scores too
        EasySave.SetInt("CommonDifficulty", 0);
        Lessons.Skip();
        FriendlyMatchManager.Instance.CreateDefaultCup();
        FriendlyMatchManager.Instance.ChangeTeams(Friendlies.WeakestNation, isHome: false);
        var fixture = FriendlyMatchManager.Instance.GetNextMatch()!;
        TestSample.matchData = fixture;
        using var recorder = new Recorder(args is [var folder, ..] ? folder : "sound");
        Loop.Start(new NullHost(), new NullGpu(), recorder);
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(fixture, null));
        host.Until(() => (match = Running.Match) != null);
        player = new ScriptedPlayer(match!, pad: false) { Watches = true };
        while (match.Alive() && recorder.Seconds < LongestMatch) Step(host);
        Console.WriteLine($"{fixture.homeScore}:{fixture.awayScore} after {recorder.Seconds:0} s");
    }

    private void Step(TestHost host)
    {
        player!.Step();
        host.Run(1);
        LeaveBreak();
        EngineWork.Wait();
    }

    /// <summary>Reads the statistics and watches the highlights for a while, and goes on.</summary>
    private void LeaveBreak()
    {
        var window = ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics);
        var (reads, watches) = (window is { btnHome.Owner.Active: true }, match is { highlightUI.Owner.Active: true });
        if (!reads && !watches) windowSince = Clock.Real;
        else if (Clock.Real - windowSince < WindowSeconds) return;
        else if (reads) window!.btnHome.onClick.Invoke();
        else Viewer.SkipReplays(match!);
    }
}
