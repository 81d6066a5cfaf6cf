using System.Numerics;

namespace Football;

/// <summary>How one man goes against the opponent with the ball: he gets into his way, gives ground with him and steps in.</summary>
internal sealed class Pressing(Match match)
{
    /// <summary>Who is at most so many seconds later at a free ball than an opponent still goes for it.</summary>
    private const float Hope = 0.2f;

    private const float SeeingLag = 0.4f;

    /// <summary>How far from the ball he stands who wants to win it.</summary>
    private const float Tackling = 0.55f;

    /// <summary>In the own third nobody lets a carrier pass within so many metres.</summary>
    private const float AtHand = 5, OwnThird = -20;

    /// <summary>Who has been so near to a carrier for so many seconds begins to read his run, and knows it another one later.</summary>
    private const float Beside = 2, Learning = 1;

    /// <summary>How defenders take the carrier to run. They see a change late: a straight run is read, a sudden turn or burst beats them.</summary>
    private Vector2 seenRun;

    /// <summary>Who runs beside the carrier, and for how many seconds already.</summary>
    private Man? companion;
    private float together;

    public void Watch()
    {
        if (match.Owner is not { } owner)
        {
            (seenRun, companion) = (default, null);
            return;
        }
        seenRun += (owner.Velocity - seenRun) * (Ball.Step / (SeeingLag * match.User.Slowness(owner.Side.Other)));
        var nearest = NearestTo(owner);
        together = nearest == companion ? together + Ball.Step : 0;
        companion = nearest;
    }

    private static Man? NearestTo(Man owner)
    {
        Man? nearest = null;
        var least = Beside;
        foreach (var other in owner.Side.Other.Men)
        {
            var distance = Calc.Distance(other.Position, owner.Position);
            if (other.Off || distance >= least) continue;
            least = distance;
            nearest = other;
        }
        return nearest;
    }

    /// <summary>Whom a side has to stop; nobody while the ball is its own or in a keeper's hands.</summary>
    public Threat? ThreatTo(Side side)
    {
        if (match.Owner is { } owner) return owner.Side == side ? null : new(owner, match.Ball.Ground, seenRun, 0);
        if (match.Holder is not null) return null;
        Man? first = null;
        foreach (var other in side.Other.Men)
        {
            var canPlay = !other.Off && (!other.Offside || other == match.Flight.Receiver) && other.BusyUntil < match.Now + 30;
            if (canPlay && (first is null || Due(other) < Due(first))) first = other;
        }
        if (first is null) return null;
        // Who comes to meet a ball stops with it; who runs after it runs on.
        var run = first.Velocity.X * first.Side.Direction > 0 ? first.Velocity : default;
        return new(first, Pitch.Inside(Calc.Flat(first.BallPoint), 0), run, Due(first));
    }

    /// <summary>The ball is free, and he is there about as soon as any opponent. A ball that lies is anybody's.</summary>
    public bool CanWinRace(Man man, Threat threat) => match.Owner is null && Due(man) < threat.Wait + (match.Ball.Speed < 3 ? 5 * Hope : Hope);

    private float Due(Man man) => man.BallTime >= 3 ? man.BallTime : MathF.Max(man.BallAt - match.Now, 0) * Ball.Step;

    /// <summary>Seconds until he stands in the threat's way; more for a man who is passed already or would leave a hole behind him.</summary>
    public float Need(Man man, Threat threat)
    {
        var time = MeetingTime(man, threat);
        var passed = Calc.Dot(threat.Spot - man.Position, ToGoal(man.Side, threat.Spot));
        var hole = man.IsBack ? Calc.Distance(threat.Spot, match.Shape.Point(man, threat.Spot)) - 14 : 0;
        return time + 1.5f * Calc.Clamp01(passed / 2) + 0.03f * MathF.Max(hole, 0) + MathF.Max(man.BusyUntil - match.Now, 0) * Ball.Step;
    }

    /// <summary>Seconds until he can be where the threat is then.</summary>
    public static float MeetingTime(Man man, Threat threat)
    {
        const float farthest = 3, step = 0.25f;
        var time = 0f;
        for (var ahead = step; ahead <= farthest; ahead += step)
        {
            time = Movement.TimeInRun(man, threat.After(threat.Wait + ahead));
            if (time <= threat.Wait + ahead) return MathF.Max(time, ahead - step);
        }
        return time;
    }

    public static Vector2 ToGoal(Side side, Vector2 from) => Calc.Unit(side.OwnGoal - from, new(-side.Direction, 0));

