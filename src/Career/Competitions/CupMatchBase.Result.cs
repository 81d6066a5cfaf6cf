namespace HV;

public partial class CupMatchBase
{
    /// <summary>With the goals of the first leg.</summary>
    public int HomeScoreOfTwoMatchs => homeScore + FirstLegGoals(homeId);
    public int AwayScoreOfTwoMatchs => awayScore + FirstLegGoals(awayId);

    /// <summary>Of this match alone.</summary>
    public bool IsDraw() => homeScore == awayScore;

    /// <summary>Null while unfinished. A level result names the away team; ask <see cref="IsDraw"/> first.</summary>
    public TeamsData? GetWinner()
    {
        if (!isFinished) return null;
        return HomeScoreOfTwoMatchs > AwayScoreOfTwoMatchs ? homeTeam : awayTeam;
    }

    private int FirstLegGoals(int team) =>
        FirstLeg == null ? 0 : FirstLeg.awayId == team ? FirstLeg.awayScore : FirstLeg.homeScore;
}
