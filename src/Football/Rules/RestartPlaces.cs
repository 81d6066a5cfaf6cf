using System.Numerics;

namespace Football;

/// <summary>Where everybody stands for a restart. Lengths are in metres.</summary>
internal sealed class RestartPlaces(Match match, DeadBall restart, FreeKickPlaces freeKick, Takers takers)
{
    /// <summary>Mates whose place is where the ball lies leave the taker so much room.</summary>
    private const float TakersRoom = 5;

    /// <summary>How far opponents stay away from a throw-in.</summary>
    private const float ThrowersRoom = 2.2f;

    /// <summary>
    /// So far behind the ball nobody is in the picture in which the user
    /// aims a free kick, to whatever side he turns it.
    /// </summary>
    private const float InPicture = 12;

    private readonly CornerPlaces corner = new(restart);

    public Vector2 Of(Man man) => man == restart.Taker ? Taker : OutOfView(KeepAway(man, restart.Kind switch
    {
        GameMode.KickOff => KickOff(man),
        GameMode.Penalty when match.Periods.InShootout && !man.IsKeeper => Onlooker(man),
        GameMode.Penalty => Penalty(man),
        GameMode.Corner => corner.Of(man),
        _ => Open(man),
    }));

    /// <summary>
    /// He runs up at a slant, which also leaves the ball and its way in sight from behind, wherever the user turns to.
    /// </summary>
    public Vector2 Taker
    {
        get
        {
            var spot = restart.Spot;
            var back = -match.User.Sight ?? Calc.Unit(spot - restart.Side.Goal);
            var left = -Calc.Left(back);
            return spot + restart.Kind switch
            {
                GameMode.Penalty => back * 2.6f + left * 1.5f,
                GameMode.FreeKick or GameMode.GoalKick => back * 1.8f + left * 1.6f,
                // From beside the touchline, or the flag would be in his way.
                GameMode.Corner => new Vector2(-1.7f * MathF.Sign(spot.X), 1.3f * MathF.Sign(spot.Y)),
                GameMode.ThrowIn => new Vector2(0, 0.4f * MathF.Sign(spot.Y)),
                _ => back * 0.7f,
            };
        }
    }

    public bool InWall(Man man) => man.Side != restart.Side && !man.IsKeeper && freeKick.InWall(restart.Rank(man));

    /// <summary>The kick may bring a chance, or is meant for him: he hurries to his place.</summary>
    public bool HasTask(Man man) => freeKick.Threatens || takers.Offer(man) is not null;

    /// <summary>A free kick isn't taken before he has come. If it is a shot, only the wall counts.</summary>
    public bool IsAwaited(Man man)
    {
        if (!freeKick.Threatens || man.Off || man.IsKeeper || man == restart.Taker) return false;
        return freeKick.InRange ? InWall(man) : AtFreeKick(man) is not null;
    }

    /// <summary>
    /// His task at a free kick from which the ball can reach the box; null for those who keep their place in the shape.
    /// </summary>
    private Vector2? AtFreeKick(Man man) => man.Side == restart.Side
        ? freeKick.Attacker(restart.Rank(man))
        : freeKick.Defender(restart.Rank(man), man.Side.Present - 1);

    /// <summary>
    /// While the user aims he looks past taker and ball from behind: whoever
    /// would stand before him there waits farther back.
    /// </summary>
    private Vector2 OutOfView(Vector2 point)
    {
        if (restart.Kind != GameMode.FreeKick || !match.User.Owns(restart.Side)) return point;
        var away = point - restart.Spot;
        if (Calc.Length(away) >= InPicture || Calc.Dot(away, restart.Side.Goal - restart.Spot) >= 0) return point;
        var back = MathF.Sqrt(InPicture * InPicture - away.Y * away.Y);
        return Pitch.Inside(point with { X = restart.Spot.X - back * restart.Side.Direction }, 1);
    }

    /// <summary>Opponents leave the ball as much room as the rules ask for.</summary>
    private Vector2 KeepAway(Man man, Vector2 point)
    {
        if (man.Side == restart.Side) return point;
        if (restart.IsFromOwnBox) return OutOfBox(point);
        if (restart.Kind == GameMode.Penalty || man.IsKeeper || InWall(man)) return point;
        var least = restart.Kind == GameMode.ThrowIn ? ThrowersRoom : Pitch.FreeKickDistance + 0.1f;
        var away = point - restart.Spot;
        var distance = Calc.Length(away);
        if (distance >= least) return point;
        // Whose place is right at the ball goes towards his goal.
        const float atBall = 0.5f;
        var way = Calc.Unit(distance > atBall ? away : man.Side.OwnGoal - restart.Spot, new(1, 0));
        return Pitch.Inside(restart.Spot + way * least, 0.3f);
    }

