namespace Support;

/// <summary>
/// Plays the user's side with nothing but the mouse: pulls the stick on the screen, passes and shoots with the other buttons, and draws set pieces
/// along the line that is shown.
/// </summary>
public sealed class MousePlayer(TestSample match)
{
    private const float ShootFrom = 22, PassWhenNearer = 1.5f, Sprint = 1.6f, Charge = .2f, SwipeSteps = 5;

    private readonly KickHint hint = match.Owner.GetInChildren<KickHint>()!;
    private MouseButton? held;
    private float rest, pause;
    private int drawn;
    private Vector2 target;

    private static InputState Mouse => Platform.Input.State;
    private static float StickRadius => Loop.Host.Window.Height / 9f;

    /// <summary>Call before every frame.</summary>
    public void Step()
    {
        ScriptedPlayer.AcceptLineUp();
        ScriptedPlayer.SkipScene();
        Viewer.SkipReplays(match);
        if (Clock.Now >= rest) Release();
        if (match.CurrentState != AIMatchState.Runing || !match.EnableInput) LetGo();
        else if (CameraSetting.Instance is { CurrentGameMode: not (EngineMessages.GameMode.Normal or EngineMessages.GameMode.ThrowIn) }) Draw();
        else Play();
    }

    public void LetGo()
    {
        Release();
        Pull(Vector2.Zero);
        drawn = 0;
    }

    private void Play()
    {
        if (!match.Offensive)
        {
            if (match.GetNearestPlayerToBall(match.UserTeamId) is { } man) Pull(Flat(match.Ball.Position - man.Position) * Sprint);
            if (Clock.Now >= rest) Press(MouseButton.Right, .1f, 1.5f);
            return;
        }
        var goal = new Vector3(match.UserTeamId == 0 ? match.HomeGoalNet : -match.HomeGoalNet, 0, 0) - match.Ball.Position;
        Pull(Flat(goal) * Sprint);
        if (Clock.Now < rest) return;
        var pressed = match.GetNearestPlayerToBall(match.OpponentId) is { } rival && Vector3.Distance(rival.Position, match.Ball.Position) < PassWhenNearer;
        if (goal.Length() < ShootFrom) Press(MouseButton.Wheel, Charge, 1);
        else if (pressed || match.touchInput.singlePass.ActiveSelf) Press(MouseButton.Right, .15f, .8f);
    }

    /// <summary>From the ball to the mark.</summary>
    private void Draw()
    {
        if (drawn == 0 && (Clock.Now < rest || !hint.Owner.Active || CameraSetting.ControlCamera == null)) return;
        if (drawn == 0)
        {
            Pull(Vector2.Zero);
            target = OnScreen(hint.mark.Position);
            Mouse.Move(0, OnScreen(match.Ball.Position));
            Mouse.Press(0, true);
        }
        else Mouse.Move(0, Vector2.Lerp(OnScreen(match.Ball.Position), target, drawn / SwipeSteps));
        if (drawn++ < SwipeSteps) return;
        LetGo();
        rest = Clock.Now + 3;
    }

    private void Pull(Vector2 way)
    {
        var middle = new Vector2(StickRadius * 2.5f);
        var pulls = Platform.Input.Touches.Count > 0;
        if (way == Vector2.Zero)
        {
            if (pulls) Mouse.Press(0, false);
            return;
        }
        if (!pulls)
        {
            Mouse.Move(0, middle);
            Mouse.Press(0, true);
        }
        Mouse.Move(0, middle + way * StickRadius);
    }

    private void Press(MouseButton button, float hold, float pause)
    {
        Mouse.Click(button, true);
        (held, rest, this.pause) = (button, Clock.Now + hold, pause);
    }

    private void Release()
    {
        if (held is not { } button) return;
        Mouse.Click(button, false);
        held = null;
        rest = Clock.Now + pause;
    }

    private static Vector2 OnScreen(Vector3 place)
    {
        var seen = CameraSetting.ControlCamera!.ToScreen(place);
        return new Vector2(seen.X, seen.Y);
    }

    private static Vector2 Flat(Vector3 way) => way is { X: 0, Z: 0 } ? Vector2.Zero : Vector2.Normalize(new Vector2(way.X, way.Z));
}
