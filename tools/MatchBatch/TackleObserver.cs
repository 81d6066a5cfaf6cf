namespace MatchBatch;

/// <summary>Counts the user's standing tackles, and what becomes of them.</summary>
internal sealed class TackleObserver(Match match, MatchRecord record)
{
    /// <summary>Steps within which a kick leaves the tackler no time, and after which one sees who has come out of it with the ball.</summary>
    private const int Late = 10, Outcome = 30;

    private Man? tackler;
    private int since;

    public void Step()
    {
        if (match.User.Selected is { Action: BodyAction.StandTackle, ActionStep: <= 1 } man && (man != tackler || match.Now > since + 1))
        {
            (tackler, since) = (man, match.Now);
            record.Tackles++;
        }
        if (tackler is null) return;
        if (match.Flight is { Open: true } flight && flight.Since == match.Now && flight.Kicker!.Side != tackler.Side && match.Now <= since + Late)
            record.LateTackles++;
        if (match.Now < since + Outcome) return;
        var winner = match.Live ? (match.Owner ?? match.Holder)?.Side : match.Restarts.Side;
        if (winner is null) return;
        if (winner == tackler.Side) record.TacklesWon++;
        tackler = null;
    }
}
