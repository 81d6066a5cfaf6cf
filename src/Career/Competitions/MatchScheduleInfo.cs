namespace HV;

/// <summary>When a fixture is played and in which weather.</summary>
public sealed class MatchScheduleInfo(CupMatchBase match)
{
    private static readonly DateTime defaultDate = new(2021, 1, 1, 13, 0, 0);

    private DateTime date = defaultDate;
    private WeatherConfigs.Weather weather;

    /// <summary>From the calendar of a career; other fixtures have no date of their own.</summary>
    public DateTime Date
    {
        get
        {
            if (date == defaultDate && match.MatchManager.RegionalLeague?.GetCurrentFixtureList()?.GetMatchSchedule(match) is { } day) date = day.Date;
            return date;
        }
        internal set => date = value;
    }

    public WeatherConfigs.Weather Weather
    {
        get
        {
            if (weather == WeatherConfigs.Weather.None) weather = Draw();
            return weather;
        }
        internal set => weather = value;
    }

    private WeatherConfigs.Weather Draw()
    {
        if (match.MatchManager.RegionalLeague is not { } career) return WeatherConfigs.Weather.cloudless;
        var drawn = WeatherConfigs.RandomGet(career.Nation, match.Id + (int)(Date - defaultDate.Date).TotalHours);
        return drawn == WeatherConfigs.Weather.snow && !IsCold(Date) ? WeatherConfigs.Weather.rain : drawn;
    }

    /// <summary>All nations that know snow lie in the north.</summary>
    private static bool IsCold(DateTime day) => day.Month is >= 11 or <= 3;
}