    /// <summary>A carrier on his way to the goal comes so near that the nearest man before him can't go on keeping his place.</summary>
    public bool StepsIn(Man man)
    {
        if (match.Owner is not { } owner || owner.Side == man.Side || owner.Position.X * man.Side.Direction > OwnThird) return false;
        var near = Calc.Distance(man.Position, owner.Position);
        if (near > AtHand || ThreatTo(man.Side) is not { } threat || IsBehind(man, threat)) return false;
        foreach (var mate in man.Side.Men)
        {
            if (mate == man || mate.Off || mate.IsKeeper || mate.BusyUntil > match.Now || IsBehind(mate, threat)) continue;
            if (Calc.Distance(mate.Position, owner.Position) < near) return false;
        }
        return true;
    }

    /// <summary>Seconds until the first opponent can be at a carrier's ball.</summary>
    public float Respite(Man carrier)
    {
        const float near = 8, reach = 0.6f, least = 3;
        var soonest = 9f;
        foreach (var other in carrier.Side.Other.Men)
        {
            if (other.Off || other.BusyUntil > match.Now) continue;
            var way = match.Ball.Ground - other.Position;
            var gap = Calc.Length(way);
            if (gap > near) continue;
            var closing = MathF.Max(Calc.Dot(other.Velocity - carrier.Velocity, Calc.Unit(way)), least);
            soonest = MathF.Min(soonest, MathF.Max(gap - reach, 0) / closing);
        }
        return soonest;
    }

    /// <summary>The opponent has passed him and has the way to the goal before him.</summary>
    public static bool IsBehind(Man man, Threat threat) => Calc.Dot(ToGoal(man.Side, threat.Spot), man.Position - threat.Spot) < 0;

    public void Press(Man man)
    {
        if (match.Holder is not null) man.Go(match.Shape.Point(man, man.Side.Focus), 4, match.Ball.Ground);
        else if (ThreatTo(man.Side) is not { } threat || CanWinRace(man, threat)) match.Tactics.GoToBall(man);
        else if (match.Owner is null) CloseDown(man, threat);
        else if (match.User.Dawdles(threat.Man) && !IsSecond(man, threat)) Corner(man, threat);
        else if (IsBehind(man, threat)) RunBack(man, threat);
        else Contain(man, threat);
    }

    /// <summary>A pass that he can't cut out: he goes to the man for whom it is meant.</summary>
    private void CloseDown(Man man, Threat threat)
    {
        var meeting = threat.After(MathF.Min(MeetingTime(man, threat), threat.Wait + 1));
        // A long ball can be seen coming.
        var isLong = match.Flight.Kind is KickKind.Through or KickKind.Lofted or KickKind.Cross;
        var hurries = isLong || match.User.Steers(man) || match.User.PressesInPairs(man.Side);
        man.Go(meeting + Approach(man, threat) * (Gap(man, threat) + 1), hurries ? 9.5f : Calc.Mix(3, 10.5f, Reading(man)));
    }

    /// <summary>Nobody waits for a man who stays where he is; if he goes round in circles, the way to him is across.</summary>
    private void Corner(Man man, Threat threat)
    {
        const float near = 1.4f, standing = 1.5f;
        var gap = Calc.Distance(man.Position, threat.Spot);
        if (gap < near && Calc.Length(threat.Man.Velocity) < standing)
        {
            // The ball is between them, and he stops before it instead of running into the man.
            Shadow(man, threat.Spot + Calc.Unit(man.Position - threat.Spot) * Tackling, default, 2.5f, threat.Spot);
            return;
        }
        var meeting = threat.After(Calc.Clamp(gap / 9, 0.1f, 1));
        man.Cross(Calc.Mix(meeting, match.User.Haunt, 0.35f * Calc.Clamp01(gap - 1.4f)), gap > 4 ? 9.5f : Calc.Length(threat.Run) + 3);
    }

    /// <summary>Passed already: he makes for the carrier's shoulder, not for his heels, to get between ball and goal again.</summary>
    private void RunBack(Man man, Threat threat)
    {
        var toGoal = ToGoal(man.Side, threat.Spot);
        var way = Calc.Length(threat.Run) > 2 ? Calc.Unit(threat.Run) : toGoal;
        var beside = Calc.Left(way) * (Calc.Cross(way, man.Position - threat.Spot) > 0 ? 1 : -1) * (IsSecond(man, threat) ? 2 : 0.7f);
        var gap = Calc.Distance(man.Position, threat.Spot);
        if (gap > 3) man.Cross(threat.After(MathF.Min(MeetingTime(man, threat), 1.5f)) + toGoal + beside, 9.5f);
        else Movement.Shadow(man, Round(man, threat.Man, threat.Spot + toGoal * 0.6f + beside, beside), threat.Run, 3);
    }

