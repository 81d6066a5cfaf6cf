using System.Numerics;

namespace Football;

/// <summary>Turns the user's keys and gestures into kicks, with as much help as the settings give.</summary>
internal sealed class UserKicks(Match match)
{
    /// <summary>Beyond this angle nobody is meant and the ball goes into space.</summary>
    private const float Cone = 90 * Maths.Pi / 180;

    /// <summary>Without an arrow he looks all round, and only so much of what a mate is off his way counts.</summary>
    private const float Unaimed = 0.5f;

    /// <summary>Metres beyond which a flat pass is seldom meant, as from the centre spot to the own keeper, and what each further one costs.</summary>
    private const float LongestFlat = 35, TooFar = 0.05f;

    /// <summary>Metres a second towards the goal from which a man is making a run of his own.</summary>
    private const float RunnersPace = 5;

    /// <summary>Metres that a mate comes forward for a through ball when nobody is ahead already.</summary>
    private const float RunFromDeep = 12;

    /// <summary>While the key of a through ball is held its addressee starts, so that he is in full run when it comes.</summary>
    public void CallRunner(Man man, StickAim aim)
    {
        if (Addressee(man, aim, 18, KickKind.Through) is not { } mate) return;
        var underWay = mate.Velocity.X * mate.Side.Direction > RunnersPace;
        if (!underWay) match.Defence.SeeWindUp(mate);
        match.Runs.Send(mate, mate.Position.Y);
    }

    public KickOrder Make(Man man, InputFunction key, float charge, StickAim aim, Vector2 raw)
    {
        if (key == InputFunction.Shot || match.Restarts.Kind == GameMode.Penalty && match.Restarts.Stage == Stage.Ready) return Shot(man, charge, aim.Way, raw);
        var kind = key switch { InputFunction.Longpass => KickKind.Through, InputFunction.Highpass => KickKind.Lofted, _ => KickKind.Short };
        if (match.Restarts.Kind == GameMode.ThrowIn && match.Holder == man && !match.Live) kind = KickKind.Throw;
        else if (match.Holder == man && kind != KickKind.Lofted) kind = KickKind.Throw;
        return Pass(man, kind, charge, aim);
    }

    private KickOrder Pass(Man man, KickKind kind, float charge, StickAim aim)
    {
        var wished = (kind == KickKind.Lofted ? 15 + 35 * charge : 6 + 28 * charge) * (kind == KickKind.Throw ? 0.7f : 1);
        if (Addressee(man, aim, wished, kind) is not { } mate)
            return new KickOrder { Kind = kind, Target = FreePlace(man, aim.Way, wished), ByUser = true };
        var ideal = kind == KickKind.Through ? match.Attack.SpaceFor(man, mate, charge) : ToFeet(mate, man.Position, kind);
        // The last metres before the goal line are the keeper's.
        if (kind == KickKind.Lofted) ideal.X = Calc.Clamp(ideal.X, 6 - Pitch.HalfLength, Pitch.HalfLength - 6);
        var to = ideal - man.Position;
        var far = Calc.Mix(wished, Calc.Length(to), match.Tuning.PassPowerHelp);
        var way = Calc.Unit(Calc.Mix(aim.Way, Calc.Unit(to, aim.Way), match.Tuning.PassAimHelp), aim.Way);
        // With his own goal behind it the ball goes to the man and nowhere else.
        if (MeetsOwnGoal(man, man.Position + way)) (far, way) = (Calc.Length(to), Calc.Unit(to, aim.Way));
        var own = ideal * man.Side.Direction;
        if (kind == KickKind.Lofted && own.X > 38 && IsOnWing(man)) kind = KickKind.Cross;
        var power = kind switch { KickKind.Short => Firmness(far, charge), KickKind.Through => Crispness(far), _ => 1 };
        return new KickOrder { Kind = kind, Target = Pitch.Inside(man.Position + way * far, 0.3f), Receiver = mate, Power = power, ByUser = true };
    }

