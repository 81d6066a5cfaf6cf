using System.Numerics;

namespace Football;

/// <summary>Gives every man without the ball something sensible to do: one presses, one covers, some mark, the rest keep shape.</summary>
internal sealed class Tactics(Match match)
{
    private const int PlanSteps = 25, ThoughtSteps = 20;

    /// <summary>Something has changed: the side that did it goes on at once, the other needs a moment to see it.</summary>
    public void Replan(Side cause)
    {
        cause.PlanAt = match.Now + 1;
        var delay = match.Tuning.ByLength(16, 36) * Calc.Clamp(1 - 0.15f * cause.Other.Edge, 0.5f, 1.6f) * match.User.Slowness(cause.Other);
        cause.Other.PlanAt = match.Now + (int)delay;
    }

    public void Step()
    {
        foreach (var side in match.Sides)
        {
            var attacking = match.InPossession == side;
            side.Mood = Calc.Clamp01(side.Mood + (attacking ? 0.4f : -0.55f) * Ball.Step);
            side.Focus += (match.Ball.Ground - side.Focus) * (0.5f * Ball.Step);
            if (match.Now < side.PlanAt) continue;
            if (match.Now == side.PlanAt || (match.Now + side.Index * 12) % PlanSteps == 0) Plan(side, attacking);
        }
        foreach (var man in match.Men)
        {
            if (man.Off || match.Now < man.Side.PlanAt || man == match.Owner || man.IsKeeper || match.User.Steers(man)) continue;
            var busy = man.Job is Job.Chase or Job.Press;
            if ((match.Now + man.Index * 7) % (busy ? 4 : ThoughtSteps) == 0) Move(man);
        }
    }

    /// <summary>Finds where and when a man can reach the ball on its present path.</summary>
    public void MeetBall(Man man)
    {
        if (match.Flight.Open && match.Flight.Receiver == man && MeetPass(man)) return;
        if (Meet(man, match.Path.Next(match.Now))) return;
        var last = match.Path[BallPath.Points - 1];
        man.BallPoint = last;
        man.BallTime = MathF.Max(3, Movement.TimeInRun(man, Calc.Flat(last)));
        man.BallAt = match.Now;
    }

    /// <summary>The first point of the path where he is in time.</summary>
    private bool Meet(Man man, int first)
    {
        var path = match.Path;
        for (var i = first; i < BallPath.Points; i++)
        {
            ref readonly var point = ref path[i];
            if (point.Z > man.Profile.Height + 0.2f + match.Keepers.Arms(man, Calc.Flat(point))) continue;
            var until = path.Until(i, match.Now);
            var need = Movement.TimeInRun(man, new(point.X, point.Y));
            if (need > until) continue;
            man.BallTime = MathF.Max(need, until);
            man.BallAt = match.Now + (int)(until * 100);
            man.BallPoint = point;
            return true;
        }
        return false;
    }

    /// <summary>As long as no opponent gets there before him he lets a pass come, to be free for his next move, and takes a ball into his way in the run.</summary>
    private bool MeetPass(Man man)
    {
        const float safety = 0.25f;
        var rival = 99f;
        foreach (var other in man.Side.Other.Men)
            if (!other.Off && other.BusyUntil < match.Now + 60 && other.BallTime < rival) rival = other.BallTime;
        var first = match.Path.Next(match.Now);
        var way = match.Flight.Target - match.Flight.From;
        // A high pass is best taken with the chest, unless he means to head it.
        var highest = man.Order.Waiting || match.User.IsAboutToKick(man) || match.Flight.Kind == KickKind.Cross ? 9 : man.Profile.Height * 0.75f;
        while (first < BallPath.Points - 1 && match.Path.Until(first, match.Now) < rival - safety
            && (match.Path[first].Z > highest || match.Flight.Kind is KickKind.Short or KickKind.Through && Calc.Dot(Calc.Flat(match.Path[first]) - match.Flight.Target, way) < 0)) first++;
        return Meet(man, first) && man.BallTime < rival - safety + BallPath.Interval;
    }

