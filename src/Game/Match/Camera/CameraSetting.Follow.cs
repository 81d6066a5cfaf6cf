using EngineMessages;

namespace HV;

public sealed partial class CameraSetting
{
    /// <summary>Any nearer, and the camera would look over the men who wait in the box for a corner from the far side.</summary>
    private const float BoxInView = -41;

    /// <summary>The angles of view of open play are meant for a picture this wide.</summary>
    private const float WideScreen = 20 / 9f;

    /// <summary>Behind the near goal the boards begin; they and the seats beyond would be a dark strip below the picture.</summary>
    private const float LastGrass = 57.3f;

    /// <summary>Half of what the picture holds of the near goal line: from a corner to the buttons on the screen, clear of the far post.</summary>
    private const float HalfGoalLine = 29;

    /// <summary>Before a goal the camera that looks along the pitch goes only this part of the way to the side with the ball.</summary>
    private const float TowardsCorner = .53f, TowardsNearCorner = .38f;

    private const float GoalLine = 55, BoxLine = 45;

    /// <summary>So many times as far as in play the camera stands from a pass that is shown again: the picture must hold its way too.</summary>
    private const float BehindPass = 1.5f;

    /// <summary>In these seconds the picture goes over to a corner of the other side, while the men are still on their way.</summary>
    private const float GlideSeconds = 1.4f;

    private Camera m_camera = null!;
    private CameraLayout layout = CameraLayout.Of(MatchCameraMode.Parallel);
    private Transform? target;
    private float normalFov = 25, normalNear, offsetScale = 1;
    private bool useSmooth = true, afterCorner;

    /// <summary>After a whistle the picture stays with the men while the ball rolls away.</summary>
    private Vector3? whistledAt;

    /// <summary>Where the last glide began, and the part of its time that has passed.</summary>
    private Vector3 glidesFrom;
    private float glided = 1;

    private bool Follows => cameraType <= CameraType.SideFar || cameraType == CameraType.ThrowIn;
    private MatchCameraMode currentMode => layout.Mode;

    /// <summary>Whose limits hold: those of the last side camera.</summary>
    private int SideType => (int)(cameraType <= CameraType.SideFar ? cameraType : previousType <= CameraType.SideFar ? previousType : CameraType.SideMiddle);

    /// <summary>Takes over the layout and the distance from the settings.</summary>
    public void UpdateCloserScale()
    {
        OnChangeMatchCameraMode(Win_Setting.GetCameraMode() != 0 ? MatchCameraMode.Vertical : MatchCameraMode.Parallel);
        (layout, normalFov) = layout.At(Win_Setting.GetGameViewSetting() / 1000f);
        if (!Follows) return;
        ShowUsualWidth();
        SetSideOffset();
        UpdateCameraSide(false);
    }

    /// <summary>The camera follows the ball from now on.</summary>
    public void SetTarget() => (target, whistledAt) = (aiMatch?.Ball ?? target, null);

    /// <summary>No player can be followed: only a negative team, which means the ball, changes anything.</summary>
    public void SetTarget(int teamId, int playerPos)
    {
        if (teamId < 0) SetTarget();
    }

    public void UpdateCamera()
    {
        if (Follows) UpdateCameraSide(useSmooth);
        else if (cameraType == CameraType.Placement && CurrentGameMode == GameMode.FreeKick) SpareMen();
    }

    /// <summary>Jumps to the ball unless a set piece is shown.</summary>
    public void ResetCameraPos()
    {
        if (!Follows) return;
        UpdateCameraSide(false);
        CurrentGameMode = GameMode.Normal;
    }

    /// <summary>
    /// Where the camera is, if it sees a pass that was played there. The one that looks along the pitch may have gone on with the ball
    /// until the passer was below it: then it stands back behind him.
    /// </summary>
    internal Vector3 PlaceToSee(Vector3 pass)
    {
        var now = Transform.Position;
        if (currentMode == MatchCameraMode.Parallel || PlaceFor(pass).X >= now.X) return now;
        return PlaceFor(pass with { Z = (pass.Z + now.Z) / 2 }, BehindPass);
    }

    private void ShowUsualWidth()
    {
        m_camera.fov = normalFov;
        m_camera.meantAspect = WideScreen;
    }

    private void OnChangeMatchCameraMode(MatchCameraMode mode) => layout = CameraLayout.Of(mode);

