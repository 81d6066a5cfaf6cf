using System.Numerics;

namespace Football;

/// <summary>What the side with the ball does: the man on the ball decides, the others run and offer themselves.</summary>
internal sealed class Attack(Match match)
{
    /// <summary>The pace of a carrier who is pressed, or who has to wait for an opening.</summary>
    private const float Unhurried = 5.5f;

    private const int ThoughtSteps = 10;

    /// <summary>Metres within which a man can strike the ball without a step more.</summary>
    private const float AtFeet = 0.7f;

    /// <summary>
    /// Metres from the middle of the goal between which the computer aims, and how much farther inside from close by.
    /// </summary>
    private const float NearestAim = 2.3f, FarthestAim = 3.25f, Safety = 0.5f;

    /// <summary>Steps by which the very best decide sooner when somebody sprints at them.</summary>
    private const float Alarm = 80;

    private readonly PassFinder passes = new(match);

    /// <summary>Who has just got the ball soon sees where to run and whether to shoot, but needs until this step to find a pass.</summary>
    private int passFrom;

    /// <summary>Nobody shoots from afar before he has set himself.</summary>
    private int farShotFrom;

    public void Step()
    {
        if (match.Owner is { } owner)
        {
            if (!match.User.Steers(owner) && match.Now >= Due(owner) && !owner.Order.Waiting) Think(owner);
            Carry(owner);
        }
        else if (match.Flight.Open) FirstTime();
    }

    /// <summary>Even a slow thinker sees the goal line before he carries the ball over it.</summary>
    private int Due(Man man)
    {
        const float ahead = 0.6f;
        var runsOut = MathF.Abs(man.Position.X + man.Velocity.X * ahead) > Pitch.HalfLength;
        if (runsOut && man.NextThought > match.Now + ThoughtSteps) return match.Now;
        if (man.NextThought <= match.Now || !IsRushed(man)) return man.NextThought;
        return man.NextThought - (int)(Alarm * Calc.Clamp01(match.User.Difficulty(man.Side) - 0.5f));
    }

    /// <summary>He sees somebody sprint at him.</summary>
    private static bool IsRushed(Man man)
    {
        const float near = 7, sprint = 6;
        foreach (var other in man.Side.Other.Men)
        {
            if (other.Off) continue;
            var gap = man.Position - other.Position;
            if (Calc.Length(gap) < near && Calc.Dot(gap, man.Front) < 0 && Calc.Dot(other.Velocity, Calc.Unit(gap)) > sprint) return true;
        }
        return false;
    }

    public void Receive(Man man)
    {
        var urgency = match.ByLength.TimeOnBall;
        var calm = Calc.Mix(1.6f, 1, match.User.Difficulty(man.Side));
        passFrom = match.Now + (int)(match.Choices.Between(40, 100) * urgency * calm * man.Side.Calm);
        var looks = Calc.Mix(110, 45, match.User.Difficulty(man.Side));
        man.NextThought = match.Now + (int)(looks * match.Choices.Between(0.4f, 1.3f));
        farShotFrom = match.Now + (int)(0.9f * looks);
    }

    /// <summary>Takes the ball away from the nearest opponent, forward if he can.</summary>
    public void ChooseFirstWay(Man man)
    {
        if (match.User.Steers(man) && man.WayPace > 0) return;
        var way = new Vector2(man.Side.Direction * 0.6f, 0) + man.Velocity * 0.12f;
        foreach (var other in man.Side.Other.Men)
        {
            if (other.Off) continue;
            var gap = man.Position - other.Position;
            var distance = Calc.Length(gap);
            if (distance < 5) way += gap * (0.9f * (5 - distance) / (distance * 5 + 0.1f));
        }
        man.Way = Calc.Unit(way, man.Front);
        // A user who doesn't touch the stick wants the ball dead at his feet.
        if (!match.User.Steers(man)) man.WayPace = match.Pressure(man) > 0.3f ? 4.5f : IsShut(man) ? Unhurried : 6.5f;
    }

    public float BestPass(Man man, out KickOrder order) => passes.Best(man, out order);

