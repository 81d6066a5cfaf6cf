using static HV.WeatherConfigs;

namespace HV;

/// <summary>Chooses the stadium by the hour and the weather.</summary>
public static class SceneSetting
{
    private const string Base = "stadium_demo";

    public static string currentStadiumName { get; private set; } = Base;

    public static string GetStadiumPath(CupMatchBase match)
    {
        currentStadiumName = StadiumName(match.scheduleInfo.Date.Hour, match.scheduleInfo.Weather);
        if (!ResourcesManager.Instance.CheckAssetIsReady($"Assets/{Base}/{currentStadiumName}.scene")) currentStadiumName = Base;
        return $"{Base}/{currentStadiumName}";
    }

    internal static string StadiumName(int hour, Weather weather) => hour switch
    {
        < 6 or > 18 => Base + "_night",
        _ when weather is Weather.rain or Weather.snow => Base + "_rain",
        < 17 => Base,
        _ => Base + "_dawn",
    };
}
