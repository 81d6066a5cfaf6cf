using EngineMessages;

namespace HV;

/// <summary>The engine's numbers of a match. Whoever asks for them goes on when they have come.</summary>
internal sealed class MatchNumbers
{
    private const int Counters = 7, PenaltyGoals = 1;

    private static readonly string[] Names = ["Goal", "Penalty", "Shoot", "Freekick", "Corner", "Foul", "Pass"];

    private readonly Queue<Action> asked = new();

    /// <summary>Counters of the home team, then of the away team.</summary>
    private int[] counts = new int[2 * Counters];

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
            if (statistics.TeamStatistics.Count < 2 * Counters) throw new InvalidDataException("The statistics are incomplete.");
            (possession, counts) = (statistics.Possession, [.. statistics.TeamStatistics]);
            Log.Info($"posession {possession} : {1 - possession}");
            for (var i = 0; i < Counters; i++) Log.Info($"{(i == PenaltyGoals ? "Penalty Goal" : Names[i])} {counts[i]} : {counts[Counters + i]}");
            if (statistics.Debugfields is [var rate, ..]) Log.Info(FormattableString.Invariant($"ai fps {rate:F2}"));
        }
        finally
        {
            ObjectPool<MatchStatistics>.Instance.Release(statistics);
            if (asked.TryDequeue(out var next)) next();
        }
    }

    /// <summary>As the statistics window lists them.</summary>
    public List<Win_Statistics.MatchStatistics> Rows()
    {
        int[] shown = [0, 3, 4, 5, 6];
        return
        [
            new("Posession", Possession, 100 - Possession),
            .. shown.Select(i => new Win_Statistics.MatchStatistics(Names[i], counts[i], counts[Counters + i])),
        ];
    }

    /// <summary>A team's counters as reports take them, its goals first.</summary>
    public List<EventLog.Param> Of(int team, string suffix) => [.. Names.Select((name, i) => new EventLog.Param(name + suffix, counts[team * Counters + i]))];
}
