/*
 * Turns a match into a MatchTimestamp and back. Now chooses the form: Write records the moment as
 * it stands, and WriteBreak shifts such a record to the kick-off of the next period. While the
 * ball is live, Write also has OpenPlay add positions and movement. Restore expects a fresh match,
 * fills in scores, counters, men and goals, and ends with Periods.Resume. Counts and Goals also
 * feed the statistics that Reports sends.
 */
namespace Football;

/// <summary>The record from which an interrupted match goes on. Lists by man are keyed by the ids of the game, because line-ups change.</summary>
internal static class Progress
{
    /// <summary>Null before the first kick-off and when no period follows.</summary>
    public static MatchTimestamp? Now(Match match)
    {
        if (match.Now == 0 || match.Periods.Over) return null;
        // A break inside a shoot-out is stored as it stands; other breaks move on to the next
        // period.
        if (match.Restarts.Stage != Stage.Break || match.Periods.InShootout) return Write(match);
        return match.Periods.Following() is { } next ? WriteBreak(match, next) : null;
    }

    public static MatchTimestamp Write(Match match)
    {
        var restart = !match.Live;
        // The shoot-out's side goes before the restart's; in open play with nobody in possession,
        // side 0 stands in.
        var side = match.Periods.InShootout ? match.Periods.ShootoutSide
            : restart ? match.Restarts.Side : match.InPossession ?? match.Sides[0];
        var spot = restart ? match.Restarts.Spot : match.Ball.Ground;
        var progress = new MatchProgress
        {
            TeamId = side.Index,
            MatchTime = match.Periods.Time,
            MatchScore = { match.Sides[0].Score, match.Sides[1].Score },
            Penalties = { match.Periods.ShootoutScore },
            Possessions = { match.Sides[0].Counts.Possession, match.Sides[1].Counts.Possession },
            StoppageTime = match.Periods.StoppageMinutes,
            GoalInfo = { Goals(match) },
        };
        // Both sides go in one after the other, which fixes the order of the men in the parallel
        // lists.
        foreach (var each in match.Sides)
        {
            progress.TeamStatistics.Add(Counts(match, each));
            foreach (var man in each.Men) AddMan(progress, man);
        }
        // At a restart the lists for open play stay empty, by which OpenPlay.TryRestore knows that
        // no ball is in play.
        if (!restart) OpenPlay.Write(match, progress);
        return new MatchTimestamp
        {
            Phase = match.Periods.Phase,
            State = restart ? State(match.Restarts.Kind) : MatchState.Playing,
            BallPosition = { spot.X, spot.Y, 0 },
            Progress = progress,
        };
    }

    /// <summary>A match that is interrupted in a break goes on with the next period.</summary>
    private static MatchTimestamp WriteBreak(Match match, MatchPhase next)
    {
        var point = Write(match);
        point.Phase = next;
        point.State = MatchState.PlacementMatchKickoff;
        // Write put the last restart's spot here; the next period starts from the centre, the
        // origin of the pitch's axes.
        for (var axis = 0; axis < point.BallPosition.Count; axis++) point.BallPosition[axis] = 0;
        // Side, time and stoppage still belong to the period that ended and are replaced; score,
        // counters and the men's state carry over.
        point.Progress.TeamId = match.Periods.Opener(next).Index;
        point.Progress.MatchTime = Periods.StartOf(next);
        point.Progress.StoppageTime = 0;
        return point;
    }

    /// <summary>
    /// Adds one entry to each list, also for a man who is off, so that index i means the same man
    /// in all of them.
    /// </summary>
    private static void AddMan(MatchProgress progress, Man man)
    {
        progress.Databaseids.Add(man.Profile.Id);
        progress.Actives.Add(!man.Off);
        progress.Fatigues.Add(man.Fatigue);
        progress.Injureds.Add(man.Injured ? 1 : 0);
        progress.Cards.Add(man.Booked ? 1 : 0);
    }

