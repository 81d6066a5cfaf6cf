using EngineMessages;

namespace HV;

/// <summary>
/// Lets the user play set pieces with keys or a gamepad: left and right aim, holding a kick's button gives it strength,
/// and left and right bend the kick meanwhile.
/// </summary>
public sealed class SetPieceKeys : MatchListener, InputListener
{
    private const float TurnSpeed = 40, WidestTurn = 75, BendSpeed = 2.5f, DiveStick = .2f;

    public SlideInput slideInput = null!;
    public KickHint tutorial = null!;

    private IMatch match = null!;
    private InGameCameraModel model;
    private bool isMy, faceLeft, dived;

    // degrees about the up axis, as a camera's
    private float middle, aim;

    private InputFunction? charging;
    private float since, curl;

    private bool Aims => isMy && model is InGameCameraModel.FREE_KICK or InGameCameraModel.GOAL_KICK or InGameCameraModel.CORNER;

    public override IEnumerable<OpCode>? FocusOpcode() => null;
    public override void OnMatchCreate(IMatch match, Peripherals peripherals) => this.match = match;
    public override InputListener GetInputListener() => this;

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy)
    {
        (model, this.isMy, this.faceLeft) = (to, isMy, faceLeft);
        (charging, curl, dived) = (null, 0, false);
        middle = aim = CameraYaw;
    }

    public override void OnUpdate(IMatch match)
    {
        if (!match.EnableInput) return;
        var stick = TouchInputSystem.DeviceStick();
        if (Aims)
        {
            if (slideInput.ValidInput) aim = CameraYaw;
            else if (charging == null) TurnTo(aim + stick.X * TurnSpeed * Clock.Delta);
            else curl = Math.Clamp(curl - stick.X * BendSpeed * Clock.Delta, -1, 1);
            tutorial.Show(match.Ball.Position, Target(charging ?? InputFunction.Shortpass), curl);
        }
        else if (isMy && model == InGameCameraModel.PENALTY)
        {
            tutorial.Show(match.Ball.Position, SetPieceAim.Penalty(stick, faceLeft), 0);
        }
    }

    /// <summary>The engine gets the finished kick instead of the buttons.</summary>
    public void HandleInput(InputData input)
    {
        if (model == InGameCameraModel.PENALTY && !isMy && !dived) Dive(input);
        if (!Aims) return;
        for (var i = 0; i < input.Events.Count; i++)
        {
            var e = input.Events[i];
            if (e.Type == InputEventType.Joyaxismotion || !SetPieceAim.IsKick(e.Func)) continue;
            input.Events.RemoveAt(i--);
            if (e.Type == InputEventType.KeyDown) (charging, since, curl) = (e.Func, Clock.Now, 0);
            else if (charging == e.Func) Kick(e.Func);
        }
    }

    private void Kick(InputFunction function)
    {
        slideInput.Kick(Target(function), SetPieceAim.Sent(function), curl);
        charging = null;
    }

    private Vector3 Target(InputFunction function)
    {
        var longest = function == InputFunction.Shot ? UIPlayerInfo.ShootChargeMaxTime : UIPlayerInfo.PassChargeMaxTime;
        var charge = charging == null ? 0 : Math.Clamp((Clock.Now - since) / longest, 0, 1);
        return SetPieceAim.Target(function, match.Ball.Position, aim, charge, faceLeft);
    }

    /// <summary>The camera goes along as far as it can.</summary>
    private void TurnTo(float degrees)
    {
        aim = Math.Clamp(degrees, middle - WidestTurn, middle + WidestTurn);
        if (CameraSetting.Instance is not { } camera || Clock.Delta == 0) return;
        var step = MathF.IEEERemainder(aim - CameraYaw, 360);
        if (MathF.Abs(step) > .01f) camera.OnPlacementCameraRotate(-step * Loop.Host.Window.Width / (Clock.Delta * camera.placementRotateSpeed));
    }

    /// <summary>The engine knows dives only as buttons; a stick presses them once for each penalty.</summary>
    private void Dive(InputData input)
    {
        var x = 0f;
        foreach (var e in input.Events)
            if (e.Type == InputEventType.Joyaxismotion && e.Jaxis == JoystickAxis.Horizontal) x = e.Jaxisvalue;
        if (MathF.Abs(x) < DiveStick) return;
        dived = true;
        var side = x < 0 ? InputFunction.Left : InputFunction.Right;
        input.Events.Insert(0, new InputEvent { Type = InputEventType.KeyDown, Func = side });
        input.Events.Insert(1, new InputEvent { Type = InputEventType.KeyUp, Func = side });
    }

    private static float CameraYaw => CameraSetting.ControlCamera is { } camera ? MathF.Atan2(camera.Transform.Forward.X, camera.Transform.Forward.Z) * 180 / MathF.PI : 0;
}