    private void SetSideOffset()
    {
        offsetScale = (CameraType)SideType switch
        {
            CameraType.SideNear => closerScale,
            CameraType.SideMiddle => 1 + (closerScale - 1) / 2,
            _ => 1,
        };
        Transform.Rotation = Turn.Euler(layout.Rotation);
    }

    private void UpdateCameraSide(bool smooth)
    {
        if ((whistledAt ?? target?.Position) is not { } ball) return;
        afterCorner &= AtGoal(ball.X) > 0;
        var place = PlaceFor(ball);
        glided = smooth ? MathF.Min(glided + Clock.Delta / GlideSeconds, 1) : 1;
        var way = place - Transform.Position;
        if (glided < 1) Transform.Position = Vector3.Lerp(glidesFrom, place, glided * glided * (3 - 2 * glided));
        else Transform.Position += smooth ? way * Math.Clamp(way.Length() / 2, .12f, 1) : way;
        if (currentMode == MatchCameraMode.Parallel) LeanToGrass();
    }

    /// <summary>Where the camera hangs in play when the ball is there.</summary>
    /// <param name="away">1 for the usual distance.</param>
    private Vector3 PlaceFor(Vector3 ball, float away = 1)
    {
        var offset = layout.Offset * away / offsetScale;
        return currentMode == MatchCameraMode.Parallel ? PlaceBeside(ball, offset) : PlaceBehind(ball, offset);
    }

    private Vector3 PlaceBeside(Vector3 ball, Vector3 offset)
    {
        var place = layout.Clamp(new Vector3(ball.X, offset.Y, offset.Z + .8f * ball.Z), SideType);
        // until the ball leaves the box behind; on the way the camera draws near again
        return afterCorner ? place with { Z = MathF.Min(place.Z, float.Lerp(place.Z, BoxInView, AtGoal(ball.X))) } : place;
    }

    /// <summary>It can't go back over the stand behind the near goal, and rises there instead, so that the goal is seen beside the ball.</summary>
    private Vector3 PlaceBehind(Vector3 ball, Vector3 offset)
    {
        var place = layout.Clamp(new Vector3(ball.X + offset.X, offset.Y, ball.Z), SideType);
        // there it rises far, and begins early
        var atGoal = AtGoal(ball.X, approach: ball.X < 0 ? 20 : 15);
        if (ball.X < 0 || afterCorner) place.Z *= float.Lerp(1, ball.X < 0 ? TowardsNearCorner : TowardsCorner, atGoal);
        if (ball.X > 0) return place;
        var (down, ahead) = MathF.SinCos(float.DegreesToRadians(layout.Rotation.X));
        var away = offset.Y * down - offset.X * ahead;
        away = float.Lerp(away, MathF.Max(away, HalfGoalLine * m_camera.Projection.M11), atGoal);
        var ballX = MathF.Max(ball.X, -GoalLine);
        place.X = ballX - (away - offset.Y * down) / ahead;
        if (place.X >= -LastGrass - Foreground(offset.Y)) return place;
        place.Y = (away - (LastGrass + ballX) * ahead) / (Foreground(1) * ahead + down);
        return place with { X = -LastGrass - Foreground(place.Y) };
    }

    /// <summary>
    /// A narrower window shows a higher picture. With the ball at the far touchline that height belongs to the men in the middle,
    /// not to the stands.
    /// </summary>
    private void LeanToGrass()
    {
        var (middle, far) = (layout.Offset.Z / offsetScale, layout.ZMax[SideType]);
        var part = Math.Clamp((Transform.Position.Z - middle) / (far - middle), 0, 1);
        var higher = float.RadiansToDegrees(MathF.Atan(1 / m_camera.Projection.M22)) - m_camera.fov / 2;
        Transform.Rotation = Turn.Euler(layout.Rotation with { X = layout.Rotation.X + part * higher });
    }

    /// <summary>Metres from below the camera to the grass at the picture's lower edge.</summary>
    private float Foreground(float height) =>
        height / MathF.Tan(float.DegreesToRadians(layout.Rotation.X) + MathF.Atan(1 / m_camera.Projection.M22));

    /// <summary>From 0 in the middle of the pitch to 1 in and beside a box.</summary>
    /// <param name="approach">The metres between.</param>
    private static float AtGoal(float ballX, float approach = 15) => Math.Clamp(1 + (MathF.Abs(ballX) - BoxLine) / approach, 0, 1);
}
