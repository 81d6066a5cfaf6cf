namespace Playthrough;

/// <summary>Bring about a result, whatever the teams do. Those for a match are called before every frame in which the engine rests.</summary>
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

    /// <summary>Weakens the user's club and turns the league matches that it has played into defeats.</summary>
    public static void LoseSeason(RegionalLeague career)
    {
        var (league, user) = (career.GetCurrentFixtureList()!.league, career.UserTeamId);
        career.UserTeam!.Archives.Ablity = 1;
        foreach (var match in league.Matchs.Where(match => match.isFinished && (match.homeId == user || match.awayId == user)))
            (match.HomeScore, match.AwayScore) = match.homeId == user ? (0, SafeLead) : (SafeLead, 0);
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
