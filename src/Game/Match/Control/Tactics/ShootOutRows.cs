namespace HV;

/// <summary>The last five kicks of both teams in a shoot-out: 0 not taken, 1 scored, -1 missed.</summary>
internal sealed class ShootOutRows
{
    private const int Length = 5;

    public int[] homePenaltyScore { get; } = new int[Length];
    public int[] awayPenaltyScore { get; } = new int[Length];

    /// <summary>A kick beyond the fifth starts both rows again.</summary>
    public void Record(int team, bool scored)
    {
        var row = team == 0 ? homePenaltyScore : awayPenaltyScore;
        if (!row.Contains(0))
        {
            Array.Clear(homePenaltyScore);
            Array.Clear(awayPenaltyScore);
        }
        row[Array.IndexOf(row, 0)] = scored ? 1 : -1;
    }

    /// <summary>Only the counts are stored, so the hits come first. Rows that were filled before ended level.</summary>
    public void Restore((int Kicks, int Goals) home, (int Kicks, int Goals) away)
    {
        var earlierKicks = (Math.Max(home.Kicks, away.Kicks) - 1) / Length * Length;
        var earlierGoals = Math.Min(earlierKicks, Math.Min(home.Goals, away.Goals));
        Fill(homePenaltyScore, home.Kicks - earlierKicks, home.Goals - earlierGoals);
        Fill(awayPenaltyScore, away.Kicks - earlierKicks, away.Goals - earlierGoals);
    }

    private static void Fill(int[] row, int kicks, int goals)
    {
        for (var i = 0; i < Math.Min(kicks, Length); i++) row[i] = i < goals ? 1 : -1;
    }
}