    /// <summary>The goals are those of the match, without a shoot-out's.</summary>
    public static IEnumerable<int> Counts(Match match, Side side)
    {
        // The side's score includes shoot-out goals, held at index 1 for side 0 and 3 for side 1:
        // a score of 6 with 4 of them gives 2.
        var goals = side.Score - match.Periods.ShootoutScore[side.Index * 2 + 1];
        return TeamCounters.All.Select(counter => counter == TeamStats.ScoreCount ? goals : side.Counts[counter]);
    }

    public static IEnumerable<GoalInfo> Goals(Match match) => match.Periods.Goals.Select(goal => new GoalInfo
    {
        Playerid = goal.Scorer,
        Assistid = goal.Assist,
        Teamid = goal.Team,
        OwnGoal = goal.Own,
        Time = goal.Time,
    });

    private static MatchState State(GameMode kind) => kind switch
    {
        GameMode.KickOff => MatchState.PlacementMatchKickoff,
        GameMode.ThrowIn => MatchState.PlacementThrowin,
        GameMode.FreeKick => MatchState.PlacementFreeKick,
        GameMode.Corner => MatchState.PlacementCornor,
        GameMode.GoalKick => MatchState.PlacementGoalKick,
        GameMode.Penalty => MatchState.PlacementPenalty,
        _ => MatchState.Playing,
    };

    /// <summary>
    /// The way back from State, except that both free-kick states become one kind; a state without
    /// a restart gives Normal.
    /// </summary>
    public static GameMode Kind(MatchState state) => state switch
    {
        MatchState.PlacementMatchKickoff => GameMode.KickOff,
        MatchState.PlacementThrowin => GameMode.ThrowIn,
        MatchState.PlacementFreeKick or MatchState.PlacementFreeKickNoWall => GameMode.FreeKick,
        MatchState.PlacementCornor => GameMode.Corner,
        MatchState.PlacementGoalKick => GameMode.GoalKick,
        MatchState.PlacementPenalty => GameMode.Penalty,
        _ => GameMode.Normal,
    };

    /// <summary>Puts a fresh match where the record left off; damaged lists count as far as they go.</summary>
    public static void Restore(Match match, ResumePoint point)
    {
        var progress = point.Progress;
        foreach (var side in match.Sides)
        {
            side.Score = At(progress.MatchScore, side.Index);
            side.Counts.Possession = At(progress.Possessions, side.Index);
            // The score counter is left out because it lacks shoot-out goals, while the score set
            // above from MatchScore has them. Negative counters become 0.
            foreach (var counter in TeamCounters.All)
                if (counter != TeamStats.ScoreCount) side.Counts[counter] = Math.Max(TeamCounters.Of(progress.TeamStatistics, side.Index, counter), 0);
        }
        for (var i = 0; i < progress.Databaseids.Count; i++)
        {
            // Ids that match no man on the pitch are passed over, so a changed line-up does no
            // harm to the other entries.
            if (Array.Find(match.Men, m => !m.Off && m.Profile.Id == progress.Databaseids[i]) is not { } man) continue;
            // With no stored value a man keeps the fatigue he has, whereas missing cards or
            // injuries count as none.
            if (i < progress.Fatigues.Count) man.Fatigue = Calc.Clamp01(progress.Fatigues[i]);
            man.Booked = At(progress.Cards, i) > 0;
            man.Injured = At(progress.Injureds, i) > 0;
        }
        // Goals are appended, so restoring into a match that already has some would list them
        // twice.
        foreach (var goal in progress.GoalInfo)
            match.Periods.Goals.Add(new(goal.Playerid, goal.Assistid, goal.Teamid, goal.OwnGoal, goal.Time));
        match.Periods.Resume(point, progress);
    }

    /// <summary>
    /// A missing or negative entry counts as 0: from [2], index 1 gives 0.
    /// </summary>
    private static int At(IList<int> values, int i) => i < values.Count ? Math.Max(values[i], 0) : 0;
}
