namespace HV;

public static class Utils
{
    public static readonly DateTime epochTime = new(1970, 1, 1);

    /// <summary>Stored kick-offs and recoveries count from here.</summary>
    public static readonly DateTime Time2022 = new(2022, 1, 1);

    /// <summary>The tables hold the players of this year. A clock that is further behind has lost its battery.</summary>
    private const int FirstYear = 2026;

    /// <summary>The year in which players have their ages, and after which careers begin.</summary>
    public static int ThisYear => Math.Max(Clock.Local().Year, FirstYear);

    /// <summary>As saves keep it: 32 bits without a sign, since a long career passes 2090.</summary>
    public static int SecondsSince2022(DateTime date) => unchecked((int)(uint)(date - Time2022).TotalSeconds);
    public static DateTime DateSince2022(int seconds) => Time2022.AddSeconds(unchecked((uint)seconds));

    /// <summary>Whole seconds since 1970.</summary>
    public static int GetUtcTime() => (int)(Clock.Utc() - epochTime).TotalSeconds;

    /// <summary>A countdown such as 1D 1H or 2M 05S.</summary>
    public static string FormatRemainSeconds(int remainSeconds, bool accurateToSecond, bool showAllAccuracy)
    {
        var days = remainSeconds / 86400;
        var minutesOfDay = remainSeconds / 60 - days * 1440;
        int hours = minutesOfDay / 60, minutes = minutesOfDay % 60, seconds = remainSeconds % 60;
        if (showAllAccuracy) return $"{days}D {hours}H {minutes}M {seconds:D2}S";
        if (remainSeconds >= 86400) return $"{days}D {hours}H";
        if (minutesOfDay >= 60) return $"{hours}H {minutes}M";
        return accurateToSecond ? $"{minutes}M {seconds:D2}S" : $"{minutes}M";
    }
}
