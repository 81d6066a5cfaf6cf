using System.Numerics;

namespace Football;

/// <summary>Goalkeepers without a shot to save: where they stand, when they come out, how they bring the ball back into play.</summary>
internal sealed class Keepers(Match match)
{
    /// <summary>From the first movement of arm or leg until the ball leaves.</summary>
    private const int Swing = 25;

    private const float ClaimWithin = 7.5f;

    /// <summary>Steps that he waits at most for somebody to get out of the way of the ball.</summary>
    private const int LongestWait = 100;

    private int distributeAt, askedAt;

    /// <summary>What the user wants him to do with the ball.</summary>
    private KickOrder asked;

    /// <summary>How near he lets a lone attacker come before he goes out. It differs each time, so that no one way always beats him.</summary>
    private float comesWithin = 15;

    public void Step()
    {
        if (!match.Live) return;
        if (match.Holder is { } holder)
        {
            Distribute(holder);
            KeepOff(holder);
        }
        if (match.Now % 100 == 0 && MathF.Abs(match.Ball.Position.X) < 30) comesWithin = match.Choices.Between(11, 18);
        match.Saves.Step();
        foreach (var side in match.Sides)
        {
            var keeper = side.Keeper;
            if (keeper.Off || keeper == match.Holder || keeper == match.Saves.Keeper || keeper == match.Owner || match.User.Steers(keeper)) continue;
            if (keeper.IsDue(match.Now, 4)) Stand(keeper);
        }
    }

    /// <summary>Where a keeper stands while nothing threatens him.</summary>
    public static Vector2 Post(Side side, Vector2 ball)
    {
        var goal = side.OwnGoal;
        return goal + Calc.Unit(ball - goal, new(side.Direction, 0)) * Ahead(Calc.Distance(ball, goal));
    }

    /// <summary>How far he leaves his line for a ball so far from the goal.</summary>
    private static float Ahead(float distance) => Calc.Clamp(distance * 0.13f, 0.8f, 4) + Calc.Clamp((distance - 45) * 0.25f, 0, 7);

    private void Stand(Man keeper)
    {
        var side = keeper.Side;
        if (match.Flight.Open && match.Flight.Receiver == keeper || side.Chaser == keeper && ShouldLeave(keeper) || Claims(keeper))
        {
            match.Tactics.GoToBall(keeper);
            return;
        }
        var goal = side.OwnGoal;
        var ball = match.Ball.Ground;
        var distance = Calc.Distance(ball, goal);
        if (match.User.KeeperRushes(side) && distance < 35 && match.Holder is null && match.Owner?.Side != side)
        {
            if (match.Owner is null) match.Tactics.GoToBall(keeper);
            else keeper.Go(ball + match.Owner.Velocity * 0.2f, 9);
            return;
        }
        var ahead = Ahead(distance);
        // Half way out he could neither react nor block: he stays, or goes all the way.
        if (IsAlone(side, distance))
        {
            // He goes to where the run leads, or a step aside would leave him behind.
            ball += match.Owner!.Velocity * 0.3f;
            ahead = Calc.Clamp(Calc.Distance(ball, goal) - 1, 0.8f, 7);
        }
        var spot = goal + Calc.Unit(ball - goal, new(side.Direction, 0)) * ahead;
        // Near the line he keeps between the posts.
        if (ahead < 5) spot.Y = Calc.Clamp(spot.Y, -3.2f, 3.2f);
        var far = Calc.Distance(spot, keeper.Position);
        if (far < 0.15f) keeper.Go(keeper.Position, 0, ball);
        else keeper.Go(spot, far > 4 ? 7 : 4, ball);
    }

    /// <summary>He comes for balls that he reaches before any opponent.</summary>
    private bool ShouldLeave(Man keeper)
    {
        var chaser = keeper.Side.Other.Chaser;
        var lead = Arms(keeper, Calc.Flat(keeper.BallPoint)) > 0 ? 0 : 0.15f;
        return chaser is null || keeper.BallTime <= chaser.BallTime - lead;
    }