    /// <summary>
    /// Nobody plays the ball against the shins of the man before him: it passes beside them if it can still find its way, or else goes to another mate
    /// about there, a through ball over him.
    /// </summary>
    public KickOrder PastLegs(Man man, KickOrder order)
    {
        if (order.Kind is not (KickKind.Short or KickKind.Through) || man.IsKeeper && match.Holder == man) return order;
        var from = match.Ball.Ground;
        var through = order.Kind == KickKind.Through;
        if (Beside(man, from, order.Target, through) is { } target) return order with { Target = target };
        if (through) return order with { Kind = KickKind.Lofted, Power = 1 };
        const float farthestOff = 2.5f;
        Man? best = null;
        var least = farthestOff;
        var meant = (order.Receiver?.Position ?? order.Target) - from;
        foreach (var mate in man.Side.Men)
        {
            if (mate.Off || mate == man || mate.Position.X * man.Side.Direction > match.Runs.OffsideLine(man.Side)) continue;
            var way = mate.Position - from;
            var off = Misses(Off(way, meant), order.Kind) + MissesLength(Calc.Length(way), Calc.Length(meant));
            if (off >= least || Calc.Length(way) is < 4 or > 30 || Beside(man, from, mate.Position) is null) continue;
            least = off;
            best = mate;
        }
        if (best is null) return order;
        var feet = ToFeet(best, from, KickKind.Short);
        return order with { Kind = KickKind.Short, Receiver = best, Target = Beside(man, from, feet) ?? feet, Power = Firmness(Calc.Distance(feet, from), 0) };
    }

    /// <summary>The target, moved aside as little as the legs of the nearest opponents ask for; null if the receiver would not get there.</summary>
    private static Vector2? Beside(Man man, Vector2 from, Vector2 target, bool foreseen = false)
    {
        // Who gets a pass back with the goal behind him must not miss it.
        const float widest = 0.7f, beforeGoal = 0.1f, step = 0.07f;
        // The man who runs after a through ball can't come for it as well.
        var aside = foreseen ? 3 : 6;
        var way = target - from;
        var most = MeetsOwnGoal(man, target) ? beforeGoal : MathF.Min(widest, aside / MathF.Max(Calc.Length(way), 1));
        for (var turn = 0f; turn <= most; turn += step)
        {
            if (IsFree(man, from, Calc.Rotate(way, turn), foreseen)) return from + Calc.Rotate(way, turn);
            if (IsFree(man, from, Calc.Rotate(way, -turn), foreseen)) return from + Calc.Rotate(way, -turn);
        }
        return null;
    }

    /// <summary>Opponents who have seen the pass coming stretch a leg for it, the farther the more time they have.</summary>
    private static bool IsFree(Man man, Vector2 from, Vector2 way, bool foreseen)
    {
        const float room = 0.38f, stretch = 0.25f, farthest = 0.6f;
        var near = foreseen ? 6 : 3;
        var end = from + Calc.Limit(way, near);
        foreach (var other in man.Side.Other.Men)
        {
            if (other.Off) continue;
            var gap = Calc.DistanceToStretch(WhenBallComes(other, from), from, end, out var along);
            if (along > 0 && gap < room + (foreseen ? MathF.Min(stretch * along * near, farthest) : 0)) return false;
        }
        return true;
    }

    /// <summary>Where a man close by is when a ball that is kicked now gets to him.</summary>
    public static Vector2 WhenBallComes(Man man, Vector2 from)
    {
        const float pace = 12;
        return man.Position + man.Velocity * (Calc.Distance(man.Position, from) / pace);
    }

    public KickOrder ToPartner(Man man)
    {
        var mate = Closest(man, man.Position);
        return new KickOrder { Kind = KickKind.Short, Target = mate?.Position ?? man.Position - man.Front * 10, Receiver = mate, Power = 1, ByUser = true };
    }

    /// <summary>A mate is led on his way forward; one who is still running back stops for the ball, and one who comes to meet it has it half-way.</summary>
    private static Vector2 ToFeet(Man mate, Vector2 from, KickKind kind)
    {
        var distance = Calc.Distance(from, mate.Position);
        var lead = PassFinder.Target(mate, distance, kind, kind == KickKind.Lofted ? 2 : 0) - mate.Position;
        if (lead.X * mate.Side.Direction < 0) return mate.Position + Calc.Limit(lead, Calc.Length(mate.Velocity) * 0.35f);
        var comes = kind != KickKind.Lofted && Calc.Dot(lead, from - mate.Position) > 0;
        return mate.Position + (comes ? Calc.Limit(lead, distance / 2) : lead);
    }

