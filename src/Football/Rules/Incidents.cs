namespace Football;

/// <summary>
/// What has still to be dealt with before play goes on: a card to show, and men who are hurt or have to leave.
/// </summary>
internal sealed class Incidents(Match match)
{
    private Card card = Card.None;
    private Man? booked, leaving, hurt;

    public bool Any => card != Card.None || leaving is not null || hurt is not null;

    /// <summary>He has been shown the red card and is about to leave.</summary>
    public bool Dismisses(Man man) => man == leaving;

    /// <summary>True if the foul brings a card, which takes its time.</summary>
    public bool OnFoul(Man man, Man victim, Card shown)
    {
        card = shown;
        booked = man;
        if (match.Periods.Injuries.Hits(victim)) OnInjury(victim);
        if (card == Card.None) return false;
        if (card == Card.Red || man.Booked) leaving = man;
        man.Booked = true;
        match.Periods.AddStoppage(0.5f);
        return true;
    }

    /// <summary>The game shows who is hurt before play goes on, or the period ends.</summary>
    public void OnInjury(Man man)
    {
        hurt = man;
        match.Tell(OpCode.ScPlayerInjured, man.EngineId);
    }

    public void ShowCard()
    {
        if (card != Card.None && hurt is null) match.Tell(OpCode.ScCelebration, booked!.EngineId, 0, (int)card);
        card = Card.None;
    }

    /// <summary>Play goes on without those who have to leave.</summary>
    public void Settle()
    {
        if (leaving is { } man)
        {
            leaving = null;
            match.Periods.TakeOff(man);
        }
        hurt = null;
        // after a scene that was cut short the card has not been shown, and its moment is gone
        card = Card.None;
    }
}
