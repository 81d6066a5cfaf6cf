using System.Numerics;

namespace Football;

/// <summary>Who takes a restart, and where everybody stands for it.</summary>
internal sealed class SetPieces(Match match, Restarts restart)
{
    public Man ChooseTaker()
    {
        var best = restart.Side.Keeper;
        if (restart.Kind == GameMode.GoalKick) return best;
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
            GameMode.Corner => man.Profile.HighPass * 12 + near * 0.15f,
            GameMode.FreeKick => Calc.Distance(restart.Spot, Goal(restart.Side)) < 30 ? man.Profile.Shot * 30 + near * 0.3f : near,
            _ => near,
        };
    }

    private static Vector2 Goal(Side side) => new(Pitch.HalfLength * side.Direction, 0);

    public Vector2 TakerSpot()
    {
        var back = restart.Kind switch
        {
            GameMode.Penalty => 3.2f,
            GameMode.FreeKick or GameMode.GoalKick => 2.4f,
            GameMode.Corner => 1.8f,
            GameMode.ThrowIn => 0,
            _ => 0.7f,
        };
        if (restart.Kind == GameMode.Corner) return restart.Spot + Calc.Unit(restart.Spot) * back;
        if (restart.Kind == GameMode.ThrowIn) return new(restart.Spot.X, restart.Spot.Y + MathF.Sign(restart.Spot.Y) * 0.3f);
        return restart.Spot + Calc.Unit(restart.Spot - Goal(restart.Side)) * back;
    }

    /// <summary>Everybody goes to his place on his own legs.</summary>
    public void Walk(bool ready)
    {
        foreach (var man in match.Men)
        {
            if (man.Off || man.BusyUntil > match.Now || (!ready && match.Feelings.Lead(man))) continue;
            var point = Point(man);
            var distance = Calc.Distance(man.Position, point);
            var hurry = man == restart.Taker ? 6.5f : ready || distance > 15 ? 5.5f : 3.2f;
            if (distance < 0.5f) Stand(man);
            else if (distance < 5) man.Go(point, MathF.Min(hurry, 2.5f), restart.Spot);
            else man.Go(point, hurry);
        }
    }

    /// <summary>He waits for the kick; in a wall he covers himself.</summary>
    private void Stand(Man man)
    {
        man.Go(man.Position, 0, restart.Spot);
        if (man.Action == BodyAction.None && man.Side != restart.Side && WallPlace(man) is not null) man.Act(BodyAction.Wall, 0, 1000, default);
    }

    /// <summary>The kick is taken: nobody covers himself any longer.</summary>
    public void Leave()
    {
        foreach (var man in match.Men)
            if (man.Action == BodyAction.Wall) man.Action = BodyAction.None;
    }

    /// <summary>A scene covered the way: everybody is there.</summary>
    public void Put()
    {
        foreach (var man in match.Men)
        {
            if (man.Off) continue;
            var point = Point(man);
            man.Put(point, Calc.Angle(restart.Spot - point));
        }
    }

    public void PutTaker()
    {
        var spot = TakerSpot();
        if (Calc.Distance(restart.Taker.Position, spot) < 1.5f) return;
        restart.Taker.Put(spot, Calc.Angle(restart.Kind == GameMode.ThrowIn ? -spot : restart.Spot - spot));
    }

    private Vector2 Point(Man man)
    {
        if (man == restart.Taker) return TakerSpot();
        var point = restart.Kind switch
        {
            GameMode.KickOff => KickOff(man),
            GameMode.Penalty => Penalty(man),
            GameMode.Corner => Corner(man),
            _ => Open(man),
        };
        return KeepAway(man, point);
    }

    private Vector2 KickOff(Man man)
    {
        var place = man.Side.Formation[man.Slot];
        if (man.IsKeeper) return new((2 - Pitch.HalfLength) * man.Side.Direction, 0);
        var own = new Vector2(-39 + (place.X + 0.8f) / 1.6f * 36, place.Y * 28);
        if (man.Side == restart.Side && man == SecondMan()) own = new(-7, 5);
        return own * man.Side.Direction;
    }

    /// <summary>The man beside the kick-off who gets the ball.</summary>
    public Man? SecondMan()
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
        if (match.Periods.Phase == EngineMessages.MatchPhase.Penalties && !man.IsKeeper)
            return new(man.Side.Index == 0 ? -3 : 3, (man.Slot - 5) * 1.2f);
        if (man.IsKeeper) return man.Side == restart.Side ? new(-end * 40, 0) : new(end * (Pitch.HalfLength - 0.2f), 0);
        var row = man.Slot * 2 + man.Side.Index;
        return new(end * (Pitch.HalfLength - Pitch.BoxDepth - 2.5f - man.Slot % 3 * 2), (row - 11) * 1.8f);
    }

    private Vector2 Corner(Man man)
    {
        var end = restart.Side.Direction;
        var near = MathF.Sign(restart.Spot.Y);
        var attacks = man.Side == restart.Side;
        if (man.IsKeeper) return attacks ? new(-end * 35, 0) : new(end * (Pitch.HalfLength - 0.8f), -0.3f * near);
        var rank = Rank(man);
        if (attacks)
        {
            // Six in the box, one short, the backs stay at home.
            return rank switch
            {
                0 => new(end * 48.5f, near * 3.5f), 1 => new(end * 47, -near * 1), 2 => new(end * 46, -near * 5.5f),
                3 => new(end * 43.5f, near * 2), 4 => new(end * 42, -near * 8), 5 => new(end * 36, near * 4),
                6 => new(end * 45, near * 24), 7 => new(end * 30, -near * 10), _ => new(end * (rank == 8 ? 6 : 2), near * (rank - 8) * 12),
            };
        }
        return rank switch
        {
            0 => new(end * 12, 0), 1 => new(end * 35.5f, near * 3), 2 => new(end * 53.5f, near * 3.2f), 3 => new(end * 49.5f, near * 3.3f),
            4 => new(end * 48.2f, -near * 1), 5 => new(end * 47.2f, -near * 5.3f), 6 => new(end * 44.8f, near * 2), 7 => new(end * 43.4f, -near * 7.5f),
            _ => new(end * 46, near * 9),
        };
    }

    /// <summary>His place among the outfield players, the most advanced first.</summary>
    private int Rank(Man man)
    {
        var rank = 0;
        var own = man.Side.Formation[man.Slot].X - man.Slot * 0.001f;
        foreach (var mate in man.Side.Men)
            if (!mate.Off && !mate.IsKeeper && mate != restart.Taker && man.Side.Formation[mate.Slot].X - mate.Slot * 0.001f > own) rank++;
        return rank;
    }

    private Vector2 Open(Man man)
    {
        if (man.IsKeeper) return Guard(man);
        if (man.Side != restart.Side && WallPlace(man) is { } wall) return wall;
        var place = man.Side.Formation[man.Slot];
        var own = match.Shape.Point(place, restart.Spot * man.Side.Direction, man.Side == restart.Side ? 0.85f : 0.1f);
        if (restart.Kind == GameMode.GoalKick && man.Side == restart.Side && place.X < -0.5f) own.X = MathF.Min(own.X, -38 + MathF.Abs(place.Y) * 4);
        var point = own * man.Side.Direction;
        if (restart.Kind == GameMode.ThrowIn && man.Side == restart.Side && Calc.Distance(point, restart.Spot) < 24)
            point = Calc.Mix(point, restart.Spot, 0.35f);
        return Pitch.Inside(point, 1);
    }

    private Vector2 Guard(Man keeper)
    {
        var shot = restart.Kind == GameMode.FreeKick && keeper.Side != restart.Side && Calc.Distance(restart.Spot, Goal(restart.Side)) < 32;
        return new(((shot ? 1 : 3) - Pitch.HalfLength) * keeper.Side.Direction, shot ? -0.7f * NearPost : 0);
    }

    /// <summary>Close free kicks are faced by three men in a row.</summary>
    private Vector2? WallPlace(Man man)
    {
        var goal = Goal(restart.Side);
        if (restart.Kind != GameMode.FreeKick || Calc.Distance(restart.Spot, goal) > 29) return null;
        var rank = Rank(man) - 2;
        if (rank is < 0 or > 2) return null;
        var way = Calc.Unit(goal + new Vector2(0, NearPost * 1.9f) - restart.Spot);
        return restart.Spot + way * (Pitch.FreeKickDistance + 0.1f) + Calc.Left(way) * ((rank - 1) * 0.75f);
    }

    /// <summary>The wall stands before this half of the goal, the keeper looks after the other.</summary>
    private int NearPost => restart.Spot.Y < 0 ? -1 : 1;

    private Vector2 KeepAway(Man man, Vector2 point)
    {
        if (man.Side == restart.Side) return point;
        if (restart.Kind == GameMode.GoalKick)
        {
            var end = -restart.Side.Direction;
            if (Pitch.InBox(point, end, 0.5f)) point.X = end * (Pitch.HalfLength - Pitch.BoxDepth - 1);
            return point;
        }
        if (restart.Kind == GameMode.Penalty) return point;
        var least = restart.Kind == GameMode.ThrowIn ? 2.2f : Pitch.FreeKickDistance + 0.1f;
        var away = point - restart.Spot;
        var distance = Calc.Length(away);
        if (distance >= least) return point;
        var ownGoal = new Vector2(-Pitch.HalfLength * man.Side.Direction, 0);
        return restart.Spot + Calc.Unit(distance > 0.5f ? away : ownGoal - restart.Spot, new(1, 0)) * least;
    }
}
