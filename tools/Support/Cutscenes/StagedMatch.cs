using EngineMessages;
using Football;

namespace Support.Cutscenes;

/// <summary>A match of the real game in which any cutscene can be brought about. Those on the way are skipped.</summary>
internal sealed class StagedMatch
{
    private const double PatienceSeconds = 120;

    private static readonly Vector2 ScorersPlace = new(42, -9);

    private readonly Action frame;

    /// <param name="frame">Runs one frame of the game.</param>
    public StagedMatch(CupMatchBase fixture, Action frame)
    {
        this.frame = frame;
        CommonConfig.AIKeyboard = true;
        Lessons.Skip();
        MatchKits.Choose(fixture);
        TestSample.matchData = fixture;
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(fixture, null));
        for (var patience = new Patience(PatienceSeconds); TimelineMgr.Instance?.aiMatch == null; frame())
            if (patience.IsOver) throw new TimeoutException("The match does not load.");
        Director = TimelineMgr.Instance;
    }

    /// <summary>In an order in which one match can show them all.</summary>
    public static IReadOnlyList<string> Names { get; } =
    [
        "march-in", "goal", "yellow", "second-yellow", "red", "substitution", "substitutions", "injury", "injured-off",
        "half-time", "second-half", "full-time",
    ];

    public TimelineMgr Director { get; }
    public TestSample Game => Director.aiMatch;
    public TimelineType Scene => Director.CurrentType;

    /// <summary>The engine's match, unless its thread is at work.</summary>
    public Football.Match? Resting => EngineWork.Resting;

    /// <summary>Runs until the first frame of the scene with this name.</summary>
    public void Bring(string name)
    {
        const int home = 0;
        switch (name)
        {
            case "march-in": Await(TimelineType.March_In); break;
            case "goal": Cause(TimelineType.NormalCelebration, match => match.Goal(home, ScorersPlace)); break;
            case "far-goal": Cause(TimelineType.NormalCelebration, match => match.Goal(home, new(48, 25))); break;
            case "near-goal": Cause(TimelineType.NormalCelebration, match => match.Goal(home, new(44, -26))); break;
            case "away-goal": Cause(TimelineType.NormalCelebration, match => match.Goal(1, ScorersPlace)); break;
            case "yellow": Cause(TimelineType.Foul, match => match.Foul(home, Happenings.YellowFoul)); break;
            case "second-yellow": Cause(TimelineType.Foul, match => match.Foul(home, Happenings.YellowFoul, again: true)); break;
            case "red": Cause(TimelineType.Foul, match => match.Foul(1, Happenings.RedFoul)); break;
            case "substitution": Change(() => Game.Substitute(home, 1)); break;
            case "substitutions": Change(() => Array.ForEach([0, 1], team => Game.Substitute(team, 2 - team))); break;
            case "injury": Cause(TimelineType.Injured, match => match.Injure(home)); break;
            case "injured-off": Change(() => Game.Substitute(home, 1, injured: true)); break;
            case "half-time": Cause(TimelineType.Match_Leave_Half, static match => match.EndPeriod()); break;
            case "second-half": Await(TimelineType.March_In_Half); break;
            case "full-time": EndMatch(); break;
            case "shoot-out": DecideByPenalties(); break;
            default: throw new ArgumentException($"No scene is called {name}.");
        }
    }

    public void Step()
    {
        frame();
        EngineWork.Wait();
    }

    /// <summary>Goes on as a player in a hurry does.</summary>
    public void Until(Func<bool> answer)
    {
        for (var patience = new Patience(PatienceSeconds); !answer(); Step())
        {
            if (patience.IsOver) throw new TimeoutException($"The match stands at {Game.CurrentState}, scene {Scene}.");
            ScriptedPlayer.SkipScene();
            ScriptedPlayer.LeaveBreak();
        }
    }

    /// <summary>Until the ball has been in play for so long.</summary>
    public Football.Match Play(float seconds = 1.5f)
    {
        var since = Clock.Now;
        Until(() =>
        {
            if (Scene != TimelineType.None || Game.CurrentState != AIMatchState.Runing || Library.Match is not { Live: true }) since = Clock.Now;
            return Clock.Now - since >= seconds && Resting is { Live: true };
        });
        return Library.Match!;
    }

    private void Await(TimelineType type) => Until(() => Scene == type);

    private void Cause(TimelineType type, Action<Football.Match> happen)
    {
        happen(Play());
        Await(type);
    }

    private void Change(Action ask) => Cause(TimelineType.Substitution, match =>
    {
        Practice.Give(match, GameMode.ThrowIn, mine: false, place: null);
        ask();
    });

    /// <summary>For a fixture that goes on until somebody has won.</summary>
    private void DecideByPenalties()
    {
        for (MatchPhase phase; (phase = Game.CurrentMatchPhase) != MatchPhase.Penalties;)
        {
            var match = Play();
            Practice.KeepLevel(match);
            match.EndPeriod();
            Until(() => Game.CurrentMatchPhase != phase);
        }
        Await(TimelineType.Match_Leave);
    }

    private void EndMatch()
    {
        // after a break the new half has to begin first
        Play();
        if (Game.CurrentMatchPhase == MatchPhase._1StHalf) Bring("half-time");
        Cause(TimelineType.Match_Leave, static match => match.EndPeriod());
    }
}