    public float PassChance(Man man, Man mate) => passes.GroundChance(man, mate, mate.Position);

    public Vector2 SpaceFor(Man man, Man mate, float charge) => passes.Space(man, mate, charge);

    private void Think(Man man)
    {
        man.NextThought = match.Now + ThoughtSteps;
        KickOrder order = default;
        var best = match.Now >= passFrom ? passes.Best(man, out order) : -1;
        var shot = match.Now < farShotFrom && IsFar(man) ? 0 : ShotValue(man);
        var carry = BestWay(man, out var way);
        var stuck = carry < 0.001f ? 0.9f : 1;
        if (shot > 0 && shot > best && shot > carry)
        {
            Shoot(man);
            return;
        }
        if (best * stuck > carry && order.Waiting)
        {
            match.Kicks.Decide(man, order);
            // The runner sees it coming and goes, now and then too early.
            if (order.Kind == KickKind.Through) order.Receiver!.Cross(order.Target, 9.5f);
            return;
        }
        man.Way = way;
        man.WayPace = CarryingPace(man);
    }

    private static bool IsFar(Man man) => Pitch.HalfLength - man.Position.X * man.Side.Direction > 16;

    private float CarryingPace(Man man)
    {
        // Who can outrun his man lets nobody slow him down.
        var burst = Races.IsFree(man, man.Way) ? 4 * Races.Advantage(man, man.Way) : 0;
        if (burst <= 0 && (match.Pressure(man) > 0.5f || IsShut(man) || IsLeftAlone(man))) return Unhurried;
        // A poor opponent takes his time, so that a beginner can catch him.
        return Calc.Mix(5.4f, 7 + burst, match.User.Difficulty(man.Side));
    }

    /// <summary>Most of the other side stands between him and its goal, and that is far away.</summary>
    private bool IsShut(Man man)
    {
        const int most = 7;
        const float far = 40;
        var ball = match.Ball.Position.X * man.Side.Direction;
        if (ball > Pitch.HalfLength - far) return false;
        var ahead = 0;
        foreach (var other in man.Side.Other.Men)
            if (!other.Off && other.Position.X * man.Side.Direction > ball) ahead++;
        return ahead >= most;
    }

    /// <summary>Several opponents are before him and no mate is near enough to help: he waits for the others.</summary>
    private static bool IsLeftAlone(Man man)
    {
        const int many = 3;
        const float help = 18, chance = 24;
        var own = man.Position.X * man.Side.Direction;
        if (own > Pitch.HalfLength - chance) return false;
        var ahead = 0;
        foreach (var mate in man.Side.Men)
            if (mate != man && !mate.Off && mate.Position.X * man.Side.Direction > own - 6 && Calc.Distance(mate.Position, man.Position) < help) return false;
        foreach (var other in man.Side.Other.Men)
            if (!other.Off && !other.IsKeeper && other.Position.X * man.Side.Direction > own) ahead++;
        return ahead >= many;
    }

    private float ShotValue(Man man)
    {
        var own = match.Ball.Ground * man.Side.Direction;
        if (own.X < 22) return 0;
        var value = Values.Shot(own);
        foreach (var other in man.Side.Other.Men)
        {
            if (other.Off || other.IsKeeper) continue;
            var aside = Calc.DistanceToStretch(other.Position, match.Ball.Ground, man.Side.Goal, out var along);
            if (along > 0.02f && aside < 0.9f) value *= along < 0.5f ? 0.7f : 0.85f;
        }
        // Who is far away looks for a better place first.
        value *= Calc.Mix(1, 0.35f, Calc.Clamp01((Pitch.HalfLength - own.X - 13) / 8));
        return value * match.ByLength.ShotWorth * match.Choices.Between(0.8f, 1.25f);
    }

