using System.Numerics;

namespace Football;

/// <summary>Where men stand at a corner: the attackers before the goal, and the best defenders in the air beside them.</summary>
internal sealed class CornerPlaces(DeadBall restart)
{
    public Vector2 Of(Man man)
    {
        var end = restart.Side.Direction;
        var near = MathF.Sign(restart.Spot.Y);
        var attacks = man.Side == restart.Side;
        if (man.IsKeeper) return attacks ? new(-end * 35, 0) : new(end * (Pitch.HalfLength - 0.8f), -0.3f * near);
        return attacks ? Attacker(restart.Rank(man), end, near) : Defender(man, end, near);
    }

    /// <summary>Five in the box, one at its edge, one short; the last two stay behind.</summary>
    private static Vector2 Attacker(int rank, float end, int near) => rank switch
    {
        0 => new(end * 48.5f, near * 3.5f),
        1 => new(end * 47, -near * 1),
        2 => new(end * 46, -near * 5.5f),
        3 => new(end * 43.5f, near * 2),
        4 => new(end * 42, -near * 8),
        5 => new(end * 36, near * 4),
        6 => new(end * 45, near * 24),
        7 => new(end * 30, -near * 10),
        _ => new(end * 6, 0),
    };

    /// <summary>The foremost waits for a counter-attack. The best in the air stand where the ball comes down, each beside an attacker.</summary>
    private Vector2 Defender(Man man, float end, int near) => restart.Rank(man) == 0 ? new(end * 12, 0) : StrongerInTheAir(man) switch
    {
        0 => new(end * 48.2f, -near * 1),
        1 => new(end * 49.5f, near * 3.3f),
        2 => new(end * 47.2f, -near * 5.3f),
        3 => new(end * 44.8f, near * 2),
        4 => new(end * 43.4f, -near * 7.5f),
        5 => new(end * 46, near * 9),
        6 => new(end * 53.5f, near * 3.2f),
        7 => new(end * 35.5f, near * 3),
        _ => new(end * 47.5f, near * 20),
    };

    /// <summary>How many of his mates in the box win more high balls than he.</summary>
    private int StrongerInTheAir(Man man)
    {
        var stronger = 0;
        foreach (var mate in man.Side.Men)
        {
            if (mate.Off || mate.IsKeeper || mate == man || restart.Rank(mate) == 0) continue;
            var more = mate.Profile.InTheAir - man.Profile.InTheAir;
            if (more > 0 || (more == 0 && mate.Slot < man.Slot)) stronger++;
        }
        return stronger;
    }
}
