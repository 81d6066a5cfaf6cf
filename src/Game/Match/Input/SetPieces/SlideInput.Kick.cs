using EngineMessages;

namespace HV;

public sealed partial class SlideInput
{
    /// <summary>A pass over more metres, or one that goes up on the screen, is a high one.</summary>
    private const float LongPass = 35, DownTheScreen = 120;

    /// <summary>A swipe to a point: how long it is and which way it goes tell what kick is meant.</summary>
    internal void Kick(Vector3 point, bool shot, float curl)
    {
        if (CameraSetting.ControlCamera is { } camera) Kick(point, Meant(camera, point, shot), curl);
    }

    /// <summary>Where the kick would go if the finger were lifted now.</summary>
    internal void ShowHint(Vector3 point, bool shot, float curl)
    {
        if (CameraSetting.ControlCamera is { } camera) tutorial.Show(Ball, point, curl, Meant(camera, point, shot));
    }

    private InputFunction Meant(Camera camera, Vector3 point, bool shot) =>
        shot ? InputFunction.Shot : IsShortPass(camera, point) ? InputFunction.Shortpass : InputFunction.Longpass;

    /// <summary>Sends a set-piece kick to the engine.</summary>
    /// <param name="curl">From -1 to 1; positive ones bow to the left.</param>
    internal void Kick(Vector3 point, InputFunction function, float curl)
    {
        if (CameraSetting.ControlCamera is not { } camera) return;
        Kicked = true;
        tutorial.Show(Ball, point, curl, function);
        var kicker = aiMatch.GetNearestGamePlayerToPosition(aiMatch.UserTeamId, Ball, ignoreBallCarrier: false, checkDir: false);
        var back = Vector3.Normalize(camera.Transform.Position - point);
        SoccerMatchAI.TakeSetPiece(new HvInput
        {
            Func = function,
            Vec = { point.X, point.Z, point.Y, back.X, back.Z, back.Y },
            Angle = curl,
            PlayerId = kicker?.aiMatchPlayerId ?? 0,
        });
    }

    private bool IsShortPass(Camera camera, Vector3 point)
    {
        if (Vector3.Distance(Ball, point) >= LongPass) return false;
        var (from, to) = (camera.ToScreen(aiMatch.transform.Position), camera.ToScreen(point));
        return MathF.Abs(MathF.Atan2(to.X - from.X, to.Y - from.Y)) * 180 / MathF.PI > DownTheScreen;
    }
}