    /// <summary>Nobody gets past the carrier through his back: who has him in his way goes to his side first.</summary>
    private static Vector2 Round(Man man, Man carrier, Vector2 point, Vector2 beside)
    {
        var miss = Calc.DistanceToStretch(carrier.Position, man.Position, point, out var along);
        return along > 0 && miss < Movement.BodyGap ? carrier.Position + Calc.Unit(beside) * (Movement.BodyGap + 0.3f) : point;
    }

    /// <summary>In front of him he gives ground with the runner, so as not to be passed at a standstill.</summary>
    private void Contain(Man man, Threat threat)
    {
        // The user's man stays with an opponent whom he has reached, or he would trail him for ever a step too far for a tackle.
        var reached = match.User.Steers(man) && Calc.Distance(man.Position, threat.Spot) < 2.5f;
        Shadow(man, threat.Spot + Approach(man, threat) * Gap(man, threat), threat.Run * (reached ? 1 : Reading(man)), 2.5f, threat.Spot);
    }

    /// <summary>Unless he has to run, he watches the ball.</summary>
    private static void Shadow(Man man, Vector2 point, Vector2 velocity, float eagerness, Vector2 ball)
    {
        Movement.Shadow(man, point, velocity, eagerness);
        if (man.Pace < 4.2f) man.Go(man.Target, man.Pace, ball);
    }

    /// <summary>
    /// How much of the opponent's run he goes along with, 0 to 1. Who has run beside him for a while gets up with him, or he would trail him
    /// a step too far for a tackle as long as the run lasts.
    /// </summary>
    private float Reading(Man man) => Calc.Mix(FirstReading(man), 1, man == companion ? Calc.Clamp01(together - Learning) : 0);

    /// <summary>
    /// Poor opponents drop off before the user as good ones do, they only see later where he goes. In short matches the computer's attack
    /// is given more room, or it would seldom come to a shot.
    /// </summary>
    private float FirstReading(Man man) =>
        match.User.Steers(man) || match.User.PressesInPairs(man.Side) ? 0.55f
        : match.User.Owns(man.Side) ? 0.3f
        : match.User.Owns(man.Side.Other) ? 0.9f
        : Calc.Clamp01(match.ByLength.RunReading + 0.3f * man.Side.Edge);

    /// <summary>From which side he comes: the first man from the goal, a second one from the flank.</summary>
    private Vector2 Approach(Man man, Threat threat)
    {
        var toGoal = ToGoal(man.Side, threat.Spot);
        if (!IsSecond(man, threat)) return toGoal;
        return Calc.Rotate(toGoal, Calc.Cross(toGoal, man.Position - threat.Spot) > 0 ? 1.4f : -1.4f);
    }

    /// <summary>A team-mate is at the ball before him.</summary>
    private bool IsSecond(Man man, Threat threat)
    {
        var near = MathF.Min(Calc.Distance(man.Position, threat.Spot), 4);
        foreach (var mate in man.Side.Men)
            if (mate != man && !mate.Off && mate.Job == Job.Press && mate.BusyUntil <= match.Now && Calc.Distance(mate.Position, threat.Spot) < near)
                return true;
        return false;
    }

    /// <summary>
    /// How close he goes. A side that waits for its chance lets the other have the ball in its own half, and the last man delays a runner
    /// until help has come.
    /// </summary>
    private float Gap(Man man, Threat threat)
    {
        const float delaying = 1.5f, run = 3;
        var waits = threat.Spot.X * man.Side.Direction > 0 && !match.User.Owns(man.Side) && !match.User.Dawdles(threat.Man);
        if (waits) return MathF.Max(Tackling, (man.Side.Other.Patience - 1) * 13);
        var delays = match.Owner is not null && !match.User.Steers(man) && Calc.Length(threat.Run) > run && !IsCovered(man, threat);
        return delays ? delaying : Tackling;
    }

    /// <summary>A mate stands behind him in the carrier's way to the goal, or the box is so near that there is no time to wait for one.</summary>
    private bool IsCovered(Man man, Threat threat)
    {
        const float box = Pitch.BoxDepth + 4, nearest = 2.5f, farthest = 22;
        if (threat.Spot.X * man.Side.Direction < box - Pitch.HalfLength) return true;
        var toGoal = ToGoal(man.Side, threat.Spot);
        foreach (var mate in man.Side.Men)
        {
            if (mate == man || mate.Off || mate.IsKeeper || mate.BusyUntil > match.Now) continue;
            var gap = mate.Position - threat.Spot;
            var along = Calc.Dot(gap, toGoal);
            if (along is > nearest and < farthest && MathF.Abs(Calc.Cross(toGoal, gap)) < 0.7f * along + 1) return true;
        }
        return false;
    }
}
