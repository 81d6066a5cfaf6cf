using System.Numerics;

namespace Schema.Rules;

/// <summary>Where a scorer runs to celebrate. The game's scene and the engine's team-mates must agree on it.</summary>
public static class JoyPlace
{
    private const float Central = 24, ShortOfLine = 28, AtLine = 34, NearGoal = 43, NearCorner = 48, Sideways = 4, RunAtLine = 8;

    /// <param name="scorer">Metres from the centre spot, along and across the pitch. On an axis he takes the positive side.</param>
    public static Vector2 From(Vector2 scorer)
    {
        var sign = new Vector2(scorer.X < 0 ? -1 : 1, scorer.Y < 0 ? -1 : 1);
        var at = Vector2.Abs(scorer);
        if (at.Y < Central) return sign * new Vector2(at.X + (at.X < NearGoal ? Sideways : -Sideways), ShortOfLine);
        var gap = at.Y - AtLine;
        var along = MathF.Sqrt(MathF.Max(0, RunAtLine * RunAtLine - gap * gap));
        return sign * new Vector2(at.X + (at.X + along < NearCorner ? along : -along), AtLine);
    }
}
