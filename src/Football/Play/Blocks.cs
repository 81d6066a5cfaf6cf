namespace Football;

/// <summary>Legs and bodies right before a kicker: the ball doesn't get past them.</summary>
internal sealed class Blocks(Match match)
{
    /// <summary>
    /// A leg is at the ball after so many steps and stays there for so many. Who has stopped a kick goes on soon.
    /// </summary>
    private const int ReachSteps = 4, LegSteps = 28, RecoverSteps = 18;

    /// <summary>The cosine of the angle beyond which a kick goes past the leg.</summary>
    private const float Past = 0.5f;

    /// <summary>How often a leg that came at any time is in the way of the kick.</summary>
    private const float Untimed = 0.4f;

    private Man? blocker, kicker;
    private int steppedIn;

    /// <summary>Who has timed his tackle and missed the ball still has his leg in the way of a kick.</summary>
    public void LeaveLeg(Man man, Man owner, float timing)
    {
        if (match.Luck.Chance(Calc.Mix(Untimed, 1, timing))) (blocker, kicker, steppedIn) = (man, owner, match.Now);
    }

    public void Step()
    {
        if (blocker is not { } man) return;
        var since = match.Now - steppedIn;
        var flight = match.Flight;
        var isKicked = flight.Open && flight.Kicker == kicker && flight.Since >= steppedIn;
        if (since > LegSteps || (match.Owner != kicker && !isKicked)) blocker = null;
        else if (isKicked && since >= ReachSteps)
        {
            blocker = null;
            var way = Calc.Unit(man.Position - flight.From);
            if (Calc.Dot(Calc.Unit(match.Ball.GroundVelocity), way) > Past) Block(man);
        }
    }

    /// <summary>Nobody kicks a ball that lies beyond an opponent: it stays there.</summary>
    public void StopAtBody(Man kicker)
    {
        const float high = 1;
        var from = match.Flight.From;
        if (match.Flight.FromHands || match.Ball.Position.Z > high) return;
        if (Calc.Distance(kicker.Position, from) < Bodies.Radius) return;
        foreach (var man in kicker.Side.Other.Men)
        {
            if (man.Off || man.IsKeeper) continue;
            if (Calc.DistanceToStretch(man.Position, kicker.Position, from, out _) >= Bodies.Radius) continue;
            Block(man);
            return;
        }
    }

    /// <summary>The ball springs back past the kicker, and he goes after it.</summary>
    private void Block(Man man)
    {
        const float speed = 4;
        match.Tell(OpCode.ScSfxDeflect);
        match.Touches.PokeAhead(man, speed);
        man.LastTouch = match.Now;
        man.BusyUntil = match.Now + RecoverSteps;
        match.NewPath();
    }
}
