namespace MatchBatch;

/// <summary>Counts the user's standing tackles, and what becomes of them.</summary>
internal sealed class TackleObserver(Match match, MatchRecord record)
{
    /// <summary>Steps within which a kick leaves the tackler no time, and after which one sees who has won the ball, and who has kept it.</summary>
    private const int Late = 10, Outcome = 30, Later = 200;

    /// <summary>A press of the key within so many metres of the carrier's ball should bring a tackle after so many steps at the latest.</summary>
    private const float Near = 3;
    private const int Answer = 120;

    private Man? tackler, winner, carrier;
    private int since, wonAt, askedAt;

    public void Note(InputData input)
    {
        if (!input.Events.Any(static e => e is { Type: InputEventType.KeyDown, Func: InputFunction.Pressure })) return;
        if (match.User.Selected is not { } man || match.Owner is not { } owner || owner.Side == man.Side) return;
        if (Calc.Distance(man.Position, match.Ball.Ground) > Near) return;
        (carrier, askedAt) = (owner, match.Now);
        record.TacklesAsked++;
    }

    public void Step()
    {
        if (match.User.Selected is { Action: BodyAction.StandTackle, ActionStep: <= 1 } man && (man != tackler || match.Now > since + 1))
        {
            (tackler, since, carrier) = (man, match.Now, null);
            record.Tackles++;
        }
        WatchAnswer();
        if (winner is not null && match.Now >= wonAt + Later)
        {
            if (match.InPossession == winner.Side) record.TacklesKept++;
            winner = null;
        }
        if (tackler is null) return;
        if (match.Flight is { Open: true } flight && flight.Since == match.Now && flight.Kicker!.Side != tackler.Side && match.Now <= since + Late)
            record.LateTackles++;
        if (match.Now < since + Outcome) return;
        var side = match.Live ? (match.Owner ?? match.Holder)?.Side : match.Restarts.Side;
        if (side is null) return;
        if (side == tackler.Side)
        {
            record.TacklesWon++;
            (winner, wonAt) = (tackler, since);
        }
        tackler = null;
    }

    /// <summary>The key was dead if the carrier still has the ball and nobody has tried to take it.</summary>
    private void WatchAnswer()
    {
        if (carrier is null) return;
        if (match.Owner != carrier) carrier = null;
        else if (match.Now > askedAt + Answer)
        {
            carrier = null;
            record.DeadTackles++;
        }
    }
}
