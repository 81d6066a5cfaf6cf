namespace HV;

/// <summary>When a fixture is played and in which weather.</summary>
public sealed class MatchScheduleInfo
{
    public DateTime Date { get; set; } = new(2021, 1, 1, 13, 0, 0);
    public WeatherConfigs.Weather Weather { get; set; } = WeatherConfigs.Weather.cloudless;
}
