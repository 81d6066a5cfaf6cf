using System.Numerics;

namespace Football;

/// <summary>
/// The opponent who has the ball or is sure to get it: where, how he will run from there, and in how many seconds.
/// </summary>
internal readonly record struct Threat(Man Man, Vector2 Spot, Vector2 Run, float Wait)
{
    /// <summary>Where he will be with the ball so many seconds from now.</summary>
    public Vector2 After(float seconds) => Spot + Run * MathF.Max(seconds - Wait, 0);
}