    private Vector2 OutOfBox(Vector2 point)
    {
        const float margin = 0.5f, before = 1;
        var end = -restart.Side.Direction;
        if (Pitch.InBox(point, end, margin)) point.X = end * (Pitch.HalfLength - Pitch.BoxDepth - before);
        return point;
    }

    /// <summary>Everybody in his own half, in his line-up's order.</summary>
    private Vector2 KickOff(Man man)
    {
        // The backs stand so far from the halfway line, and the forwards so much nearer to it.
        const float backs = 33, depth = 30, halfWidth = 28, keepersLine = 2;
        if (man.IsKeeper) return new((keepersLine - Pitch.HalfLength) * man.Side.Direction, 0);
        if (man.Side == restart.Side && man == SecondMan()) return new Vector2(-7, 5) * man.Side.Direction;
        var place = man.Side.Formation[man.Slot];
        return new Vector2((place.X + 0.8f) / 1.6f * depth - backs, place.Y * halfWidth) * man.Side.Direction;
    }

    /// <summary>The man beside the kick-off who gets the ball: the most advanced one near the middle.</summary>
    private Man? SecondMan()
    {
        Man? best = null;
        var most = -99f;
        foreach (var man in restart.Side.Men)
        {
            if (man.Off || man == restart.Taker || man.IsKeeper) continue;
            var place = restart.Side.Formation[man.Slot];
            var value = place.X * 2 - MathF.Abs(place.Y);
            if (value <= most) continue;
            most = value;
            best = man;
        }
        return best;
    }

    /// <summary>In a shoot-out both teams wait at the halfway line, each in a row.</summary>
    private static Vector2 Onlooker(Man man)
    {
        const float beside = 3, apart = 1.2f;
        return new(man.Side.Index == 0 ? -beside : beside, (man.Slot - 5) * apart);
    }

    /// <summary>Both teams mixed before the box, in three rows behind each other.</summary>
    private Vector2 Penalty(Man man)
    {
        const float beforeBox = 2.5f, rows = 2, apart = 1.8f, takersKeeper = 40, onLine = 0.2f;
        var end = restart.Side.Direction;
        if (man.IsKeeper && man.Side == restart.Side) return new(-end * takersKeeper, 0);
        if (man.IsKeeper) return new(end * (Pitch.HalfLength - onLine), 0);
        var place = man.Slot * 2 + man.Side.Index;
        var x = Pitch.HalfLength - Pitch.BoxDepth - beforeBox - man.Slot % 3 * rows;
        return new(end * x, (place - 11) * apart);
    }

    private Vector2 Open(Man man)
    {
        if (man.IsKeeper) return Guard(man);
        if (freeKick.Threatens && AtFreeKick(man) is { } given) return Pitch.Inside(given, 0.3f);
        return Pitch.Inside(takers.Offer(man) ?? BesideTheKick(InShape(man)), 1);
    }

    private Vector2 Guard(Man keeper)
    {
        const float line = 3;
        if (freeKick.Threatens && keeper.Side != restart.Side) return freeKick.Keeper;
        return new((line - Pitch.HalfLength) * keeper.Side.Direction, 0);
    }

    /// <summary>
    /// His team's shape may put a man where the ball lies: he goes towards the middle to leave the taker room.
    /// </summary>
    private Vector2 BesideTheKick(Vector2 point)
    {
        var spot = restart.Spot;
        if (Calc.Distance(point, spot) >= TakersRoom) return point;
        return point with { Y = spot.Y + (spot.Y > 0 ? -TakersRoom : TakersRoom) };
    }

    private Vector2 InShape(Man man)
    {
        // Who has the ball has moved up for the most part; who defends has nearly fallen back.
        const float attacks = 0.85f, defends = 0.1f;
        var place = man.Side.Formation[man.Slot];
        var mood = man.Side == restart.Side ? attacks : defends;
        var own = match.Shape.Point(place, restart.Spot * man.Side.Direction, mood);
        if (restart.IsFromOwnBox && man.Side == restart.Side) own.X = ForKickFromBox(place, own.X);
        return own * man.Side.Direction;
    }

    /// <summary>
    /// The backs wait before the box for a short ball, the full-backs a little farther up. Forwards wait at the last
    /// line and wide men between the lines, so that a long one finds somebody upfield.
    /// </summary>
    private static float ForKickFromBox(Place place, float usual)
    {
        const float backs = -38, fullBacks = 4, middle = -20, front = 10, wide = 14;
        if (place.X < -0.5f) return MathF.Min(usual, backs + MathF.Abs(place.Y) * fullBacks);
        var forward = Calc.Mix(middle, front, Calc.Clamp01((place.X + 0.1f) / 0.9f));
        return MathF.Max(usual, MathF.Min(forward + wide * place.Y * place.Y, front));
    }
}
