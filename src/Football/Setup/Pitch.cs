using System.Numerics;

namespace Football;

/// <summary>The pitch in metres: x along, y across, z up, origin in the middle.</summary>
internal static class Pitch
{
    public const float HalfLength = 55, HalfWidth = 36;
    public const float GoalHalfWidth = 3.66f, GoalHeight = 2.44f, GoalDepth = 2.3f, PostRadius = 0.06f;
    public const float BoxDepth = 16.5f, BoxHalfWidth = 20.15f;
    public const float GoalAreaDepth = 5.5f;
    public const float SpotDistance = 11, FreeKickDistance = 9.15f;

    /// <summary>Inside the penalty area at the end named by the sign of x.</summary>
    public static bool InBox(Vector2 point, float end, float margin = 0) =>
        point.X * end > HalfLength - BoxDepth - margin && point.X * end < HalfLength + margin
        && MathF.Abs(point.Y) < BoxHalfWidth + margin;

    public static Vector2 Inside(Vector2 point, float margin) => new(
        Calc.Clamp(point.X, margin - HalfLength, HalfLength - margin),
        Calc.Clamp(point.Y, margin - HalfWidth, HalfWidth - margin));
}
