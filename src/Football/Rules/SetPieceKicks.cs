using System.Numerics;

namespace Football;

/// <summary>What the computer does with a restart.</summary>
internal sealed class SetPieceKicks(Match match, DeadBall restart, FreeKickPlaces places)
{
    public KickOrder Choose() => restart.Kind switch
    {
        GameMode.KickOff => KickOff(),
        GameMode.ThrowIn => ThrowIn(),
        GameMode.Corner => Corner(),
        GameMode.Penalty => Penalty(),
        GameMode.FreeKick => FreeKick(),
        _ => match.Choices.Chance(0.55f) ? Open() : LongKick(),
    };

    /// <summary>To the man beside the ball or back to anybody who is free, the nearer the more often.</summary>
    private KickOrder KickOff()
    {
        const float mood = 0.4f, effort = 0.006f;
        Man? best = null;
        var most = -99f;
        foreach (var mate in restart.Side.Men)
        {
            if (mate.Off || mate == restart.Taker || mate.IsKeeper) continue;
            var safe = match.Attack.PassChance(restart.Taker, mate);
            var value = safe - effort * Calc.Length(mate.Position) + mood * match.Choices.Unit();
            if (value <= most) continue;
            most = value;
            best = mate;
        }
        return PassTo(best, KickKind.Short);
    }

    private KickOrder PassTo(Man? mate, KickKind kind)
    {
        if (mate is null) return new KickOrder { Kind = kind, Target = restart.Spot - new Vector2(restart.Side.Direction * 15, 0) };
        return new KickOrder { Kind = kind, Target = mate.Position + mate.Velocity * 0.5f, Receiver = mate };
    }

    private KickOrder ThrowIn()
    {
        Man? best = null;
        var most = -99f;
        foreach (var mate in restart.Side.Men)
        {
            if (mate.Off || mate == restart.Taker || mate.IsKeeper) continue;
            var distance = Calc.Distance(mate.Position, restart.Spot);
            if (distance is < 3 or > 24) continue;
            var value = match.Runs.Room(mate) * 1.5f - distance * 0.25f + mate.Position.X * restart.Side.Direction * 0.03f + match.Choices.Unit() * 1.5f;
            if (value <= most) continue;
            most = value;
            best = mate;
        }
        if (best is not null) return PassTo(best, KickKind.Throw);
        var inside = restart.Spot + new Vector2(restart.Side.Direction * 6, -MathF.Sign(restart.Spot.Y) * 12);
        return new KickOrder { Kind = KickKind.Throw, Target = inside };
    }

    /// <summary>Now and then short, else to the near post or into the crowd before the goal.</summary>
    private KickOrder Corner()
    {
        if (match.Choices.Chance(0.12f)) return Open();
        var near = MathF.Sign(restart.Spot.Y);
        var target = new Vector2(restart.Side.Direction * match.Choices.Between(45.5f, 49.5f), near * match.Choices.Between(-4, 8.5f));
        return new KickOrder { Kind = KickKind.Cross, Target = target, Curl = match.Choices.Between(-0.5f, 0.5f) };
    }

    private KickOrder Penalty()
    {
        var side = match.Choices.Chance(0.5f) ? 1 : -1;
        return new KickOrder
        {
            Kind = KickKind.Shot,
            Target = new(Pitch.HalfLength * restart.Side.Direction, match.Choices.Chance(0.12f) ? 0 : side * match.Choices.Between(2.3f, 3.3f)),
            Height = match.Choices.Between(0.2f, 1.5f),
            Power = match.Choices.Between(0.45f, 0.75f),
        };
    }

    private KickOrder FreeKick()
    {
        var own = restart.Spot * restart.Side.Direction;
        if (!restart.Indirect && places.InRange) return Direct(own);
        if (places.Threatens && MathF.Abs(own.Y) > 10) return Cross();
        return Open();
    }

    /// <summary>
    /// Hard towards one of the corners, as the keeper has long seen a ball that comes down slowly beside him. Who aims so finely often
    /// misses the goal.
    /// </summary>
    private KickOrder Direct(Vector2 own) => new()
    {
        Kind = KickKind.Shot,
        Target = new(Pitch.HalfLength * restart.Side.Direction, (match.Choices.Chance(0.5f) ? 1 : -1) * match.Choices.Between(1.6f, 4.7f)),
        Height = match.Choices.Between(0.9f, 3),
        Power = match.Choices.Between(0.7f, 0.85f),
        Curl = (own.Y > 0 ? 1 : -1) * match.Choices.Between(0.2f, 0.8f),
    };

    private KickOrder Cross() => new()
    {
        Kind = KickKind.Cross,
        Target = new(restart.Side.Direction * MathF.Min(places.Line + match.Choices.Between(2, 5), 50), match.Choices.Between(-5, 5)),
    };

    /// <summary>A free kick at goal that leaves the ground is struck with topspin, and over a wall no harder than lets it come down again.</summary>
    public KickOrder Dipping(KickOrder order)
    {
        if (restart.Kind != GameMode.FreeKick || order.Kind != KickKind.Shot || order.Height < 0.6f) return order;
        order.Dip = 1;
        var clears = (Calc.Distance(restart.Spot, order.Target) - 18) * 0.065f + order.Height * 0.12f;
        foreach (var man in restart.Side.Other.Men)
            if (man.Action == BodyAction.Wall && Calc.DistanceToStretch(man.Position, restart.Spot, order.Target, out _) < 0.8f)
                order.Power = Calc.Clamp(clears, 0, order.Power);
        return order;
    }

    private KickOrder Open()
    {
        match.Attack.BestPass(restart.Taker, out var order);
        return order.Waiting ? order : LongKick();
    }

    private KickOrder LongKick() => new()
    {
        Kind = KickKind.Lofted,
        Target = new(restart.Side.Direction * match.Choices.Between(-8, 8), match.Choices.Between(-18, 18)),
    };
}
