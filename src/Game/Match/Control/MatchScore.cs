using EngineMessages;

namespace HV;

/// <summary>The score of a match and the men who made it.</summary>
internal sealed class MatchScore(MatchSquads squads)
{
    private const int MinuteMilliseconds = 60000;

    /// <summary>Home first.</summary>
    public int[] Total { get; } = [0, 0];

    /// <summary>Those of the score that fell in a shoot-out.</summary>
    public int[] ShootOut { get; } = [0, 0];

    /// <summary>The goals of the home team, then of the away team.</summary>
    public List<Win_Statistics.GoalInfo>[] Scorers { get; } = [[], []];

    /// <summary>Goals and assists of this match by club player id, without own goals and those of a shoot-out.</summary>
    public Dictionary<int, int> Goals { get; } = [];
    public Dictionary<int, int> Assists { get; } = [];

    /// <summary>The last goal as the engine told it.</summary>
    public GoalInfo Last { get; private set; } = new();

    /// <summary>Answers whether a goal has fallen in play; a message may also only correct the score.</summary>
    public bool Take(MatchScoreChanged message, bool inShootOut)
    {
        if (message.Scores.Count < 2) throw new InvalidDataException("A score has two numbers.");
        (Total[0], Total[1]) = (message.Scores[0], message.Scores[1]);
        if (message.GoalInfo is not { } goal) return false;
        Last = goal;
        if (goal.Teamid < 0) return false;
        var team = goal.Teamid == 0 ? 0 : 1;
        if (inShootOut) ShootOut[team]++;
        else Credit(goal);
        if (squads.ByDatabaseId(goal.Playerid) is { } scorer)
            Scorers[team].Add(new Win_Statistics.GoalInfo(scorer.clubPlayer, goal.Time / MinuteMilliseconds, inShootOut, goal.OwnGoal));
        return !inShootOut;
    }

    /// <summary>The engine itself reports the score of a match that goes on.</summary>
    public void Restore(ResumedMatch stored)
    {
        foreach (var goal in stored.GoalsInPlay) Credit(goal);
        for (var team = 0; team < 2; team++)
        {
            Scorers[team].AddRange(stored.Scorers(squads, team));
            ShootOut[team] = stored.Penalties(team).Goals;
        }
    }

    private void Credit(GoalInfo goal)
    {
        if (goal.OwnGoal) return;
        Count(Goals, squads.ByDatabaseId(goal.Playerid));
        Count(Assists, squads.ByDatabaseId(goal.Assistid));
    }

    private static void Count(Dictionary<int, int> counts, InGamePlayer? player)
    {
        if (player != null) counts[player.clubPlayer.id] = counts.GetValueOrDefault(player.clubPlayer.id) + 1;
    }
}
