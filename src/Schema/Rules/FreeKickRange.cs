using System.Numerics;

namespace Schema.Rules;

/// <summary>From where a free kick is a shot; the engine places its men by it and the game aims by it.</summary>
public static class FreeKickRange
{
    private const float Farthest = 30, Widest = 17, NarrowestAngle = 1.5f;

    /// <param name="fromGoal">Metres in front of the goal line, and beside the middle of the goal.</param>
    public static bool Shoots(Vector2 fromGoal) =>
        fromGoal.Length() < Farthest && MathF.Abs(fromGoal.Y) < MathF.Min(Widest, NarrowestAngle * fromGoal.X);
}
