using Common;
using HV;

namespace Bench.Sound;

/// <summary>
/// Records what is heard of a whole friendly: match.wav to listen to, voice.wav with the commentary alone, and match.csv with
/// the start of every sound. [FOLDER]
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
        // so easy that the scripted player scores too
        EasySave.SetInt("CommonDifficulty", 0);
        EasySave.SetInt("_teaching", 1);
        FriendlyMatchManager.Instance.CreateDefaultCup();
        FriendlyMatchManager.Instance.ChangeTeams(WeakestNation(), isHome: false);
        var fixture = FriendlyMatchManager.Instance.GetNextMatch()!;
        TestSample.matchData = fixture;
        using var recorder = new Recorder(args is [var folder] ? folder : "sound");
        Loop.Start(new NullHost(), new NullGpu(), recorder);
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(fixture, null));
        host.Until(() => (match = Find()) != null);
        player = new ScriptedPlayer(match!, pad: false);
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

    /// <summary>Reads the statistics for a while, as a player would, and goes on.</summary>
    private void LeaveBreak()
    {
        if (ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics) is not { btnHome.Owner.Active: true } window) windowSince = Clock.Real;
        else if (Clock.Real - windowSince > WindowSeconds) window.btnHome.onClick.Invoke();
    }

    private static int WeakestNation() =>
        FriendlyMatchManager.Instance.TeamDataManager.GetTeamsByType(TeamType.NationalTeam)
            .Where(static team => !team.IsFemale).MinBy(static team => team.Ability)!.id;

    private static TestSample? Find() =>
        Scenes.Loaded.SelectMany(static scene => scene.Roots).Select(static root => root.Get<TestSample>()).FirstOrDefault(static m => m.Alive());
}
