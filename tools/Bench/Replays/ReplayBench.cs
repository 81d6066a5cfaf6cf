using Common;
using HV;
using Platform.Desktop;

namespace Bench.Replays;

/// <summary>
/// Lets the computer play the real game until so many goals were shown again, and tells whether the ball was seen in them.
/// The first replay of each kind at each end becomes a strip with a row for each camera, as does the reel: FOLDER [GOALS].
/// </summary>
internal sealed class ReplayBench : IBenchmark
{
    private const float PlayFrame = .05f, WatchFrame = 1 / 30f, ReelSeconds = 40, Patience = 3000;

    private readonly HashSet<string> filmed = [];
    private DesktopTest host = null!;
    private string folder = "";
    private int goals, lost, hidden;

    public string Name => "replays";

    public void Run(string[] args)
    {
        folder = args.Length > 0 ? args[0] : throw new ArgumentException("Where shall the strips go?");
        var wanted = args.Length > 1 ? int.Parse(args[1]) : 20;
        Directory.CreateDirectory(folder);
        CommonConfig.AIKeyboard = true;
        using (host = DesktopTest.Pictures(Strip.Wide, Strip.High))
        {
            GameStart.Begin();
            host.Until(static () => Halvorine.GameReady, 60);
            host.Run(30);
            while (goals < wanted) PlayMatch(Start());
        }
        Console.WriteLine($"{goals} goal replays: the ball left the picture in {lost}, and was behind the stadium in {hidden}");
    }

    private TestSample Start()
    {
        Lessons.Skip();
        FriendlyMatchManager.Instance.CreateDefaultCup();
        TestSample.matchData = FriendlyMatchManager.Instance.GetNextMatch();
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(TestSample.matchData!, null));
        TestSample? match = null;
        host.Until(() => (match = Running.Match) is { CurrentState: > AIMatchState.FirstFrame }, Patience);
        return match!;
    }

    private void PlayMatch(TestSample match)
    {
        var stager = new Stager(match);
        var sight = new BallSight(match);
        host.Until(() =>
        {
            if (match.CurrentState == AIMatchState.Replay) Watch(match, stager.Scene, sight);
            if (match.highlightUI.Owner.Active) WatchReel(match, sight);
            ScriptedPlayer.SkipScene();
            if (ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics)) ScriptedPlayer.LeaveBreak();
            if (match.Alive()) stager.Step();
            return !match.Alive();
        }, Patience, PlayFrame);
        host.Until(static () => ViewManager.Instance.WindowCount == 0, Patience);
    }

    private void Watch(TestSample match, string scene, BallSight sight)
    {
        Film(scene, sight, () => match.CurrentState != AIMatchState.Replay);
        if (!scene.StartsWith("goal", StringComparison.Ordinal)) return;
        goals++;
        if (sight.Lost > 0) lost++;
        if (sight.Hidden > 0) hidden++;
    }

    private void WatchReel(TestSample match, BallSight sight)
    {
        // the first scene is read beside the frames, which pass quickly here
        host.Until(() =>
        {
            Thread.Sleep(1);
            return TimelineMgr.Instance!.currentMode == TimelineMgr.CameraMode.Replay || !match.highlightUI.Owner.Active;
        }, Patience, WatchFrame);
        var end = Clock.Now + ReelSeconds;
        Film($"reel-{goals}", sight, () => Clock.Now > end || !match.highlightUI.Owner.Active);
        while (match.highlightUI.Owner.Active) Viewer.SkipReplays(match);
    }

    private void Film(string scene, BallSight sight, Func<bool> over)
    {
        var strip = filmed.Add(scene) ? new Strip(host) : null;
        sight.Begin();
        host.Until(() =>
        {
            if (over()) return true;
            sight.Look();
            strip?.Take(sight.Shots.LastOrDefault());
            return false;
        }, Patience, WatchFrame);
        strip?.Save(Path.Combine(folder, scene + ".png"));
        Console.WriteLine($"{scene}: {string.Join(", ", sight.Shots)}; of {sight.Frames} frames the ball is outside {sight.Lost}, hidden in {sight.Hidden}; "
            + $"at most {sight.Deserted.Frames} in a row, up to {sight.Deserted.Last}, show nobody ({sight.Deserted.Shot})");
    }
}
