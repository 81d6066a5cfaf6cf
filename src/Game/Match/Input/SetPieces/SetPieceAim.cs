using EngineMessages;

namespace HV;

/// <summary>Where a set piece goes that is aimed with keys.</summary>
internal static class SetPieceAim
{
    private const float GoalLine = 55, Post = 3.4f, NearPost = 6, Lowest = .25f, Highest = 2.2f, PenaltySide = 3.1f, PenaltyHeight = 1.8f;

    public static bool IsKick(InputFunction function) => function is >= InputFunction.Longpass and <= InputFunction.Shot;

    /// <summary>The engine knows a flat, a high and a hard kick.</summary>
    public static InputFunction Sent(InputFunction function) => function is InputFunction.Shot or InputFunction.Shortpass ? function : InputFunction.Longpass;

    /// <param name="aim">Degrees about the up axis.</param>
    /// <param name="charge">From 0 to 1: the height of a shot, the length of a pass.</param>
    public static Vector3 Target(InputFunction function, Vector3 ball, float aim, float charge, bool faceLeft)
    {
        var way = new Vector3(MathF.Sin(aim * MathF.PI / 180), 0, MathF.Cos(aim * MathF.PI / 180));
        if (function == InputFunction.Shot && OnGoalLine(ball, way, faceLeft) is { } across)
            return new Vector3(faceLeft ? -GoalLine : GoalLine, Lowest + (Highest - Lowest) * charge, across);
        var distance = function == InputFunction.Shortpass ? 8 + 28 * charge : 15 + 40 * charge;
        return ball + way * distance;
    }

    /// <summary>The point that the engine takes from the stick before a penalty.</summary>
    public static Vector3 Penalty(Vector2 stick, bool faceLeft)
    {
        var ahead = faceLeft ? -1 : 1;
        return new Vector3(ahead * GoalLine, Lowest + MathF.Max(0, stick.Y) * PenaltyHeight, -ahead * Math.Clamp(stick.X, -1, 1) * PenaltySide);
    }

    /// <summary>A shot that would pass close by is meant for the goal.</summary>
    private static float? OnGoalLine(Vector3 ball, Vector3 way, bool faceLeft)
    {
        var (left, ahead) = (GoalLine - (faceLeft ? -ball.X : ball.X), faceLeft ? -way.X : way.X);
        if (ahead <= .1f) return null;
        var across = ball.Z + way.Z * left / ahead;
        return MathF.Abs(across) < NearPost ? Math.Clamp(across, -Post, Post) : null;
    }
}
