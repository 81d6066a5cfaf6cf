using EngineMessages;

namespace HV;

/// <summary>
/// Lets the user play set pieces with keys or a gamepad: the stick moves a mark to where the ball shall go, the button of a kick sends it there,
/// and while the button is held left and right bend the kick.
/// </summary>
public sealed class SetPieceKeys : MatchListener, InputListener
{
    /// <summary>Seconds after which a kick that was aimed is taken. Whoever waits longer has it taken for him, to wherever the computer likes.</summary>
    private const float Patience = 12;

    private const float WidestTurn = 75, BendSpeed = 2.5f, DiveStick = .2f, SameWay = .7f, Gone = .5f;

    /// <summary>So many seconds after the picture has changed, a stick that is still held from play aims after all.</summary>
    private const float Stale = .4f;

    /// <summary>Degrees beside the camera's way within which a team-mate is in the picture, by which it turns in a second, and at most.</summary>
    private const float InSight = 44, CameraTurn = 60, CameraReach = 20;

    /// <summary>
    /// Seconds within which a key is tapped: an unaimed goal kick or free kick stays short then. Else it goes so far at least, and farther when held.
    /// </summary>
    private const float Tap = .2f, Least = 15, Held = 35;

    public SlideInput slideInput = null!;
    public KickHint tutorial = null!;

    private readonly SetPieceAim aim = new();
    private IMatch match = null!;
    private InGameCameraModel model;
    private bool isMy, faceLeft, steered, aimed;
    private Vector2 stale;
    private Vector3 ball;
    private int dive;
    private float middle, curl, waited, held;
    private InputFunction? charging;

    private bool Aims => isMy && model is not (InGameCameraModel.NORMAL or InGameCameraModel.ThrowIn);