    private static bool IsOnWing(Man man) => MathF.Abs(man.Position.Y) > 14;

    /// <summary>Even the shortest pass is crisp, and who holds the key longer wants a firmer one.</summary>
    private static float Firmness(float distance, float charge) => MathF.Max(1.08f + 0.2f * charge, Crispness(distance));

    /// <summary>So much harder than over longer ways has a short pass to be, or it dies among the opponents.</summary>
    private static float Crispness(float distance) => MathF.Max(1, 10.5f / KickTables.GroundSpeed(distance));

    /// <summary>The mate whom the stick means: well aligned, near the wished distance and free.</summary>
    private Man? Addressee(Man man, StickAim aim, float wished, KickKind kind) =>
        Addressee(man, aim, wished, kind, 0) ?? (kind == KickKind.Through ? Addressee(man, aim, wished, kind, RunFromDeep) : null);

    private Man? Addressee(Man man, StickAim aim, float wished, KickKind kind, float run)
    {
        Man? best = null;
        var most = -99f;
        var looksRound = match.Live && !aim.IsMeant;
        // A restart always finds somebody, at a kick-off behind the ball, and so does who would otherwise play the ball into his own net.
        var cone = match.Live && !looksRound && !MeetsOwnGoal(man, man.Position + aim.Way) ? Cone : Maths.Pi;
        foreach (var mate in man.Side.Men)
        {
            if (mate.Off || mate == man) continue;
            // A runner is meant where he will be, for a pass to his feet where the user sees him.
            var ahead = kind switch { KickKind.Through => 1, KickKind.Lofted => 0.3f, _ => 0 };
            var way = mate.Position + mate.Velocity * ahead + new Vector2(run * man.Side.Direction, 0) - man.Position;
            var distance = Calc.Length(way);
            var off = Off(way, aim.Way);
            if (distance < 2 || distance > 55 || off > cone || MeetsOwnGoal(man, mate.Position) && !Stops(mate, distance)) continue;
            // Throw-ins are short unless the key is held.
            var isThrowIn = kind == KickKind.Throw && !match.Live;
            var value = -Misses(off, kind) * (looksRound ? Unaimed : 1)
                - (kind == KickKind.Short ? MissesLength(distance, wished) : MathF.Abs(distance - wished) * (isThrowIn ? 0.1f : 0.03f));
            if (kind == KickKind.Short) value -= MathF.Max(0, distance - LongestFlat) * TooFar;
            if (kind is KickKind.Short or KickKind.Through) value += match.Attack.PassChance(man, mate) * 0.7f;
            // A high ball from the wing means the men before the goal, the freer the better.
            if (kind == KickKind.Lofted && IsOnWing(man) && Pitch.InBox(man.Position + way, man.Side.Direction, 3))
                value += 0.8f + 0.1f * match.Runs.Room(mate);
            if (kind == KickKind.Through)
                value += (mate.Job == Job.Run ? 0.3f : 0) + 0.02f * Calc.Clamp((mate.Position.X - man.Position.X) * man.Side.Direction, 0, 15);
            if (mate.Position.X * man.Side.Direction > match.Runs.OffsideLine(man.Side)) value -= 0.6f;
            if (value <= most) continue;
            most = value;
            best = mate;
        }
        return best;
    }

    /// <summary>Arrow keys know only eight directions: near one of them the length of a pass along the ground tells who is meant.</summary>
    private static float Misses(float off, KickKind kind)
    {
        const float weight = 2.2f, fine = 0.8f, near = 0.35f;
        return kind is KickKind.Short or KickKind.Through ? fine * MathF.Min(off, near) + weight * MathF.Max(off - near, 0) : weight * off;
    }

    /// <summary>Who only taps the key means somebody near.</summary>
    private static float MissesLength(float distance, float wished)
    {
        const float weight = 0.045f, tapped = 10, held = 20;
        var tooFar = distance - wished;
        return weight * (tooFar < 0 ? -tooFar : tooFar * Calc.Mix(1.7f, 1, Calc.Clamp01((wished - tapped) / (held - tapped))));
    }

    private static float Off(Vector2 way, Vector2 aim) => MathF.Abs(Maths.WrapAngle(Calc.Angle(way) - Calc.Angle(aim)));

