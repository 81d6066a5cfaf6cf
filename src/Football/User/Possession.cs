namespace Football;

/// <summary>Which side has the ball in the user's eyes, and as the game was told.</summary>
internal sealed class Possession(Match match)
{
    /// <summary>Steps after which a ball that has sprung loose is really lost.</summary>
    private const int DuelSteps = 25;

    private bool? attacks;
    private int safeAt;

    /// <summary>
    /// The step in which the game last heard that its side has won the ball; null before the first time.
    /// </summary>
    public int? WonAt { get; private set; }

    /// <summary>At a foot, in the keeper's hands, on its way to a team-mate or the goal, or only just kicked.</summary>
    public bool IsOf(Side side)
    {
        const int justKicked = 50;
        const float towardsGoal = 8;
        if ((match.Owner ?? match.Holder) is { } man) return man.Side == side;
        if (match.Flight is not { Open: true } flight || flight.Kicker!.Side != side) return false;
        if (flight.Receiver is not null) return true;
        return !flight.Deflected && (match.Now - flight.Since < justKicked
            || (flight.Kind == KickKind.Shot && match.Ball.Velocity.X * side.Direction > towardsGoal));
    }

    /// <summary>A ball that has sprung loose stays loose for a moment before the side has lost it.</summary>
    public bool HasLost(Side side)
    {
        if (!IsLosing(side)) safeAt = match.Now;
        return match.Now - safeAt > DuelSteps;
    }

    /// <summary>
    /// An opponent has got a foot in and will be first at the ball: the user wants to win it back, not to pass.
    /// </summary>
    private bool IsLosing(Side side)
    {
        if (attacks != true || match.Owner is not null || match.LastToucher?.Side != side.Other) return false;
        if (match.Pressing.ThreatTo(side) is not { } threat) return false;
        foreach (var man in side.Men)
            if (!man.Off && man.BusyUntil <= match.Now && match.Pressing.CanWinRace(man, threat)) return false;
        return true;
    }

    /// <summary>
    /// The crowd wants to know it even if the computer plays for the user. False if the game was told before.
    /// </summary>
    public bool Tell(Side side)
    {
        var own = side.Index == match.Setup.GameTeam;
        if (attacks == own) return false;
        attacks = own;
        if (own) WonAt = match.Now;
        match.Tell(OpCode.ScTeamOffDefTransition, match.Setup.GameTeam, own ? 1 : 0);
        return true;
    }
}