    private void Plan(Side side, bool attacking)
    {
        foreach (var man in side.Men)
        {
            if (man.Off) continue;
            MeetBall(man);
            if (man.Job == Job.Run && man.JobUntil > match.Now && attacking) continue;
            man.Job = Job.Hold;
            man.Marks = null;
        }
        side.Chaser = null;
        if (match.Owner is null && match.Holder is null) Chase(side);
        if (attacking) match.Runs.Plan(side);
        else Defend(side);
    }

    /// <summary>The free ball: the addressee of a pass goes first, else whoever gets there soonest.</summary>
    private void Chase(Side side)
    {
        Man? best = null;
        var soonest = 99f;
        foreach (var man in side.Men)
        {
            if (man.Off || (man.Offside && match.Flight.Receiver != man) || man.BusyUntil > match.Now + 60) continue;
            var time = man.BallTime;
            if (match.Flight.Open && match.Flight.Receiver == man) time -= 1.5f;
            if (man == side.Chaser) time -= 0.15f;
            if (man.IsKeeper) time += Pitch.InBox(Calc.Flat(man.BallPoint), -side.Direction) ? 0 : 1.2f;
            if (match.Flight.Open && match.Flight.Kicker == man) time += 0.6f;
            if (time >= soonest) continue;
            soonest = time;
            best = man;
        }
        side.Chaser = best;
        if (best is not null) best.Job = Job.Chase;
        // Even if somebody else may be there before him.
        if (match.Flight is { Open: true, Receiver: { Off: false } receiver } && receiver.Side == side) receiver.Job = Job.Chase;
    }

    private void Defend(Side side)
    {
        var ball = match.Owner?.Position ?? Calc.Flat(match.Path.After(0.6f, match.Now));
        var goal = new Vector2(-Pitch.HalfLength * side.Direction, 0);
        if (match.Owner is { } owner)
        {
            SendPresser(side, owner);
            if (match.User.PressesInPairs(side)) SendPresser(side, owner);
        }
        var cover = ball + (match.Owner?.Velocity ?? default) * 0.7f + Calc.Unit(goal - ball) * 4.5f;
        if (Nearest(side, cover, Job.Cover) is { } man) man.JobPoint = cover;
        if (match.Tuning.MarkMen) Mark(side, ball);
    }

