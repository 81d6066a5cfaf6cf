namespace HV;

/// <summary>One day of a calendar.</summary>
/// <param name="MatchType">0 for the league, n for the level's n-th cup, -1 without a match.</param>
/// <param name="Date">The kick-off of a match day, else midnight.</param>
/// <param name="MatchRound">From 1; 0 without a match.</param>
public sealed record Schedule(ScheduleType scheduleType, int MatchType, DateTime Date, int MatchRound)
{
    public const int LeagueMatch = 0, NoMatch = -1;
}
