namespace Playthrough;

/// <summary>Bring about a result, whatever the teams do. Call them before every frame in which the engine rests.</summary>
internal static class Scripts
{
    /// <summary>By so many goals that no last attack changes the winner.</summary>
    private const int SafeLead = 2;

    /// <summary>The first seconds of play are left to the teams.</summary>
    private const int FirstGoalAfter = 5 * 60000;

    public static void StayAhead(Football.Match match)
    {
        var user = match.Sides[match.Setup.GameTeam];
        if (match.Live && match.Owner != null && match.Periods.Time > FirstGoalAfter && user.Score < user.Other.Score + SafeLead)
            Practice.Shoot(match, mine: true, new Vector2(40, 3), new Vector2(Football.Pitch.HalfLength, -2));
    }

    /// <summary>Both sides take their kicks; the user's go in, the others don't.</summary>
    public static void WinByPenalties(Football.Match match)
    {
        Practice.KeepLevel(match);
        if (!match.Periods.InShootout || !match.Live) return;
        if (match.Restarts.Side.Index == match.Setup.GameTeam) Practice.Score(match, match.Setup.GameTeam);
        else match.Periods.MissPenalty();
    }
}