    /// <summary>A ball that is played from here to a point, and rolls on, ends in his own net or at its posts.</summary>
    private static bool MeetsOwnGoal(Man man, Vector2 point)
    {
        const float besidePosts = 1.5f;
        var from = man.Position * man.Side.Direction;
        var way = point * man.Side.Direction - from;
        if (way.X >= 0) return false;
        return MathF.Abs(from.Y + way.Y / way.X * (-Pitch.HalfLength - from.X)) < Pitch.GoalHalfWidth + besidePosts;
    }

    /// <summary>He is on his feet again by the time that a pass gets to him.</summary>
    private bool Stops(Man mate, float distance) => mate.BusyUntil <= match.Now + KickTables.GroundTime(distance) / Ball.Step;

    /// <summary>Where nobody plays in this direction the ball goes past the opponents, and upfield rather than into the own net.</summary>
    private static Vector2 FreePlace(Man man, Vector2 aim, float distance)
    {
        if (MeetsOwnGoal(man, man.Position + aim)) aim.X = -aim.X;
        var best = Pitch.Inside(man.Position + aim * distance, 0.5f);
        var most = -1f;
        for (var i = -2; i <= 2; i++)
        {
            var point = Pitch.Inside(man.Position + Calc.Rotate(aim, i * 0.25f) * distance, 0.5f);
            var room = 12f - Math.Abs(i);
            foreach (var other in man.Side.Other.Men)
                if (!other.Off) room = MathF.Min(room, Calc.DistanceToStretch(other.Position, man.Position, point, out _) * 2);
            if (room <= most || MeetsOwnGoal(man, point)) continue;
            most = room;
            best = point;
        }
        return best;
    }

    private KickOrder Shot(Man man, float charge, Vector2 aim, Vector2 raw)
    {
        var direction = man.Side.Direction;
        var penalty = match.Restarts.Stage == Stage.Ready && match.Restarts.Kind == GameMode.Penalty;
        // A penalty is aimed on the screen: the taker's right is at smaller y when he shoots towards +x.
        var side = penalty ? -direction * raw.X * 2 : MathF.Abs(aim.Y) < 0.2f ? FreeCorner(man) : MathF.Sign(aim.Y) * 0.9f;
        var height = penalty ? 0.25f + MathF.Max(0, raw.Y * 2) * 1.8f : 0.2f + 1.6f * charge * charge;
        return new KickOrder
        {
            Kind = KickKind.Shot,
            // Who charges longer aims closer to the post.
            Target = new(Pitch.HalfLength * direction, Calc.Clamp(side, -1, 1) * (penalty ? 3.1f : 2.9f + 0.4f * charge)),
            Height = height,
            Power = match.Tuning.LeastShotPower + (1 - match.Tuning.LeastShotPower) * charge,
            ByUser = true,
        };
    }

    private static float FreeCorner(Man man) => man.Side.Other.Keeper.Position.Y > 0 ? -0.9f : 0.9f;

    public KickOrder FromGesture(Man taker, HvInput input)
    {
        var point = new Vector2(input.Vec[0], input.Vec[1]);
        var order = new KickOrder { Target = point, Curl = Calc.Clamp(float.IsFinite(input.Angle) ? input.Angle : 0, -1, 1), ByUser = true };
        if (match.Restarts.Kind == GameMode.ThrowIn) order.Kind = KickKind.Throw;
        else if (input.Func == InputFunction.Shot)
        {
            order.Kind = KickKind.Shot;
            order.Height = Calc.Clamp(input.Vec[2], 0.1f, 4);
            // A longer charge aims higher; that is all the message says of it.
            order.Power = Calc.Mix(match.Tuning.LeastShotPower, 0.9f, Calc.Clamp01(order.Height / Pitch.GoalHeight));
            return order;
        }
        else order.Kind = input.Func == InputFunction.Shortpass ? KickKind.Short : KickKind.Lofted;
        order.Target = Pitch.Inside(point, 0.3f);
        order.Receiver = Closest(taker, order.Target);
        return order;
    }

    private static Man? Closest(Man taker, Vector2 point)
    {
        Man? best = null;
        var nearest = 15f;
        foreach (var mate in taker.Side.Men)
        {
            if (mate.Off || mate == taker || Calc.Distance(mate.Position, point) >= nearest) continue;
            nearest = Calc.Distance(mate.Position, point);
            best = mate;
        }
        return best;
    }
}
