/*
 * Turns dates, match times and weather into text by building string-table keys and filling in
 * their arguments. The longer forms are put together from the shorter ones: WeekdayAndDate goes
 * through MonthAndDay, which goes through Month and Day.
 */
namespace HV;

/// <summary>Days of a career in the user's language.</summary>
internal static class DateTexts
{
    private static bool HasUnits => LanguageSetting.language == LanguageSetting.eLanguage.JA;

    /// <summary>
    /// DayOfWeek counts from Sunday as 0, so the keys run from week_0 to week_6, while those of
    /// Month run from month_1 to month_12.
    /// </summary>
    public static string Weekday(DateTime date) => StringLoader.Instance.GetString($"week_{(int)date.DayOfWeek}");
    public static string Month(DateTime date) => StringLoader.Instance.GetString($"month_{date.Month}");
    public static string Day(DateTime date) => Number("Date", date.Day);
    public static string MonthAndDay(DateTime date) => StringLoader.Instance.GetString("month_day", Month(date), Day(date));
    public static string WeekdayAndDate(DateTime date) => StringLoader.Instance.GetString("weekday_date", Weekday(date), MonthAndDay(date));
    public static string Weather(CupMatchBase match) => StringLoader.Instance.GetString($"weather_{(int)match.scheduleInfo.Weather}");

    /// <summary>The whole date, followed by one more fact.</summary>
    public static string MatchTime(DateTime date, string fact) =>
        StringLoader.Instance.GetString("match_time", Weekday(date), Month(date), Day(date), Number("Year", date.Year), fact);

    /// <summary>
    /// In JA the 12th is looked up under "Date" with 12 as its argument; in other languages it is
    /// plain "12".
    /// </summary>
    private static string Number(string unit, int value) => HasUnits ? StringLoader.Instance.GetString(unit, value) : value.ToString();
}