    public void Shoot(Man man)
    {
        var own = man.Position * man.Side.Direction;
        var keeper = man.Side.Other.Keeper.Position.Y;
        var corner = match.Choices.Chance(0.75f) == keeper < 0 ? 1f : -1f;
        var far = Pitch.HalfLength - own.X;
        // From close by he makes sure that the ball goes in; from afar only the corners beat a keeper.
        var inside = match.Ball.Position.Z > Touches.HeadHeight ? 0 : Safety * Calc.Clamp01((14 - far) / 5);
        match.Kicks.Decide(man, new KickOrder
        {
            Kind = KickKind.Shot,
            Target = new(Pitch.HalfLength * man.Side.Direction,
                corner * (match.Choices.Between(NearestAim, FarthestAim) - inside)),
            Height = match.Choices.Chance(0.6f) ? match.Choices.Between(0.2f, 0.7f) : match.Choices.Between(0.9f, 1.8f),
            Power = Calc.Clamp(0.45f + far * 0.02f + match.Choices.Between(-0.1f, 0.1f), 0.4f, 0.95f),
        });
    }

    /// <summary>Tries eight directions and the one he has, and values where each would take him.</summary>
    private float BestWay(Man man, out Vector2 best)
    {
        best = man.Way;
        var most = -1f;
        for (var i = 0; i < 9; i++)
        {
            var way = i == 8 ? man.Way : Calc.Direction(i * Maths.Pi / 4);
            var value = WayValue(man, way);
            if (Calc.Dot(way, man.Way) > 0.9f) value += 0.15f * MathF.Abs(value) + 0.002f;
            if (value <= most) continue;
            most = value;
            best = way;
        }
        return most;
    }

    private float WayValue(Man man, Vector2 way)
    {
        const float ahead = 7;
        var point = man.Position + way * ahead;
        if (MathF.Abs(point.Y) > Pitch.HalfWidth - 1.5f || MathF.Abs(point.X) > Pitch.HalfLength - 1) return 0;
        var pace = 7 + 1.5f * Races.Advantage(man, way);
        var time = 0.25f + ahead / pace + 0.35f * (1 - Calc.Dot(Calc.Unit(man.Velocity, way), way));
        var keep = 1f;
        foreach (var other in man.Side.Other.Men)
        {
            if (other.Off || Calc.Distance(other.Position, point) > 14) continue;
            var near = Movement.Time(other, man.Position + way * 3.5f, 0.2f) - time * 0.5f;
            var far = Movement.Time(other, point, 0.2f) - time;
            keep *= 1 - 0.6f * Calc.Logistic(-MathF.Min(near, far) * 5);
        }
        var own = point * man.Side.Direction;
        var keeping = Values.Keeping * MathF.Min(man.Side.Patience, 1);
        return keep * (Values.Place(own) + keeping) - (1 - keep) * (Values.Place(-own) + keeping);
    }

    /// <summary>Runs after the ball that he pushes ahead of himself.</summary>
    private void Carry(Man man)
    {
        var soon = Calc.Flat(match.Path.After(0.14f, match.Now));
        man.BallTime = MathF.Max(Calc.Distance(man.Position, soon) - 0.6f, 0) / MathF.Max(Calc.Length(man.Velocity), 2);
        if (man.Order.Waiting)
        {
            if (Calc.Distance(man.Position + man.Velocity * 0.14f, soon) > 1) man.Cross(soon, 9);
            // A ball that rolls ahead of him doesn't wait: he runs through to it, with his eyes where it shall go.
            else if (Calc.Distance(man.Position, match.Ball.Ground) > AtFeet)
                man.Go(man.Position + Calc.Unit(soon - man.Position, man.Front) * 9, 9, man.Order.Target);
            // He turns to his kick in the run, or the ball would roll away from him.
            else man.Go(soon + match.Ball.GroundVelocity * 0.4f, 8, man.Order.Target);
            return;
        }
        if (match.User.Steers(man) && match.Dribbling.Run(man)) return;
        if (!match.User.Steers(man)) man.Way = RoundFallen(man);
        // Who wants to stand still first has to catch up with the ball.
        var pace = MathF.Min(man.WayPace < 0.5f ? match.Ball.Speed + 1.5f : man.WayPace, man.TopSpeedWithBall);
        var gap = Calc.Distance(man.Position, match.Ball.Ground);
        if (man.WayPace < 0.5f && gap < 0.6f) man.Go(man.Position, 1);
        else Follow(man, gap > 1.2f ? 9 : pace);
    }

