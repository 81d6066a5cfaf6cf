/*
 * Turns the state of a match into held keys or stick positions, one decision per call of Step.
 * Step first clears windows, scenes and replays, lets go of keys whose time is up, and then picks
 * set piece, pass, attack or defence. Those go through Steer for the direction and Press for the
 * buttons. Press notes in releases when a key must come up, and in rest when the next press may
 * come, so both depend on Step being called steadily. LetGo ends the play.
 */
namespace Support;

/// <summary>
/// Plays the user's side with nothing but keys, or nothing but a gamepad: runs at the goal, shoots near it, passes when pressed,
/// and hunts the ball.
/// </summary>
public sealed class ScriptedPlayer(TestSample match, bool pad)
{
    private const float ShootFrom = 22, PassWhenNearer = 1.5f, Charge = .2f;

    /// <summary>
    /// Each arrow with its direction, where up is plus y; Steer measures the wanted way against it.
    /// </summary>
    private static readonly (int Key, int X, int Y)[] Arrows = [(Keys.Left, -1, 0), (Keys.Right, 1, 0), (Keys.Up, 0, 1), (Keys.Down, 0, -1)];

    private readonly Dictionary<int, float> releases = [];
    private float rest;

    public Controls Controls { get; init; } = new();

    /// <summary>Lets cutscenes and replays run to their end.</summary>
    public bool Watches { get; init; }

    private int PassKey => pad ? Keys.PadNorth : 's';
    private int ShotKey => pad ? Keys.PadEast : 'd';
    private int PressKey => pad ? Keys.PadNorth : 'w';
    private int SprintKey => pad ? Keys.PadRightShoulder : 'e';

    /// <summary>
    /// Team 0 runs at the goal at plus HomeGoalNet, any other team at the mirrored one.
    /// </summary>
    private float GoalX => match.UserTeamId == 0 ? match.HomeGoalNet : -match.HomeGoalNet;

    /// <summary>Plays on with the men he has.</summary>
    public static void AcceptLineUp()
    {
        if (ViewManager.Instance.GetWindow<Win_Formation>(WindowID.Win_Formation) is { btnContinue.Owner.Active: true } window)
            window.btnContinue.onClick.Invoke();
    }

    /// <summary>Clicks a cutscene away.</summary>
    public static void SkipScene()
    {
        if (TimelineMgr.Instance is { CanSkip: true } director && DeviceWatch.Playing) director.btnSkip.onClick.Invoke();
    }

    /// <summary>Presses the button that leads on between two periods and at the end.</summary>
    public static void LeaveBreak()
    {
        if (ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics) is { btnHome.Owner.Active: true } window) window.btnHome.onClick.Invoke();
        AcceptLineUp();
        if (TimelineMgr.Instance?.Owner.GetInParents<TestSample>() is { } match) Viewer.SkipReplays(match);
    }

    /// <summary>Call before every frame.</summary>
    public void Step()
    {
        AcceptLineUp();
        if (!Watches) SkipScene();
        if (!Watches) Viewer.SkipReplays(match);
        // Due keys come up before the match state is checked, so none is kept down by a pause in
        // play. The copy lets entries be removed while the loop runs.
        foreach (var (key, time) in releases.ToArray())
            if (Clock.Now >= time && releases.Remove(key)) Controls.Key(key, false);
        if (match.CurrentState != AIMatchState.Runing || !match.EnableInput)
        {
            Steer(Vector2.Zero);
            return;
        }
        var way = new Vector3(GoalX, 0, 0) - match.Ball.Position;
        if (CameraSetting.Instance is { CurrentGameMode: not EngineMessages.GameMode.Normal } camera) TakeSetPiece(camera);
        else if (match.touchInput.singlePass.ActiveSelf) Throw();
        else if (match.Offensive) Attack(way);
        else Defend();
    }

    /// <summary>Takes the hands off, or keys held at the end would steer the windows that follow.</summary>
    public void LetGo()
    {
        Steer(Vector2.Zero);
        foreach (var key in releases.Keys) Controls.Key(key, false);
        releases.Clear();
    }

    private void Attack(Vector3 way)
    {
        var near = way.Length() < ShootFrom;
        // Far out he runs straight along x; only within 30 of the goal line does he also turn
        // towards the middle of the goal.
        Steer(new Vector2(way.X, MathF.Abs(way.X) < 30 ? way.Z : 0));
        if (Clock.Now < rest) return;
        if (near) Press(ShotKey, Charge, 1);
        else if (match.GetNearestPlayerToBall(match.OpponentId) is { } rival && Vector3.Distance(rival.Position, match.Ball.Position) < PassWhenNearer)
            Press(PassKey, .15f, .8f);
        else Press(SprintKey, .4f, .1f);
    }

    private void Defend()
    {
        Steer(Vector2.Zero);
        if (Clock.Now >= rest) Press(PressKey, 1.5f, 0);
    }

    private void Throw()
    {
        Steer(Vector2.Zero);
        if (Clock.Now >= rest) Press(PassKey, .15f, 1);
    }

    private void TakeSetPiece(CameraSetting camera)
    {
        Steer(camera.CurrentGameMode == EngineMessages.GameMode.Penalty ? Vector2.UnitX : Vector2.Zero);
        if (Clock.Now < rest) return;
        // A penalty is always shot, any other set piece only from nearer than 28. The next press
        // comes 3.3 seconds later: .3 held and 3 of rest.
        var shoots = camera.CurrentGameMode == EngineMessages.GameMode.Penalty || Vector3.Distance(match.Ball.Position, new Vector3(GoalX, 0, 0)) < 28;
        Press(shoots ? ShotKey : PassKey, .3f, 3);
    }

    /// <summary>
    /// Steering goes on during hold and pause, only further presses wait. A shot begun at second 10
    /// comes up at 10.2 and keeps rest until 11.2.
    /// </summary>
    private void Press(int key, float hold, float pause)
    {
        if (releases.ContainsKey(key)) return;
        Controls.Key(key, true);
        releases[key] = Clock.Now + hold;
        rest = Clock.Now + hold + pause;
    }

    private void Steer(Vector2 way)
    {
        if (way != Vector2.Zero) way = Vector2.Normalize(way);
        if (pad)
        {
            Controls.Stick(way);
            return;
        }
        foreach (var (key, x, y) in Arrows)
        {
            // The limit is just under the sine of 22.5 degrees, which gives eight even directions:
            // (.8, .6) holds right and up, (.98, .2) right only.
            var wanted = way.X * x + way.Y * y > .38f;
            // Only a change is sent, judged by the key state that the platform reports.
            if (wanted != Platform.Input.Key(key)) Controls.Key(key, wanted);
        }
    }
}