    /// <summary>A corner or a high ball from deep comes down before his goal and he gets his hands to it before any opponent: he goes at once.</summary>
    public bool Claims(Man keeper)
    {
        const float never = 3, deep = 36;
        if (match.Flight is not { Open: true, Kind: KickKind.Lofted or KickKind.Cross } flight || flight.Kicker!.Side == keeper.Side) return false;
        if (flight.Restart != GameMode.Corner && Calc.Distance(flight.From, keeper.Side.OwnGoal) < deep) return false;
        if (keeper.BallTime >= never || Arms(keeper, Calc.Flat(keeper.BallPoint)) <= 0) return false;
        foreach (var other in keeper.Side.Other.Men)
            if (!other.Off && other.BallTime < never && other.BallAt < keeper.BallAt) return false;
        return true;
    }

    /// <summary>How much higher than a head he gets with his hands, for an opponent's ball in front of his goal.</summary>
    public float Arms(Man man, Vector2 point) =>
        man.IsKeeper && match.InPossession != man.Side && Calc.Distance(point, man.Side.OwnGoal) < ClaimWithin ? 0.6f : 0;

    /// <summary>An attacker has only the keeper before him; a better one sees that sooner.</summary>
    private bool IsAlone(Side side, float distance)
    {
        if (match.Owner is not { } owner || owner.Side == side || distance > comesWithin + 0.5f * side.Edge || MathF.Abs(owner.Position.Y) > 9) return false;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper) continue;
            if (Calc.DistanceToStretch(man.Position, owner.Position, side.OwnGoal, out var along) < 2.5f && along > 0) return false;
        }
        return true;
    }

    /// <summary>Throws himself on the ball at an attacker's feet.</summary>
    public bool Smother(Man keeper, Man owner)
    {
        if (Calc.Distance(keeper.Position, match.Ball.Ground) > 1.7f || !Pitch.InBox(match.Ball.Ground, -keeper.Side.Direction)) return false;
        if (!match.Luck.Chance(0.15f)) return true;
        keeper.Act(BodyAction.KeeperLow, 8, 70, match.Ball.Position, Calc.Cross(keeper.Front, match.Ball.Ground - keeper.Position) > 0);
        keeper.BusyUntil = match.Now + 70;
        // Who runs straight at him offers him the ball.
        var straight = Calc.Dot(Calc.Unit(keeper.Position - owner.Position), Calc.Unit(owner.Velocity)) > 0.85f ? 0.3f : 0;
        if (!match.Skill.Chance(0.6f + straight + 0.3f * (keeper.Profile.Keeping - owner.Profile.Dribble) + 0.14f * keeper.Side.Edge))
        {
            // Too late for the ball he may take the man.
            if (match.Luck.Chance(match.AgainstAttackOf(owner.Side).KeeperFoulChance))
                match.Referee.Foul(keeper, owner, match.Luck.Between(0.2f, 0.8f), hard: true);
            return true;
        }
        match.Tell(OpCode.ScCommCatch);
        Hold(keeper);
        return true;
    }

    /// <summary>Nobody may harass a man who has the ball in his hands: opponents stop before him, and who is too near steps back.</summary>
    private void KeepOff(Man holder)
    {
        const float room = 1.9f, stepsBack = 2, hardest = 25 * Ball.Step;
        foreach (var man in holder.Side.Other.Men)
        {
            var way = holder.Position - man.Position;
            var gap = Calc.Length(way) - room;
            if (man.Off || man.BusyUntil > match.Now || gap > 3) continue;
            way = Calc.Unit(way, holder.Front);
            var fastest = gap > 0 ? MathF.Sqrt(2 * Movement.Braking * gap) : -stepsBack;
            man.Velocity -= way * Calc.Clamp(Calc.Dot(man.Velocity, way) - fastest, 0, hardest);
        }
    }

    /// <summary>Takes a ball into his hands if the laws let him.</summary>
    public bool TryHold(Man keeper)
    {
        if (match.Saves.MeetsBody(keeper)) return true;
        if (!MayHold(keeper)) return false;
        Hold(keeper);
        return true;
    }

    public bool MayHold(Man keeper)
    {
        if (!Pitch.InBox(match.Ball.Ground, -keeper.Side.Direction) || match.Ball.Speed > 20) return false;
        var flight = match.Flight;
        return flight.Kicker?.Side != keeper.Side || flight.Headed || match.LastToucher?.Side != keeper.Side;
    }

    public void Hold(Man keeper)
    {
        match.Touches.Take(keeper);
        match.Owner = null;
        match.Holder = keeper;
        keeper.Order = asked = default;
        match.Saves.Forget();
        distributeAt = match.Now + (int)match.Choices.Between(110, 210);
        keeper.Go(keeper.Position, 0);
        if (keeper.Action == BodyAction.None) keeper.Act(BodyAction.KeeperHold, 1, 200, match.Ball.Position);
        match.NewPath();
    }

    private void Distribute(Man keeper)
    {
        if (keeper.Order.Waiting)
        {
            if (match.Now - keeper.Order.Since >= Swing) match.Kicks.Strike(keeper);
            return;
        }
        var edge = new Vector2((Pitch.HalfLength - 12) * -keeper.Side.Direction, keeper.Position.Y * 0.8f);
        if (keeper.BusyUntil <= match.Now) keeper.Go(RoundOpponents(keeper, edge), 2.5f, edge + new Vector2(keeper.Side.Direction * 20, 0));
        var waits = match.User.Steers(keeper) ? 380 : 0;
        if (!asked.Waiting && (match.Now < distributeAt + waits || keeper.BusyUntil > match.Now)) return;
        var order = asked.Waiting ? asked : match.Attack.KeeperChoice(keeper);
        var since = asked.Waiting ? askedAt : distributeAt + waits;
        if (match.Now - since < LongestWait && IsShutIn(keeper, order)) return;
        keeper.Order = order;
        keeper.Order.Since = match.Now;
        keeper.Go(keeper.Position, 0, keeper.Order.Target);
        match.Swings.Start(keeper, Swing);
    }

    private static Vector2 RoundOpponents(Man keeper, Vector2 point)
    {
        const float seen = 4, room = 1.6f;
        var way = Calc.Unit(point - keeper.Position);
        foreach (var other in keeper.Side.Other.Men)
        {
            if (other.Off || Calc.Distance(other.Position, keeper.Position) > seen) continue;
            var round = Movement.Round(keeper.Position, way, other.Position, room);
            if (round != way) return keeper.Position + round * seen;
        }
        return point;
    }

    /// <summary>The user's wish.</summary>
    public void Release(Man keeper, KickOrder order)
    {
        if (keeper.Order.Waiting) return;
        asked = order;
        askedAt = match.Now;
    }

    /// <summary>Somebody stands so near before him that the ball would strike him instead of going over his head.</summary>
    private bool IsShutIn(Man keeper, KickOrder order)
    {
        const float room = 0.7f, ahead = Swing * Ball.Step;
        var from = keeper.Position;
        var end = from + Calc.Unit(order.Target - from, keeper.Front) * (order.Kind == KickKind.Throw ? 2 : 3.5f);
        foreach (var man in match.Men)
            if (!man.Off && man != keeper && Calc.DistanceToStretch(man.Position + man.Velocity * ahead, from, end, out _) < room) return true;
        return false;
    }

    /// <summary>Where the ball is in his hands: for a throw it goes up beside his head, for a kick it falls before his foot.</summary>
    public Vector3 BallPlace(Man keeper)
    {
        var held = new Vector3(0.35f, 0, 1.1f);
        if (keeper.Order.Waiting)
        {
            var leaves = keeper.Order.Kind == KickKind.Throw ? new Vector3(0.6f, 0.6f, 1.6f) : new Vector3(0.45f, 0, 0.35f);
            var swung = Calc.Clamp01((match.Now - keeper.Order.Since) / (float)Swing);
            held += (leaves - held) * (swung * swung);
        }
        return new(keeper.Position + keeper.Front * held.X - Calc.Left(keeper.Front) * held.Y, held.Z);
    }
}
