using System.Numerics;

namespace Football;

/// <summary>The present restart: what it is, whose, where, and who takes it.</summary>
internal sealed class DeadBall(Match match)
{
    public GameMode Kind { get; private set; }
    public Side Side { get; private set; } = null!;
    public Vector2 Spot { get; private set; }
    public bool Indirect { get; private set; }
    public Man Taker { get; set; } = null!;

    /// <summary>A scene hides how everybody gets to his place.</summary>
    public bool IsCovered { get; set; }

    /// <summary>
    /// Nobody is seen to arrive, also because the picture jumps to another place when the ball is put there.
    /// </summary>
    public bool IsHidden => IsCovered || Kind is GameMode.KickOff or GameMode.Penalty
        || (Kind != GameMode.ThrowIn && match.User.Owns(Side));

    /// <summary>
    /// It is far to the flag: the ball lies there already, and the picture
    /// glides to it while all men run to their places.
    /// </summary>
    public bool AwaitsTaker => Kind == GameMode.Corner && !IsHidden;

    public bool IsFromOwnBox => Kind is GameMode.GoalKick or GameMode.FreeKick && Pitch.InBox(Spot, -Side.Direction);

    public void Set(GameMode kind, Side side, Vector2 spot, bool indirect = false)
    {
        Kind = kind;
        Side = side;
        Spot = spot;
        Indirect = indirect;
    }

    /// <summary>
    /// A free kick in the goal area may be taken from anywhere in it; where goal kicks lie
    /// there is room to run up, and no net in the view.
    /// </summary>
    public static Vector2 ClearOfOwnGoal(Side side, Vector2 spot)
    {
        const float edge = Pitch.GoalAreaDepth - Pitch.HalfLength, halfWidth = 9, beside = 5;
        if (spot.X * side.Direction >= edge || MathF.Abs(spot.Y) >= halfWidth) return spot;
        return new(edge * side.Direction, spot.Y > 0 ? beside : -beside);
    }

    /// <summary>
    /// A man's place among the outfield players of his side who don't take the kick, the most advanced first.
    /// </summary>
    public int Rank(Man man)
    {
        var rank = 0;
        var own = Advance(man);
        foreach (var mate in man.Side.Men)
            if (!mate.Off && !mate.IsKeeper && mate != Taker && Advance(mate) > own) rank++;
        return rank;
    }

    /// <summary>How far forward he plays; of two in one line the first of the line-up comes first.</summary>
    private static float Advance(Man man) => man.Side.Formation[man.Slot].X - man.Slot * 0.001f;
}
