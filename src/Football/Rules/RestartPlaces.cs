using System.Numerics;

namespace Football;

/// <summary>Where everybody stands for a restart.</summary>
internal sealed class RestartPlaces(Match match, DeadBall restart, FreeKickPlaces freeKick, Takers takers)
{
    private const float TakersRoom = 5;

    /// <summary>So far behind the ball nobody is in the picture in which the user aims a free kick, to whatever side he turns it.</summary>
    private const float InPicture = 12;

    private readonly CornerPlaces corner = new(restart);

    public Vector2 Of(Man man) => man == restart.Taker ? Taker : OutOfView(KeepAway(man, restart.Kind switch
    {
        GameMode.KickOff => KickOff(man),
        GameMode.Penalty => Penalty(man),
        GameMode.Corner => corner.Of(man),
        _ => Open(man),
    }));

    /// <summary>He runs up at a slant, which also leaves the ball and its way in sight from behind, wherever the user turns to.</summary>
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

    /// <summary>His task at a free kick from which the ball can reach the box; null for those who keep their place in the shape.</summary>
    public Vector2? AtFreeKick(Man man) =>
        man.Side == restart.Side ? freeKick.Attacker(restart.Rank(man)) : freeKick.Defender(restart.Rank(man), man.Side.Present - 1);

    /// <summary>While the user aims he looks past taker and ball from behind: whoever would stand before him there waits farther back.</summary>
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
        if (restart.IsFromOwnBox)
        {
            var end = -restart.Side.Direction;
            if (Pitch.InBox(point, end, 0.5f)) point.X = end * (Pitch.HalfLength - Pitch.BoxDepth - 1);
            return point;
        }
        if (restart.Kind == GameMode.Penalty || man.IsKeeper || InWall(man)) return point;
        var least = restart.Kind == GameMode.ThrowIn ? 2.2f : Pitch.FreeKickDistance + 0.1f;
        var away = point - restart.Spot;
        var distance = Calc.Length(away);
        if (distance >= least) return point;
        return Pitch.Inside(restart.Spot + Calc.Unit(distance > 0.5f ? away : man.Side.OwnGoal - restart.Spot, new(1, 0)) * least, 0.3f);
    }

    private Vector2 KickOff(Man man)
    {
        var place = man.Side.Formation[man.Slot];
        if (man.IsKeeper) return new((2 - Pitch.HalfLength) * man.Side.Direction, 0);
        var own = new Vector2(-33 + (place.X + 0.8f) / 1.6f * 30, place.Y * 28);
        if (man.Side == restart.Side && man == SecondMan()) own = new(-7, 5);
        return own * man.Side.Direction;
    }

    /// <summary>The man beside the kick-off who gets the ball.</summary>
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

    private Vector2 Penalty(Man man)
    {
        var end = restart.Side.Direction;
        if (match.Periods.InShootout && !man.IsKeeper)
            return new(man.Side.Index == 0 ? -3 : 3, (man.Slot - 5) * 1.2f);
        if (man.IsKeeper) return man.Side == restart.Side ? new(-end * 40, 0) : new(end * (Pitch.HalfLength - 0.2f), 0);
        var row = man.Slot * 2 + man.Side.Index;
        return new(end * (Pitch.HalfLength - Pitch.BoxDepth - 2.5f - man.Slot % 3 * 2), (row - 11) * 1.8f);
    }

    private Vector2 Open(Man man)
    {
        if (man.IsKeeper) return Guard(man);
        if (freeKick.Threatens && AtFreeKick(man) is { } given) return Pitch.Inside(given, 0.3f);
        return Pitch.Inside(takers.Offer(man) ?? BesideTheKick(InShape(man)), 1);
    }

    private Vector2 Guard(Man keeper) =>
        freeKick.Threatens && keeper.Side != restart.Side ? freeKick.Keeper : new((3 - Pitch.HalfLength) * keeper.Side.Direction, 0);

    /// <summary>His team's shape may put a man where the ball lies: he leaves the taker room.</summary>
    private Vector2 BesideTheKick(Vector2 point) =>
        Calc.Distance(point, restart.Spot) < TakersRoom ? point with { Y = restart.Spot.Y + (restart.Spot.Y > 0 ? -TakersRoom : TakersRoom) } : point;

    private Vector2 InShape(Man man)
    {
        var place = man.Side.Formation[man.Slot];
        var own = match.Shape.Point(place, restart.Spot * man.Side.Direction, man.Side == restart.Side ? 0.85f : 0.1f);
        if (restart.IsFromOwnBox && man.Side == restart.Side)
            own.X = place.X < -0.5f ? MathF.Min(own.X, -38 + MathF.Abs(place.Y) * 4) : MathF.Max(own.X, ForLongBall(place));
        return own * man.Side.Direction;
    }

    /// <summary>Forwards wait at the last line, wide men between the lines, so that a kick from the own box finds somebody upfield.</summary>
    private static float ForLongBall(Place place)
    {
        const float middle = -20, front = 10, wide = 14;
        return MathF.Min(Calc.Mix(middle, front, Calc.Clamp01((place.X + 0.1f) / 0.9f)) + wide * place.Y * place.Y, front);
    }
}
