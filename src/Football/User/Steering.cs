namespace Football;

/// <summary>Whether the user moves his man or leaves him to the computer, and who leads him then.</summary>
internal sealed class Steering(
    Match match, Pad pad, Selection selection, Tackling tackling, Carrying carrying, Chasing chasing)
{
    /// <summary>The computer does not move this man.</summary>
    public bool Steers(Man man)
    {
        if (man != selection.Man || HasKickedOut(man)) return false;
        if (match.Owner == man || match.Holder == man || !match.Live || chasing.Fetches) return true;
        // Whoever a pass is on its way to gets it, whatever the stick already says about his first touch.
        if ((pad.PointsAnew || tackling.Presses) && !match.Flight.IsPassTo(man)) return true;
        return !selection.IsUntouched && !match.IsMeetingBall(man);
    }

    /// <summary>
    /// A keeper who has just played the ball goes back to his goal: the stick is meant for whoever gets it.
    /// </summary>
    private bool HasKickedOut(Man man) =>
        man.IsKeeper && match.Live && match.Flight is { Open: true } flight && flight.Kicker == man;

    /// <summary>The user is going for the ball with his man.</summary>
    public bool IsAfterBall(Man man) => tackling.Presses || chasing.Fetches || (pad.TeamPress && selection.IsUntouched)
        || (pad.Points && Calc.Dot(Calc.Unit(match.Ball.Ground - man.Position), Calc.Unit(pad.Stick)) > 0.5f);

    public void Step()
    {
        chasing.LookForBall(selection.Man);
        if (selection.Man is not { } man || !Steers(man) || man.BusyUntil > match.Now) return;
        if (match.Owner == man) carrying.Lead(man);
        else if (match.Holder != man) chasing.Lead(man, tackling.Presses);
    }
}
