using EngineMessages;

namespace HV;

/// <summary>How the camera stands at a set piece.</summary>
/// <param name="GoalX">The point towards which it looks lies so far from the middle.</param>
/// <param name="Behind">Metres behind the ball.</param>
/// <param name="Ahead">Metres from the ball to the point that it looks at.</param>
/// <param name="Turn">Degrees by which the user may turn it to each side.</param>
/// <param name="Zoom">Metres by which he may come closer or go back.</param>
internal readonly record struct SetPieceView(InGameCameraModel Model, float Fov, float GoalX, float Behind, float Height, float Ahead, float Turn, float Zoom)
{
    /// <param name="goalDistance">From the goal to the ball.</param>
    public static SetPieceView? Of(GameMode mode, float goalDistance) => mode switch
    {
        GameMode.Penalty => new(InGameCameraModel.PENALTY, 15, 55, 21, 4, MathF.Min(.4f * goalDistance, 22), 30, 3),
        GameMode.GoalKick => new(InGameCameraModel.GOAL_KICK, 40, 55, 13.8f, 8, MathF.Min(.2f * goalDistance, 11), 20, 3),
        GameMode.FreeKick => new(InGameCameraModel.FREE_KICK, 30, 55, 18 - PullIn(goalDistance), 6, MathF.Min(.2f * goalDistance, 11), 30, 3),
        GameMode.Corner => new(InGameCameraModel.CORNER, 30, 50, 18.8f, 10, 15.5f, 20, 5),
        _ => null,
    };

    /// <summary>Closer to the goal, the camera comes closer too.</summary>
    private static float PullIn(float goalDistance)
    {
        var near = (55 - goalDistance) / 55;
        return near <= 0 ? 0 : 6 * MathF.Min(near + .27272728f, 1);
    }
}