    /// <summary>Who can get in the carrier's way soonest; a man behind him only follows.</summary>
    private void SendPresser(Side side, Man owner)
    {
        Man? best = null;
        var soonest = 99f;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper || man.Job != Job.Hold || match.User.Steers(man) || man.BusyUntil > match.Now + 30) continue;
            var lead = Calc.Clamp(Calc.Distance(man.Position, owner.Position) / 9, 0.25f, 1.5f);
            var time = Movement.Time(man, owner.Position + owner.Velocity * lead);
            if ((man.Position.X - owner.Position.X) * side.Direction > 0.5f) time += 0.5f;
            if (man == side.Presser) time -= 0.2f;
            if (time >= soonest) continue;
            soonest = time;
            best = man;
        }
        side.Presser = best;
        if (best is not null) best.Job = Job.Press;
    }

    private Man? Nearest(Side side, Vector2 point, Job job)
    {
        Man? best = null;
        var soonest = 99f;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper || man.Job != Job.Hold || match.User.Steers(man)) continue;
            var time = Movement.Time(man, point);
            if (time >= soonest) continue;
            soonest = time;
            best = man;
        }
        if (best is not null) best.Job = job;
        return best;
    }

    /// <summary>The three most dangerous free opponents get a man each.</summary>
    private void Mark(Side side, Vector2 ball)
    {
        for (var round = 0; round < 3; round++)
        {
            Man? danger = null;
            var worst = 0.012f;
            foreach (var other in side.Other.Men)
            {
                if (other.Off || other == match.Owner || other.IsKeeper || IsMarked(side, other)) continue;
                var value = match.Values.Place(other.Position * -side.Direction) * (Calc.Distance(other.Position, ball) < 35 ? 1 : 0.5f);
                if (value <= worst) continue;
                worst = value;
                danger = other;
            }
            if (danger is null) return;
            if (Nearest(side, danger.Position, Job.Mark) is not { } man) return;
            man.Marks = danger;
        }
    }

    private static bool IsMarked(Side side, Man other)
    {
        foreach (var man in side.Men)
            if (man.Marks == other) return true;
        return false;
    }

    private void Move(Man man)
    {
        if (match.Owner is { Order: { Kind: KickKind.Through } order } && order.Receiver == man) return;
        if (man.Job is Job.Hold or Job.Mark && WaitsForCross(man))
        {
            man.Go(man.Position, 1, match.Ball.Ground);
            return;
        }
        switch (man.Job)
        {
            case Job.Chase: GoToBall(man); break;
            case Job.Press: Press(man); break;
            case Job.Cover: man.Go(man.JobPoint, Calc.Distance(man.Position, man.JobPoint) > 4 ? 9 : 4, match.Ball.Ground); break;
            case Job.Mark: GuardOpponent(man); break;
            case Job.Support: match.Runs.ComeShort(man); break;
            case Job.Run: match.Runs.Run(man); break;
            default: Drift(man, Place(man), 6.5f); break;
        }
    }

    /// <summary>Nobody leaves the box while a cross is in the air.</summary>
    private bool WaitsForCross(Man man) =>
        match.Flight is { Open: true, Kind: KickKind.Cross } && Pitch.InBox(man.Position, MathF.Sign(match.Flight.Target.X), 2);

    private Vector2 Place(Man man)
    {
        var point = match.Shape.Point(man, man.Side.Focus);
        if (match.InPossession != man.Side) return point;
        if (match.Now >= man.AsideUntil)
        {
            man.Aside = match.Runs.Offer(man, point) - point;
            man.AsideUntil = match.Now + 200;
        }
        point += man.Aside;
        var limit = match.Runs.OffsideLine(man.Side) - 0.3f;
        return point.X * man.Side.Direction > limit ? new(limit * man.Side.Direction, point.Y) : point;
    }

    /// <summary>Runs through the meeting point instead of stopping there, unless the ball comes to him.</summary>
    public void GoToBall(Man man)
    {
        if (match.Now % 10 == 0) MeetBall(man);
        var point = new Vector2(man.BallPoint.X, man.BallPoint.Y);
        var early = man.BallTime - Movement.TimeInRun(man, point);
        if (early > match.Tuning.ReceiverWait && Calc.Distance(point, man.Position) < 1.5f)
        {
            // He is there too soon: better to go and meet the ball than to wait for it.
            var back = Calc.Flat(match.Path.After(MathF.Max(man.BallTime - early * 0.6f, 0), match.Now));
            man.Go(back, match.Flight.Receiver == man ? 1.5f : 5, match.Ball.Ground);
            return;
        }
        // With time in hand he paces himself to be there together with the ball.
        var left = (man.BallAt - match.Now) * Ball.Step;
        var pace = early > 0.12f && left > 0.1f ? Calc.Distance(point, man.Position) / left * 1.15f + 0.5f : 9.5f;
        if (pace < 3) man.Go(point, pace, match.Ball.Ground);
        else man.Cross(point, MathF.Min(pace, 9.5f));
    }

    /// <summary>The user asks his man to press.</summary>
    public void PressWith(Man man)
    {
        man.Job = Job.Press;
        Press(man);
    }

    private void Press(Man man)
    {
        if (match.Owner is not { } owner || owner.Side == man.Side)
        {
            GoToBall(man);
            return;
        }
        var ball = match.Ball.Ground;
        var toGoal = Calc.Unit(new Vector2(-Pitch.HalfLength * man.Side.Direction, 0) - ball);
        var gap = Calc.Distance(man.Position, ball);
        if (gap < 1.4f)
        {
            man.Cross(ball + owner.Velocity * 0.12f, 9.5f);
            return;
        }
        if (match.User.Dawdles(owner))
        {
            // Nobody waits for a man who stays where he is; if he goes round in circles, the way to him is across.
            var meeting = ball + owner.Velocity * Calc.Clamp(gap / 9, 0.1f, 1);
            man.Cross(Calc.Mix(meeting, match.User.Haunt, 0.35f * Calc.Clamp01(gap - 1.4f)), gap > 4 ? 9.5f : Calc.Length(owner.Velocity) + 3);
            return;
        }
        if (Calc.Dot(toGoal, man.Position - ball) < 0)
        {
            // Passed already: he runs beside him to get between ball and goal again.
            var beside = Calc.Left(toGoal) * (Calc.Dot(Calc.Left(toGoal), man.Position - ball) > 0 ? 0.8f : -0.8f);
            man.Cross(ball + owner.Velocity * Calc.Clamp(gap / 9, 0.15f, 1.2f) + toGoal + beside, 9.5f);
            return;
        }
        // In front of him he gives ground with the runner, so as not to be passed at a standstill.
        var stand = ball + owner.Velocity * match.Tuning.ByLength(0.6f, -0.12f) + toGoal * MathF.Max(MathF.Min(gap * 0.4f, PressDistance(man)), StandOff(man.Side, ball));
        if (Calc.Length(owner.Velocity) > 4.5f) man.Go(stand, 9.5f);
        else man.Go(stand, gap > 4 ? 9.5f : 6, ball);
    }

    /// <summary>A side that waits for its chance lets the other have the ball in its own half.</summary>
    private static float StandOff(Side side, Vector2 ball) =>
        ball.X * side.Direction > 0 ? MathF.Max(0, side.Other.Patience - 1) * 13 : 0;

    /// <summary>Weak opponents keep off, strong ones close down.</summary>
    private float PressDistance(Man man) => Calc.Mix(3, 1.2f, match.User.Difficulty(man.Side));

    private void GuardOpponent(Man man)
    {
        if (man.Marks is not { } other) return;
        var goal = new Vector2(-Pitch.HalfLength * man.Side.Direction, 0);
        // In short matches defenders follow a little later, or nobody would ever get free.
        var spot = other.Position + other.Velocity * match.Tuning.ByLength(0.2f, 0);
        var near = Calc.Distance(spot, goal) < 25 ? 1.1f : 2.2f;
        spot += Calc.Unit(goal - spot) * near + Calc.Unit(match.Ball.Ground - spot) * near * 0.6f;
        Drift(man, spot, 8);
    }

    /// <summary>An opponent has run past him with the ball: nobody jogs back then.</summary>
    private bool IsPassed(Man man) =>
        match.Owner is { } owner && owner.Side != man.Side && man.Side.Formation[man.Slot].X < 0.4f
        && (man.Position.X - owner.Position.X) * man.Side.Direction > match.Tuning.ByLength(-2, 2) && owner.Velocity.X * -man.Side.Direction > 4.5f && owner.Position.X * man.Side.Direction < 20;

    /// <summary>Walks, jogs or runs to a place, and leaves it at that when he is nearly there.</summary>
    private void Drift(Man man, Vector2 point, float most)
    {
        point = Pitch.Inside(point, 1);
        var distance = Calc.Distance(point, man.Position);
        if (distance < 1.2f) man.Drifting = false;
        else if (distance > (man.Job == Job.Hold ? 4.5f : 2)) man.Drifting = true;
        if (!man.Drifting)
        {
            man.Go(man.Position, 0.5f, match.Ball.Ground);
            return;
        }
        var late = match.InPossession == man.Side == (point.X - man.Position.X) * man.Side.Direction > 0;
        if (IsPassed(man) && distance > 3)
        {
            man.Go(point, 9);
            return;
        }
        var pace = distance > 27 && late ? 8.5f : distance > match.Tuning.ByLength(16.5f, 15.5f) ? most : distance > 8 ? MathF.Min(most, match.Tuning.ByLength(2.1f, 2.3f)) : 1.3f;
        if (pace < 4.5f) man.Go(point, pace, match.Ball.Ground);
        else man.Go(point, pace);
    }
}
