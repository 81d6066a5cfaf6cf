namespace HV;

/// <summary>The sector into which a goal kick may go.</summary>
public static class GoalKickArea
{
    /// <summary>Degrees to each side of the way up the pitch.</summary>
    public const float HalfAngle = 75;

    /// <summary>Whether a kick would leave the sector.</summary>
    /// <param name="offset">From the ball to the aim.</param>
    public static bool AngleTest(Vector3 offset, float ballX)
    {
        var ahead = ballX > 0 ? -offset.X : offset.X;
        return MathF.Abs(MathF.Atan2(offset.Z, ahead)) * 180 / MathF.PI >= HalfAngle;
    }
}
