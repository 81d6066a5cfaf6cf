/*
 * Places the side cameras relative to the ball. UpdateCloserScale picks layout and field of view
 * from the settings, SetSideOffset derives scale and rotation from the camera type, and
 * UpdateCameraSide computes the place from these, clamps it and moves there. The scale must
 * therefore be set before the camera is moved.
 */
using EngineMessages;

namespace HV;

public sealed partial class CameraSetting
{
    private Camera m_camera = null!;
    private CameraLayout layout = CameraLayout.At(MatchCameraMode.Parallel, 0).Layout;
    private MatchCameraMode currentMode;
    private float normalFov = 25, normalNear, offsetScale = 1;
    private bool useSmooth = true;

    /// <summary>
    /// Relies on the order of CameraType: all values up to SideFar count as side cameras.
    /// </summary>
    private bool Follows => cameraType <= CameraType.SideFar || cameraType == CameraType.ThrowIn;
    private Transform? Target => aiMatch?.Ball;

    /// <summary>Whose limits hold: those of the last side camera.</summary>
    private int SideType => (int)(cameraType <= CameraType.SideFar ? cameraType : previousType <= CameraType.SideFar ? previousType : CameraType.SideMiddle);

    /// <summary>Takes over the layout and the distance from the settings.</summary>
    public void UpdateCloserScale()
    {
        currentMode = Win_Setting.GetCameraMode() != 0 ? MatchCameraMode.Vertical : MatchCameraMode.Parallel;
        (layout, normalFov) = CameraLayout.At(currentMode, Win_Setting.GetGameViewSetting() / 1000f);
        // Other cameras keep their present view; the new values are only stored.
        if (cameraType != CameraType.SideMiddle) return;
        m_camera.fov = normalFov;
        SetSideOffset();
        UpdateCameraSide(false);
    }

    /// <summary>Jumps to the ball unless a set piece is shown.</summary>
    public void ResetCameraPos()
    {
        if (!Follows) return;
        UpdateCameraSide(false);
        CurrentGameMode = GameMode.Normal;
    }

    private void SetSideOffset()
    {
        // The offset is divided by this, so a larger scale brings the camera closer and lower. A
        // closerScale of 1.5 gives the middle camera 1.25, which turns -55 into -44.
        offsetScale = cameraType switch
        {
            CameraType.SideNear => closerScale,
            CameraType.SideMiddle => 1 + (closerScale - 1) / 2,
            _ => 1,
        };
        Transform.Rotation = Turn.Euler(layout.Rotation);
    }

    private void UpdateCameraSide(bool smooth)
    {
        if (Target is not { } ball) return;
        var offset = layout.Offset / offsetScale;
        // Vertical follows the ball fully along both axes, the other mode only by four fifths in
        // Z.
        var aim = currentMode == MatchCameraMode.Vertical
            ? new Vector3(ball.Position.X + offset.X, offset.Y, ball.Position.Z)
            : new Vector3(ball.Position.X, offset.Y, offset.Z + .8f * ball.Position.Z);
        var way = layout.Clamp(aim, SideType) - Transform.Position;
        // A smooth step covers half the distance as a share of the way: all of it from 2 units on,
        // half at 1, and never less than .12, so that the camera does not creep near its aim.
        Transform.Position += smooth ? way * Math.Clamp(way.Length() / 2, .12f, 1) : way;
    }
}
