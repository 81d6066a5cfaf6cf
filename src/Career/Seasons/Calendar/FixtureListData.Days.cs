namespace HV;

public sealed partial class FixtureListData
{
    /// <summary>The user's fixture of a day. He has none in a cup that he is out of, or whose round isn't drawn yet.</summary>
    public CupMatchBase? GetMatchBySchedule(Schedule? day)
    {
        if (day is not { scheduleType: ScheduleType.Match }) return null;
        return day.MatchType == Schedule.LeagueMatch ? league.GetUserMatchByRound(day.MatchRound) : CupOf(day)?.GetUserMatchByRound(day.MatchRound);
    }

    /// <summary>The first and the last day with a fixture of the user.</summary>
    public Schedule? GetFirstMatchRound() => Schedules.Find(HasUserMatch);
    public Schedule? GetLastDay() => Schedules.FindLast(HasUserMatch);

    /// <summary>Once today's fixture is over, the season's end follows.</summary>
    public bool IsLastMatchDay => GetLastDay()?.Date == seasonInfo.CurrentDate;

    /// <summary>A career's date before its first match is moved up to it.</summary>
    public Schedule? GetCurrentDay()
    {
        if (GetFirstMatchRound() is { } first && seasonInfo.CurrentDate < first.Date) seasonInfo.ResetCurrentDate(first.Date);
        var now = seasonInfo.CurrentDate;
        return Schedules.Find(day => day.Date >= now);
    }

    public CupMatchBase? GetCurrentDayMatch() => GetMatchBySchedule(GetCurrentDay());

    /// <summary>The day on which a fixture of the user is played.</summary>
    public Schedule? GetMatchSchedule(CupMatchBase match) => Schedules.Find(day => day.MatchRound == match.round && GetMatchBySchedule(day) == match);

    /// <summary>The page that holds a day. Pages count from the first match day; a day before it has none.</summary>
    public List<Schedule>? GetCalendarPreview(Schedule? cur, int range)
    {
        var first = Schedules.FindIndex(HasUserMatch);
        var days = Schedules.FindIndex(day => day == cur) - first;
        return first < 0 || days < 0 ? null : [.. Schedules.Skip(first + days - days % range).Take(range)];
    }

    public Schedule GetPayDay() => Schedules.FindLast(static day => day.scheduleType == ScheduleType.Pay) ?? Schedules[^1];

    /// <summary>Both ends included; empty when the end comes first.</summary>
    public List<Schedule> GetRange(Schedule start, Schedule end)
    {
        var last = Schedules.IndexOf(end);
        return [.. Schedules.Take(last < 0 ? Schedules.Count : last + 1).SkipWhile(day => day != start)];
    }

    /// <summary>Some days with this one in their middle.</summary>
    public List<Schedule> GetAdjacent(Schedule target, int count)
    {
        var middle = Schedules.IndexOf(target);
        return middle < 0 ? [] : [.. Schedules.Skip(middle - count / 2).Take(count)];
    }

    private bool HasUserMatch(Schedule day) => GetMatchBySchedule(day) != null;
    private FACup? CupOf(Schedule day) => fACups.ElementAtOrDefault(day.MatchType - 1);
}
