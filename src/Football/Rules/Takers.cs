using System.Numerics;

namespace Football;

/// <summary>Who takes a restart, and who comes to where its taker sees him.</summary>
internal sealed class Takers(Match match, DeadBall restart, FreeKickPlaces freeKick)
{
    /// <summary>Nobody waits for a man who would have to run farther to the flag, unless all others are as far.</summary>
    private const float LongestWayToFlag = 38;

    /// <summary>They offer themselves at a throw-in or a far free kick.</summary>
    private Man? first, second;

    public Man Choose()
    {
        var taker = Best();
        first = second = null;
        if (restart.Kind is not (GameMode.FreeKick or GameMode.ThrowIn) || freeKick.Threatens || restart.IsFromOwnBox) return taker;
        first = NearestMate(OfferedAt(near: true), taker);
        second = NearestMate(OfferedAt(near: false), taker);
        return taker;
    }

    /// <summary>Where he offers himself; null for all others.</summary>
    public Vector2? Offer(Man man) => man == first || man == second ? OfferedAt(near: man == first) : null;

    /// <summary>Backs don't go ahead of a free kick.</summary>
    private Man? NearestMate(Vector2 point, Man taker)
    {
        Man? best = null;
        foreach (var man in restart.Side.Men)
        {
            var staysBack = restart.Kind == GameMode.FreeKick && restart.Side.Formation[man.Slot].X < -0.5f;
            if (man.Off || man.IsKeeper || man == taker || man == first || staysBack) continue;
            if (best is null || Calc.Distance(man.Position, point) < Calc.Distance(best.Position, point)) best = man;
        }
        return best;
    }

    /// <summary>For a throw inside and behind, for a kick near and farther ahead.</summary>
    private Vector2 OfferedAt(bool near)
    {
        var inside = new Vector2(0, restart.Spot.Y > 0 ? -1 : 1);
        if (restart.Kind == GameMode.ThrowIn) return restart.Spot + new Vector2((near ? 3 : -10) * restart.Side.Direction, 0) + inside * (near ? 10 : 5);
        return restart.Spot + Calc.Unit(restart.Side.Goal - restart.Spot) * (near ? 6 : 16) + inside * (near ? 3.5f : -5);
    }

    private Man Best()
    {
        var best = restart.Side.Keeper;
        if (restart.IsFromOwnBox) return best;
        var most = -999f;
        foreach (var man in restart.Side.Men)
        {
            if (man.Off || man.IsKeeper) continue;
            var value = Suitability(man);
            if (value <= most) continue;
            most = value;
            best = man;
        }
        return best;
    }

    private float Suitability(Man man)
    {
        var near = -Calc.Distance(man.Position, restart.Spot);
        var place = restart.Side.Formation[man.Slot];
        return restart.Kind switch
        {
            GameMode.KickOff => place.X * 10 - MathF.Abs(place.Y),
            GameMode.Penalty => man.Profile.Shot * 10 + man.Profile.ShotPower,
            GameMode.Corner when !match.User.Owns(restart.Side) => ForCorner(man, near, place) + MathF.Min(near + LongestWayToFlag, 0),
            GameMode.Corner => ForCorner(man, near, place),
            GameMode.FreeKick when freeKick.InRange => man.Profile.Shot * 30 + near * 0.3f,
            // Forwards are wanted where the ball comes down.
            GameMode.FreeKick or GameMode.ThrowIn => near - 8 * MathF.Max(place.X, 0),
            _ => near,
        };
    }

    private static float ForCorner(Man man, float near, Place place) => man.Profile.HighPass * 12 + near * 0.15f + 3 * MathF.Abs(place.Y);
}
