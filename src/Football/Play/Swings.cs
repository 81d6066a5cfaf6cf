using System.Numerics;

namespace Football;

/// <summary>
/// Lets a man draw back his leg in time for a kick that he has decided on, so that foot and ball meet.
/// </summary>
internal sealed class Swings(Match match)
{
    /// <summary>A body needs this long for a whole swing; it starts no earlier.</summary>
    private const int Longest = 26, FollowThrough = 28;

    /// <summary>Whoever has not got to the ball by then wants something else.</summary>
    private const int Stale = 60;

    /// <summary>Foresees each contact anew in every step, because ball and man go their own ways until then.</summary>
    public void Step()
    {
        foreach (var man in match.Men)
        {
            if (man.Off || match.Holder == man) continue;
            if (match.Owner != man && match.Now - man.Order.Since > Stale) man.Order = default;
            if (man.Order.Waiting && man.BusyUntil <= match.Now) Expect(man, StepsToContact(man));
            else if (IsSwing(man.Action) && man.ActionStep < man.ContactStep) man.Action = BodyAction.None;
        }
    }

    public void Start(Man man, int steps) => Start(man, steps, match.Ball.Position);

    /// <summary>Foot or head are at the ball now.</summary>
    public void Meet(Man man)
    {
        if (!IsSwing(man.Action)) Start(man, 1);
        man.ContactStep = Math.Max(man.ActionStep, 1);
        man.ActionLength = man.ContactStep + FollowThrough;
    }

    /// <summary>He will meet the ball after so many steps.</summary>
    public void Expect(Man man, int steps)
    {
        steps = Math.Max(steps, 1);
        if (IsSwing(man.Action) && man.ActionStep <= man.ContactStep)
        {
            man.ContactStep = man.ActionStep + steps;
            man.ActionLength = man.ContactStep + FollowThrough;
        }
        else if (steps <= Longest) Start(man, steps, match.Path.After(steps * Ball.Step, match.Now));
    }

    private int StepsToContact(Man man)
    {
        var steps = match.Kicks.StepsToReady(man);
        while (steps <= Longest && !WillReach(man, steps * Ball.Step)) steps++;

        // The man on the ball begins at once and waits with his leg drawn back.
        return match.Owner == man ? Math.Min(steps, Longest) : steps;
    }

    private bool WillReach(Man man, float seconds)
    {
        var ball = Calc.Flat(match.Path.After(seconds, match.Now));
        var foot = man.Position + man.Velocity * seconds + man.Front * BallReach.FootZone;
        return Calc.Distance(ball, foot) < BallReach.Long;
    }

    private void Start(Man man, int steps, Vector3 ball)
    {
        // A ball clearly to the left of his middle is his left foot's.
        const float clearly = 0.12f;
        var left = Calc.Cross(man.Front, Calc.Flat(ball) - man.Position) > clearly;
        man.Act(Kind(man, ball.Z), steps, steps + FollowThrough, ball, left);
    }

    private BodyAction Kind(Man man, float height)
    {
        var kind = man.Order.Kind;
        if (kind == KickKind.Throw) return man.IsKeeper ? BodyAction.KeeperThrow : BodyAction.ThrowIn;
        if (man == match.Holder) return BodyAction.KeeperDropKick;
        if (height > man.Profile.Height + 0.05f) return BodyAction.JumpHeader;
        if (height > man.Profile.Height * 0.75f) return BodyAction.Header;
        if (height > 0.6f) return BodyAction.Volley;
        return kind switch
        {
            KickKind.Short => BodyAction.InsidePass,
            KickKind.Lofted or KickKind.Cross => BodyAction.Loft,
            _ => BodyAction.Drive,
        };
    }

    public static bool IsSwing(BodyAction action) => action
        is BodyAction.InsidePass or BodyAction.Drive or BodyAction.Loft or BodyAction.Volley
        or BodyAction.Header or BodyAction.JumpHeader
        or BodyAction.ThrowIn or BodyAction.KeeperThrow or BodyAction.KeeperDropKick;
}
