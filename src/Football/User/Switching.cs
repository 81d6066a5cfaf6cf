using System.Numerics;

namespace Football;

/// <summary>Which man the user wants while his side is without the ball.</summary>
internal sealed class Switching(Match match)
{
    /// <summary>
    /// Seconds by which another man must be better placed. It is more while the user goes for the ball with his own:
    /// when a pass has changed everything, when the ball is free, and when he chases the same carrier as before.
    /// </summary>
    private const float Better = 0.35f, BetterAfterPass = 1, BetterInRace = 1.3f, BetterInChase = 2.5f;

    /// <summary>
    /// Seconds by which a man must be better placed for each metre that he
    /// is further away from the opponent in question.
    /// </summary>
    private const float Away = 0.05f;

    /// <summary>
    /// A man within so many metres of the ball is never taken from the user, nor is
    /// one further away who is going for it with him.
    /// </summary>
    private const float Duel = 3, Approach = 6;

    /// <summary>So many metres from the ball a man is still in the picture.</summary>
    private const float Picture = 22;

    /// <summary>Who has missed a standing tackle is back in the duel so soon; who lies after a slide is not.</summary>
    private const int BackSoon = 75;

    /// <summary>So many seconds ahead one can see where a carrier runs.</summary>
    private const float Foresight = 1;

    /// <summary>
    /// Whoever can get to a free ball first counts for more than all who can only close its taker down.
    /// </summary>
    private const float RaceBonus = 1.5f;

    /// <summary>The man to take over from the present one, if there is a clearly better one.</summary>
    public Man? Successor(Side side, Man? present, bool engaged, bool passed)
    {
        if (Best(side) is not { } best || best == present) return null;
        if (present is null) return best;
        if (!IsSeen(best) && (match.Owner is null || Gap(best) > Gap(present))) return null;
        if (present.IsKeeper) return best;
        var threat = Expected(side);
        if (IsFree && GoesForIt(present, best, threat)) return null;
        var near = Gap(present) < (engaged ? Approach : Duel);
        if (near && present.BusyUntil <= match.Now + BackSoon) return null;
        var mayRun = engaged && present.BusyUntil <= match.Now;
        if (mayRun && threat is { } opponent && IsLater(best, present, opponent)) return null;
        var need = Need(best, threat);
        var further = MathF.Max(GapTo(best, threat) - GapTo(present, threat), 0);
        // Far from the ball it matters less who goes.
        var margin = Better + 0.25f * MathF.Max(need, 0) + Away * further;
        if (near || engaged) margin = MathF.Max(margin, Attachment(present, threat, near, passed));
        return need < Need(present, threat, Better) - margin ? best : null;
    }

    /// <summary>
    /// Seconds by which another man must be better placed while the user goes for the ball with this one.
    /// </summary>
    private float Attachment(Man man, Threat? threat, bool near, bool passed)
    {
        // Who runs after a carrier and is left behind has lost him.
        var keepsUp = near || (threat is { } carrier && !Pressing.IsBehind(man, carrier));
        if (match.Owner is not null && !passed && keepsUp) return BetterInChase;
        return IsFree ? BetterInRace : BetterAfterPass;
    }

    /// <summary>The user can do something with a man only when he sees him. From a corner he sees the box.</summary>
    public bool IsSeen(Man man) => Gap(man) < Picture || match.Flight is { Open: true, Restart: GameMode.Corner };

    private float Gap(Man man) => Calc.Distance(man.Position, match.Ball.Ground);

    private float GapTo(Man man, Threat? threat) => Calc.Distance(man.Position, threat?.Spot ?? match.Ball.Ground);

    /// <summary>He wouldn't get to the opponent well before the man with whom the user is on his way there.</summary>
    private static bool IsLater(Man man, Man present, Threat threat)
    {
        const float ahead = 0.7f, well = 0.3f;
        var spot = threat.After(threat.Wait + ahead);
        return Movement.TimeInRun(man, spot) > Movement.TimeInRun(present, spot) - well;
    }

    /// <summary>
    /// He may still get the free ball, and the other man wouldn't be there clearly sooner. A pass of his own side isn't
    /// lost before an opponent has it.
    /// </summary>
    private bool GoesForIt(Man man, Man other, Threat? threat)
    {
        const float reachable = 3, clearly = 0.5f, lost = 1.3f;
        if (man.BallTime > MathF.Min(reachable, other.BallTime + clearly)) return false;
        if (match.Flight is { Open: true } pass && pass.Kicker!.Side == man.Side) return true;
        return threat is not { } opponent || man.BallTime < opponent.Wait + lost;
    }

