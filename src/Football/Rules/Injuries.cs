namespace Football;

/// <summary>
/// The game announces that a team will lose a man; the next hard contact on it does it, else a pulled muscle.
/// </summary>
internal sealed class Injuries(Match match)
{
    private const int LatestMinutes = 25;

    private readonly int[] armedAt = [-1, -1];

    public void Expect(int team)
    {
        if (team is 0 or 1) armedAt[team] = match.Periods.Time;
    }

    /// <summary>True when the man who was fouled can't go on.</summary>
    public bool Hits(Man victim)
    {
        if (armedAt[victim.Side.Index] < 0 || victim.IsKeeper) return false;
        Hurt(victim);
        return true;
    }

    public void Step()
    {
        for (var team = 0; team < 2; team++)
        {
            if (!match.Live || armedAt[team] < 0) continue;
            if (match.Periods.Time - armedAt[team] < LatestMinutes * 60000) continue;
            if (Tired(match.Sides[team]) is not { } man || match.InPossession is not { } side) continue;
            Hurt(man);
            match.Restarts.Stop(GameMode.FreeKick, side, Pitch.Inside(match.Ball.Ground, 2), indirect: true);
            match.Restarts.OnInjury(man);
        }
    }

    private void Hurt(Man man)
    {
        armedAt[man.Side.Index] = -1;
        man.Injured = true;
        man.BusyUntil = match.Now + 600;
        man.Act(BodyAction.FallSide, 10, 600, default);
        match.Periods.AddStoppage(1);
    }

    private static Man? Tired(Side side)
    {
        Man? best = null;
        foreach (var man in side.Men)
            if (!man.Off && !man.IsKeeper && (best is null || man.Fatigue > best.Fatigue)) best = man;
        return best;
    }
}
