using EngineMessages;

namespace HV;

/// <summary>The engine's numbers of a match. Whoever asks for them goes on when they have come.</summary>
internal sealed class MatchNumbers
{
    /// <summary>How reports, the log and the rows of the window name a counter.</summary>
    private static readonly (TeamStats Counter, string Name)[] Counters =
    [
        (TeamStats.ScoreCount, "Goal"),
        (TeamStats.PenaltyScoreCount, "Penalty"),
        (TeamStats.ShootCount, "Shoot"),
        (TeamStats.FreekickCount, "Freekick"),
        (TeamStats.CornerkickCount, "Corner"),
        (TeamStats.FoulCount, "Foul"),
        (TeamStats.PassCount, "Pass"),
    ];

    private readonly Queue<Action> asked = new();

    private int[] counts = new int[2 * TeamCounters.All.Length];

    private float possession = .5f;

    /// <summary>The home team's, in hundredths.</summary>
    public int Possession => (int)(possession * 100);

    /// <summary>An answer is still to come.</summary>
    public bool Awaited => asked.Count > 0;

    public void Ask(Action then)
    {
        asked.Enqueue(then);
        SoccerMatchAI.RequestStatistics();
    }

    /// <summary>The answers come in the order of the questions. Also after a damaged one the match goes on.</summary>
    public void Take(GameMessage message)
    {
        var statistics = message.ParseFromPool<MatchStatistics>();
        try
        {
            Take(statistics);
            Log.Info($"posession {possession} : {1 - possession}");
            foreach (var (counter, name) in Counters)
                Log.Info($"{(counter == TeamStats.PenaltyScoreCount ? "Penalty Goal" : name)} {Of(0, counter)} : {Of(1, counter)}");
            if (statistics.Debugfields is [var rate, ..]) Log.Info(FormattableString.Invariant($"ai fps {rate:F2}"));
        }
        finally
        {
            ObjectPool<MatchStatistics>.Instance.Release(statistics);
            if (asked.TryDequeue(out var next)) next();
        }
    }

    public void Take(MatchStatistics statistics)
    {
        if (statistics.TeamStatistics.Count < counts.Length) throw new InvalidDataException("The statistics are incomplete.");
        (possession, counts) = (statistics.Possession, [.. statistics.TeamStatistics]);
    }

    /// <summary>As the statistics window lists them.</summary>
    public List<Win_Statistics.MatchStatistics> Rows() =>
    [
        new("Posession", Possession, 100 - Possession),
        .. from row in Counters
           where row.Counter is not (TeamStats.PenaltyScoreCount or TeamStats.ShootCount)
           select new Win_Statistics.MatchStatistics(row.Name, Of(0, row.Counter), Of(1, row.Counter)),
    ];

    /// <summary>A team's counters as reports take them, its goals first.</summary>
    public List<EventLog.Param> Of(int team, string suffix) => [.. Counters.Select(row => new EventLog.Param(row.Name + suffix, Of(team, row.Counter)))];

    private int Of(int team, TeamStats counter) => TeamCounters.Of(counts, team, counter);
}
