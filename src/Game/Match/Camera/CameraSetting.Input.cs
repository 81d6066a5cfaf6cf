using EngineMessages;

namespace HV;

public sealed partial class CameraSetting
{
    private const float IdleStick = .01f;

    /// <summary>Raised for every step. No key turns the camera, so it always tells of none.</summary>
    public event Action<InputFunction>? OnLeftRightKey;

    /// <summary>Turns the stick of every step from the picture's directions into those of the pitch.</summary>
    public void HandleInput(InputData input)
    {
        OnLeftRightKey?.Invoke(InputFunction.Stop);
        CorrectInputWithCamera(input);
    }

    private void CorrectInputWithCamera(InputData step)
    {
        if (Axis(JoystickAxis.Horizontal) is not { } x || Axis(JoystickAxis.Vertical) is not { } y) return;
        var stick = new Vector2(x.Jaxisvalue, y.Jaxisvalue);
        if (CurrentGameMode == GameMode.Penalty) stick /= 2;
        else if (cameraType == CameraType.Placement && MathF.Abs(stick.X) <= IdleStick && MathF.Abs(stick.Y) <= IdleStick) stick = ConvertLookDirToKickDir();
        else if (stick != Vector2.Zero) stick = OnThePitch(stick) / 2;
        (x.Jaxisvalue, y.Jaxisvalue) = (stick.X, stick.Y);

        InputEvent? Axis(JoystickAxis axis) => step.Events.LastOrDefault(e => e.Type == InputEventType.Joyaxismotion && e.Jaxis == axis);
    }

    /// <summary>The engine's stick has its second axis against the scene's z.</summary>
    private Vector2 ConvertLookDirToKickDir() => Vector2.Normalize(new Vector2(Transform.Forward.X, -Transform.Forward.Z));

    private Vector2 OnThePitch(Vector2 stick)
    {
        var ahead = Vector2.Normalize(new Vector2(Transform.Forward.X, Transform.Forward.Z));
        var right = new Vector2(ahead.Y, -ahead.X);
        var way = Vector2.Normalize(right * stick.X + ahead * stick.Y);
        return way with { Y = -way.Y };
    }
}
