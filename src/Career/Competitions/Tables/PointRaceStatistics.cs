namespace HV;

/// <summary>One row of a league or group table.</summary>
public sealed class PointRaceStatistics(int teamId)
{
    public int teamId { get; } = teamId;
    public int score { get; private set; }
    public int win { get; private set; }
    public int draw { get; private set; }
    public int lose { get; private set; }
    public int goal { get; private set; }
    public int conceded { get; private set; }
    public int goalDifference => goal - conceded;
    public int awayGoal { get; private set; }

    /// <summary>The last round counted.</summary>
    public int round { get; private set; }

    /// <summary>What a league orders its rows by; the greater is the better.</summary>
    public (int Points, int Difference, int Goals) Standing => (score, goalDifference, goal);

    public static bool operator <(PointRaceStatistics a, PointRaceStatistics b) => a.Standing.CompareTo(b.Standing) < 0;
    public static bool operator >(PointRaceStatistics a, PointRaceStatistics b) => b < a;

    /// <summary>The two are level. Lists still tell them apart: a row equals only itself.</summary>
    public static bool operator ==(PointRaceStatistics? a, PointRaceStatistics? b) => a?.Standing == b?.Standing;
    public static bool operator !=(PointRaceStatistics? a, PointRaceStatistics? b) => !(a == b);

    public override bool Equals(object? obj) => ReferenceEquals(this, obj);
    public override int GetHashCode() => teamId;

    public void Reset() => (score, win, draw, lose, goal, conceded, awayGoal, round) = (0, 0, 0, 0, 0, 0, 0, 0);

    /// <summary>Counts a finished fixture of the team.</summary>
    public void Accumulation(CupMatchBase match)
    {
        if (!match.isFinished) return;
        if (match.homeId == teamId) Add(match.homeScore, match.awayScore);
        else if (match.awayId == teamId)
        {
            Add(match.awayScore, match.homeScore);
            awayGoal += match.awayScore;
        }
        else return;
        round = Math.Max(round, match.round);
    }

    private void Add(int scored, int against)
    {
        goal += scored;
        conceded += against;
        switch (scored.CompareTo(against))
        {
            case > 0:
                win++;
                score += 3;
                break;
            case 0:
                draw++;
                score++;
                break;
            default: lose++; break;
        }
    }
}
