using EngineMessages;
using Football;

namespace Support.Cutscenes;

/// <summary>
/// A match crowded with goals, cards, injuries and changes, whose user skips, pauses and perhaps quits at random moments.
/// It must come back to the menu; meanwhile the longest standstill after a cutscene or replay is taken.
/// </summary>
internal sealed class RestlessMatch
{
    private const float Frame = .1f, LongestMatchSeconds = 1500, PatienceSeconds = 240;
    private const float SkipChance = .12f, PauseChance = .01f, ResumeChance = .3f, HappeningChance = .25f;

    private static readonly int[] SkipKeys = [Keys.Escape, Keys.PadSouth, Keys.PadEast];

    private readonly TestHost host;
    private readonly Platform.Rng luck;
    private readonly StagedMatch staged;
    private readonly int happeningsPerPeriod;
    private readonly bool keepsLevel;
    private int happenings, scenesUntilQuit;
    private int? heldKey;
    private string shown = "";

    /// <summary>Seconds since a cutscene or replay ended, until something goes on.</summary>
    private float? standstill;

    /// <param name="number">Seeds the match. Every third ends in a shoot-out, every fourth is quit.</param>
    public RestlessMatch(TestHost host, int number, int happeningsPerPeriod)
    {
        this.host = host;
        this.happeningsPerPeriod = happeningsPerPeriod;
        luck = new(number);
        keepsLevel = number % 3 == 0;
        scenesUntilQuit = number % 4 == 0 ? luck.Range(1, 2 * happeningsPerPeriod) : -1;
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var fixture = FriendlyMatchManager.Instance.GetNextMatch()!;
        fixture.HasExtraTime = fixture.HasPenalties = keepsLevel;
        staged = new StagedMatch(fixture, () => host.Run(1, Frame));
        staged.Director.OnTimelineStart += OnScene;
    }

    public Dictionary<TimelineType, int> Scenes { get; } = [];
    public float LongestStandstill { get; private set; }
    public string StandstillAfter { get; private set; } = "nothing";
    public int Pauses { get; private set; }
    public bool WasQuit { get; private set; }
    public MatchPhase LastPhase { get; private set; }

    private TestSample Game => staged.Game;
    private bool Shows => staged.Scene != TimelineType.None || Game.CurrentState == AIMatchState.Replay || Game.highlightUI.Owner.Active;

    public void Play()
    {
        staged.Bring("march-in");
        var end = Clock.Now + LongestMatchSeconds;
        for (var patience = new Patience(PatienceSeconds); Game.Alive(); staged.Step())
        {
            if (Clock.Now > end || patience.IsOver)
                throw new TimeoutException($"The match hangs: {Game.CurrentState}, {staged.Scene}, window {ViewManager.Instance.CurrentWindowId}.");
            LastPhase = Game.CurrentMatchPhase;
            TimeStandstill();
            Act();
            if (!Shows && Game.CurrentState == AIMatchState.Runing && staged.Resting is { Live: true } match) Happen(match);
        }
        LetGo();
        host.Until(static () => Platform.Scenes.Active!.Path.Contains(ScenePath.MainMenu, StringComparison.Ordinal), delta: Frame);
        host.Run(10, Frame);
        ViewManager.Instance.CloseAllWindow();
    }

    private void OnScene(TimelineType type)
    {
        Scenes[type] = Scenes.GetValueOrDefault(type) + 1;
        if (scenesUntilQuit > 0) scenesUntilQuit--;
    }

    private void TimeStandstill()
    {
        var goesOn = Library.Match is { Restarts.Stage: not (Stage.Stopped or Stage.Break) } && Game.CurrentState == AIMatchState.Runing;
        var ended = TestSample.matchData!.isFinished && ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics);
        if (Shows) standstill = 0;
        else if (goesOn || ended || Game.CurrentState == AIMatchState.End) standstill = null;
        // a banner may lie over the window that waits for the user
        else if (DeviceWatch.Playing && !ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics)) standstill += Frame;
        if (Shows) shown = staged.Scene == TimelineType.None ? "a replay" : $"{staged.Scene}";
        if (!(standstill > LongestStandstill)) return;
        LongestStandstill = standstill.Value;
        StandstillAfter = shown;
    }

    private void Act()
    {
        if (LetGo()) return;
        if (ViewManager.Instance.GetWindow<Win_Confirm>(WindowID.Win_Confirm) != null) Press(Keys.Enter);
        else if (!DeviceWatch.Playing)
        {
            if (luck.Value < ResumeChance) LeaveWindow();
        }
        else if (scenesUntilQuit == 0 && Shows && luck.Value < SkipChance) Quit();
        else if (luck.Value < PauseChance) Pause();
        else if (luck.Value < SkipChance) Skip();
    }

    private void Skip()
    {
        if (Shows && luck.Range(0, SkipKeys.Length + 1) > 0) Press(luck.Pick(SkipKeys));
        else ScriptedPlayer.SkipScene();
    }

    private void LeaveWindow()
    {
        if (ViewManager.Instance.GetCurrentWindow() is Win_Statistics { btnHome.Owner.Active: false }) Press(Keys.Escape);
        else ScriptedPlayer.LeaveBreak();
    }

    /// <summary>Also in a scene: he may have asked just before it began.</summary>
    private void Pause()
    {
        if (Game.CurrentState is AIMatchState.End or < AIMatchState.March_In || Library.Match is not { Periods: { Over: false, InBreak: false } }) return;
        Pauses++;
        Game.btnSetting.onClick.Invoke();
    }

    private void Quit()
    {
        WasQuit = true;
        scenesUntilQuit = -1;
        Game.AskToQuit();
    }

    private void Happen(Football.Match match)
    {
        if (match.Periods.InShootout || luck.Value > HappeningChance) return;
        var team = luck.Range(0, 2);
        var lead = match.Sides[0].Score - match.Sides[1].Score;
        var place = new Vector2(luck.Range(20f, 53f), luck.Range(-33f, 33f));
        if (happenings++ < happeningsPerPeriod) Incident(match, team, place);
        else if (keepsLevel && lead != 0) match.Goal(lead > 0 ? 1 : 0, place);
        else
        {
            match.EndPeriod();
            // extra time is short
            happenings = Game.CurrentMatchPhase == MatchPhase._1StHalf ? 0 : happeningsPerPeriod - 1;
        }
    }

    private void Incident(Football.Match match, int team, Vector2 place)
    {
        switch (luck.Range(0, 7))
        {
            case 0 or 1: match.Goal(team, place); break;
            case 2: match.Foul(team, Happenings.YellowFoul, again: true); break;
            case 3: match.Foul(team, Happenings.RedFoul); break;
            case 4: match.Injure(team); break;
            default:
                Practice.Give(match, GameMode.ThrowIn, mine: false, place: null);
                Game.Substitute(team, 1, injured: true);
                Game.Substitute(team, luck.Range(1, 3));
                break;
        }
    }

    private void Press(int key)
    {
        Platform.Input.State.Key(key, true);
        heldKey = key;
    }

    private bool LetGo()
    {
        if (heldKey is not { } key) return false;
        Platform.Input.State.Key(key, false);
        heldKey = null;
        return true;
    }
}