    /// <summary>His way, turned aside where somebody lies on it.</summary>
    private Vector2 RoundFallen(Man man)
    {
        const float seen = 3.5f, slim = 0.6f, length = 0.5f;
        var ball = match.Ball.Ground;
        foreach (var other in match.Men)
        {
            if (other.Off || other == man || !other.Lies(match.Now) || Calc.Distance(other.Position, ball) > seen) continue;
            var way = Movement.Round(ball, man.Way, other.Position, slim + length * MathF.Abs(Calc.Cross(man.Way, other.Front)));
            if (way != man.Way) return way;
        }
        return man.Way;
    }

    /// <summary>Runs so that he comes to have the ball a little ahead of him, and never past it.</summary>
    private void Follow(Man man, float fastest)
    {
        const float ahead = 0.15f, eagerness = 6;
        var run = match.Ball.GroundVelocity + (match.Ball.Ground - man.Position - man.Way * ahead) * eagerness;
        man.Cross(man.Position + run, MathF.Min(Calc.Length(run), fastest));
    }

    /// <summary>A chance to score, or danger in the own box, is taken at the first touch.</summary>
    private void FirstTime()
    {
        var flight = match.Flight;
        // Nobody meddles with a mate's shot.
        if (flight is { Kind: KickKind.Shot, Deflected: false }) return;
        var man = flight.Receiver ?? flight.Kicker!.Side.Chaser;
        if (man is null || man.IsKeeper || man.Order.Waiting || match.User.Owns(man.Side) || man.BallTime > 0.35f || man.BallTime < 0.1f) return;
        if (match.Now % 5 != 0 || man.Side != flight.Kicker!.Side) return;
        var own = Calc.Flat(man.BallPoint) * man.Side.Direction;
        if (own.X > 36 && Values.Shot(own) > match.ByLength.FirstTimeFrom && match.Choices.Chance(0.55f)) Shoot(man);
    }

    /// <summary>A ball too high for foot and chest goes where his head can send it.</summary>
    public void HeadOn(Man man)
    {
        var own = match.Ball.Ground * man.Side.Direction;
        if (own.X > 42 && MathF.Abs(own.Y) < 11) Shoot(man);
        else if (own.X < -15 || passes.ForHeader(man) is not { } mate) HeadClear(man);
        else man.Order = new KickOrder { Kind = KickKind.Short, Target = mate.Position + mate.Velocity * 0.6f, Receiver = mate, Since = match.Now };
        match.Kicks.Strike(man);
    }

    /// <summary>What a keeper does with the ball in his hands: a throw to a free man, else a long kick.</summary>
    public KickOrder KeeperChoice(Man keeper)
    {
        passes.Best(keeper, out var order);
        var distance = Calc.Distance(order.Target, keeper.Position);
        if (order.Receiver is not null && distance < 32 && order.Kind is KickKind.Short or KickKind.Through)
        {
            order.Kind = distance < 24 ? KickKind.Throw : KickKind.Lofted;
            return order;
        }
        var target = new Vector2(keeper.Side.Direction * match.Choices.Between(-5, 15), match.Choices.Between(-20, 20));
        return new KickOrder { Kind = KickKind.Lofted, Target = target };
    }

    private void HeadClear(Man man)
    {
        var aside = match.Ball.Ground.Y > 0 ? 1 : -1;
        var own = match.Ball.Position.X * man.Side.Direction;
        // Pressed on his own goal line a defender heads the ball behind.
        var behind = own < -46 && match.Pressure(man) > 0.65f && match.Choices.Chance(0.5f);
        // Near the other goal he heads it into the middle.
        var way = behind ? new Vector2(-8, aside * 9) : own > 30 ? new Vector2(46 - own, -aside * 9) : new Vector2(14, aside * 9);
        man.Order = new KickOrder { Kind = KickKind.Clear, Target = man.Position + new Vector2(way.X * man.Side.Direction, way.Y), Since = match.Now };
    }
}