    private bool IsFree => match.IsLoose;

    /// <summary>
    /// Who can do something about the ball soonest; the stick decides between men who are about as good.
    /// </summary>
    /// <param name="side">The user's.</param>
    /// <param name="present">The man whom he wants to leave.</param>
    /// <param name="before">
    /// The man from whom the present one has just taken over comes again only if everybody else is much worse placed.
    /// </param>
    /// <param name="stick">Where the stick points.</param>
    /// <param name="late">
    /// The present man has come by himself a moment ago: he stays if he is clearly better placed than the others.
    /// </param>
    public Man? Next(Side side, Man present, Man? before, Vector2 stick, bool late = false)
    {
        const float pointing = 0.15f, muchBetter = 1.5f;
        var threat = match.Pressing.ThreatTo(side);
        Man? best = null;
        var soonest = 99f;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper || man == present && !late) continue;
            var time = Way(man, threat) - pointing * Calc.Dot(Calc.Unit(man.Position - present.Position), stick);
            if (man == present || man == before) time += late ? Better : muchBetter;
            if (time >= soonest) continue;
            soonest = time;
            best = man;
        }
        return best;
    }

    private Man? Best(Side side)
    {
        var threat = Expected(side);
        Man? best = null;
        var soonest = 99f;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper || Need(man, threat) is var time && time >= soonest) continue;
            soonest = time;
            best = man;
        }
        return best;
    }

    /// <summary>At the opponents' set piece: the man whose place is next to it, who will be in the picture.</summary>
    public static Man Nearest(Side side, Vector2 spot)
    {
        var best = side.Keeper;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper) continue;
            if (best.IsKeeper || Calc.Distance(man.Target, spot) < Calc.Distance(best.Target, spot)) best = man;
        }
        return best;
    }

    /// <summary>The user expects an opponent to make for the goal, and wants a man on that side of him.</summary>
    private Threat? Expected(Side side) => match.Pressing.ThreatTo(side) is { } threat
        ? threat with { Run = threat.Run * 0.7f + Pressing.ToGoal(side, threat.Spot) * 2.5f }
        : null;

    /// <summary>
    /// Seconds to the ball or to the opponent who has it or gets it, more from afar: among men who are
    /// about as soon there the user means the nearest. Who has a runner before him won't catch him soon,
    /// and whom the user doesn't see he doesn't mean.
    /// </summary>
    private float Way(Man man, Threat? threat)
    {
        const float behind = 0.4f, run = 5, unseen = 0.4f, away = 0.08f;
        var busy = MathF.Max(man.BusyUntil - match.Now, 0) * Ball.Step;
        if (threat is not { } opponent) return Movement.TimeInRun(man, match.Ball.Ground) + busy;
        if (match.Pressing.CanWinRace(man, opponent))
            return man.BallTime + busy + away * Calc.Distance(man.Position, Calc.Flat(man.BallPoint));
        // Nobody knows yet what he will do with a ball that he doesn't have.
        if (match.Owner is null) opponent = opponent with { Run = default };
        var soon = opponent.After(opponent.Wait + Foresight);
        var doubt = (IsSeen(man) ? 0 : unseen) + away * Calc.Distance(man.Position, soon);
        if (Pressing.IsBehind(man, opponent)) doubt += behind * Calc.Clamp01(Calc.Length(opponent.Run) / run);
        return MeetingTime(man, opponent) + busy + doubt;
    }

    /// <summary>
    /// Nobody can tell for long where a carrier runs: who is near him but
    /// doesn't catch him on a straight way still counts.
    /// </summary>
    private static float MeetingTime(Man man, Threat threat)
    {
        var latest = threat.Wait + Foresight;
        var soon = MathF.Max(Movement.TimeInRun(man, threat.After(latest)), latest);
        return MathF.Min(Pressing.MeetingTime(man, threat), soon);
    }

    /// <summary>
    /// Seconds until he can do something about the ball, below zero for who gets to a free one before the opponent.
    /// </summary>
    /// <param name="man">One of the user's men.</param>
    /// <param name="threat">The opponent in question.</param>
    /// <param name="credit">He may be so many seconds later at a free ball and still count as its winner.</param>
    private float Need(Man man, Threat? threat, float credit = 0)
    {
        if (threat is not { } opponent) return Movement.Time(man, match.Ball.Ground);
        var credited = opponent with { Wait = opponent.Wait + credit };
        if (!match.Pressing.CanWinRace(man, credited)) return match.Pressing.Need(man, opponent);
        return man.BallTime + MathF.Max(man.BusyUntil - match.Now, 0) * Ball.Step - opponent.Wait - RaceBonus;
    }
}