    public override IEnumerable<OpCode>? FocusOpcode() => null;
    public override void OnMatchCreate(IMatch match, Peripherals peripherals) => this.match = match;
    public override InputListener GetInputListener() => this;

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy)
    {
        (model, this.isMy, this.faceLeft, ball) = (to, isMy, faceLeft, ballPos);
        (charging, curl, dive, steered, aimed, waited) = (null, 0, 0, false, false, 0);
        (middle, stale) = (CameraYaw, WayOf(TouchInputSystem.DeviceStick()));
        aim.Start(to, ballPos, faceLeft, null);
    }

    /// <summary>The mate who is nearest to so many metres away, of those whom the camera shows; the taker stands behind the ball.</summary>
    private Vector3? NearestMate(float wished)
    {
        Vector3? nearest = null;
        float Off(Vector3 place) => MathF.Abs(Vector3.Distance(place, ball) - wished);
        for (var i = 0; i < match.StarterPlayerCount; i++)
        {
            var place = match.Players[match.UserTeamId, i].Transform.Position;
            // who is off stands under the pitch
            if (place.Y < -1 || MathF.Abs(MathF.IEEERemainder(SetPieceAim.YawOf(place - ball) - middle, 360)) > InSight) continue;
            if (nearest is not { } other || Off(place) < Off(other)) nearest = place with { Y = 0 };
        }
        return nearest;
    }

    public override void OnUpdate(IMatch match)
    {
        if (!match.EnableInput || !Aims) return;
        var gone = Vector3.Distance(match.Ball.Position, ball) > Gone;
        if (gone) tutorial.Owner.SetActive(false);
        if (gone || slideInput.Kicking || slideInput.Kicked) return;
        var stick = TouchInputSystem.DeviceStick();
        if (waited < Stale && Vector2.Dot(WayOf(stick), stale) > SameWay) stick = Vector2.Zero;
        else stale = Vector2.Zero;
        aimed |= stick != Vector2.Zero;
        var turnsCamera = slideInput.Drags;
        steered |= aimed || turnsCamera;
        if (!steered) Suggest();
        if (turnsCamera) aim.Yaw = CameraYaw;
        else if (charging is { } kick)
        {
            if (model == InGameCameraModel.PENALTY) aim.Lean(stick.X);
            else curl = Math.Clamp(curl - stick.X * BendSpeed * Clock.Delta, -1, 1);
            aim.Steer(stick with { X = 0 }, kick, Clock.Delta);
        }
        else
        {
            aim.Steer(stick, aim.Usual, Clock.Delta);
            if (stick != Vector2.Zero) TurnCamera();
        }
        var shown = charging ?? aim.Usual;
        tutorial.Show(match.Ball.Position, aim.Target(shown), curl, aim.Sent(shown));
        waited += Clock.Delta;
        if (waited > Patience && aimed && !slideInput.ValidInput) Kick(shown);
    }

    /// <summary>The line shows a mouse what to draw, so it leads a penalty past the goalkeeper. Keys choose the side themselves.</summary>
    private void Suggest()
    {
        var lifts = model is InGameCameraModel.GOAL_KICK or InGameCameraModel.FREE_KICK && charging is not (null or InputFunction.Shortpass);
        if (lifts) held += Clock.Delta;
        var far = lifts && held > Tap;
        aim.Start(model, ball, faceLeft, NearestMate(far ? Least + Held * MathF.Min(held / UIPlayerInfo.PassChargeMaxTime, 1) : 0));
        if (model == InGameCameraModel.PENALTY && DeviceWatch.LastUsed == InputDevice.Pointer) aim.Lean(1);
    }

    /// <summary>The engine gets the finished kick instead of the buttons.</summary>
    public void HandleInput(InputData input)
    {
        if (model == InGameCameraModel.PENALTY && !isMy) Dive(input);
        if (!Aims) return;
        for (var i = 0; i < input.Events.Count; i++)
        {
            var e = input.Events[i];
            if (e.Type == InputEventType.Joyaxismotion || !SetPieceAim.IsKick(e.Func)) continue;
            input.Events.RemoveAt(i--);
            if (e.Type == InputEventType.KeyDown) (charging, curl, held) = (e.Func, 0, 0);
            else if (charging == e.Func) Kick(e.Func);
        }
    }

    private void Kick(InputFunction function)
    {
        if (model == InGameCameraModel.PENALTY) function = InputFunction.Shot;
        slideInput.Kick(aim.Target(function), aim.Sent(function), curl);
        charging = null;
    }

    /// <summary>
    /// The camera circles a point ahead of the ball, so it goes along only with a far mark, and no farther than keeps the ball in the picture.
    /// </summary>
    private void TurnCamera()
    {
        if (model == InGameCameraModel.PENALTY) return;
        aim.Yaw = middle + Math.Clamp(MathF.IEEERemainder(aim.Yaw - middle, 360), -WidestTurn, WidestTurn);
        if (CameraSetting.Instance is not { } camera || Clock.Delta == 0) return;
        var turn = Math.Clamp((aim.Yaw - middle) * Math.Clamp((aim.Length - 10) / 30, 0, .7f), -CameraReach, CameraReach);
        var step = Math.Clamp(MathF.IEEERemainder(middle + turn - CameraYaw, 360), -CameraTurn * Clock.Delta, CameraTurn * Clock.Delta);
        if (MathF.Abs(step) > .01f) camera.OnPlacementCameraRotate(-step * Loop.Host.Window.Width / (Clock.Delta * camera.placementRotateSpeed));
    }

    /// <summary>The engine knows dives only as buttons; a stick presses them, and until the kick it may change its mind.</summary>
    private void Dive(InputData input)
    {
        var x = 0f;
        foreach (var e in input.Events)
            if (e.Type == InputEventType.Joyaxismotion && e.Jaxis == JoystickAxis.Horizontal) x = e.Jaxisvalue;
        if (MathF.Abs(x) < DiveStick || MathF.Sign(x) == dive) return;
        dive = MathF.Sign(x);
        var side = x < 0 ? InputFunction.Left : InputFunction.Right;
        input.Events.Insert(0, new InputEvent { Type = InputEventType.KeyDown, Func = side });
        input.Events.Insert(1, new InputEvent { Type = InputEventType.KeyUp, Func = side });
    }

    private static Vector2 WayOf(Vector2 stick) => stick == Vector2.Zero ? stick : Vector2.Normalize(stick);

    private static float CameraYaw => CameraSetting.ControlCamera is { } camera ? SetPieceAim.YawOf(camera.Transform.Forward) : 0;
}
