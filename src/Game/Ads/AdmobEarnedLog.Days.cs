/*
 * Watches what a user's adverts earn in a day and in the first days after installation, and
 * reports each threshold as it is crossed. Take calls LogDailyEarn and LogNewUserLTV for each
 * payment, after LoadEarned has restored the totals. Both compare the total before and after the
 * payment, so a threshold is not reported again while the total grows.
 */
using System.Globalization;

namespace HV;

public sealed partial class AdmobEarnedLog
{
    /// <summary>
    /// The amount is in millionths, the date a number such as 20240131.
    /// </summary>
    private int _currentDailyEarned, _lastDailyEarnDate;
    private long _firstDayEarn;
    private AttributionEvent newuserLTVadjustEvent = new("");
    private EvaluateNewuser? evaluateNewuser;

    private void LogDailyEarn(long value)
    {
        var today = PlayerSetting.GetCurrentDate();
        var before = today == _lastDailyEarnDate ? _currentDailyEarned : 0;
        _lastDailyEarnDate = today;
        _currentDailyEarned = before + (int)value;
        // With 900 before and 200 added, a threshold of 1000 fires, as 900 < 1000 <= 1100; the
        // next payment starts from 1100 and does not. A large payment may cross several. The
        // event's name ends in the threshold's index, from 0.
        foreach (var (index, threshold) in ABTest.EarnDailyTrigger.Index())
            if (before < threshold && _currentDailyEarned >= threshold) EventLog.LogEvent($"{ABTest.EarnDailyEventName}{index}");
        EasySave.SetInt("earn_daily_value", _currentDailyEarned);
        EasySave.SetInt("last_earn_daily_date", today);
        Log.Info($"daily_earned now {_currentDailyEarned}");
    }

    private void LogNewUserLTV(long addvalue)
    {
        if (!IsNewUser()) return;
        var before = InUnits(_firstDayEarn);
        _firstDayEarn += addvalue;
        foreach (var (hundredths, token) in ABTest.AdltvOneDay)
            if (before < hundredths / 100f && InUnits(_firstDayEarn) >= hundredths / 100f) SendFirstDayMilestone($"AdLTV_DayOne_{hundredths:D3}", token);
        EasySave.SetInt("earn_newltv", (int)_firstDayEarn);
        // Must follow the SetInt, because the conditions read the total back from storage.
        AdsManager.RecordMixedLimitAdsCountLog("AdLTV_DayOne");
    }

    private void SendFirstDayMilestone(string name, string token)
    {
        EventLog.LogEvent(name);
        if (OutsideServices.Attribution.IsInitialized && !string.IsNullOrEmpty(token))
        {
            newuserLTVadjustEvent.Token = token;
            OutsideServices.Attribution.Track(newuserLTVadjustEvent);
        }
        if (OutsideServices.AppEvents.IsInitialized) OutsideServices.AppEvents.LogEvent(name);
    }

    private bool IsNewUser() => (evaluateNewuser ??= new EvaluateNewuser()).Isnew;

    /// <summary>A user is new on the day of installation and the day after. The verdict holds for the whole run.</summary>
    internal sealed class EvaluateNewuser
    {
        private readonly bool newuser;

        public EvaluateNewuser()
        {
            var today = PlayerSetting.GetCurrentDate();
            var installed = EasySave.GetInt("install_date", today);
            // The second test finds the next day only within a month. 20240131 and 20240201 reach
            // the DayOf branch, where the difference is 1 and the user is still new.
            if (today == installed || today == installed + 1) newuser = true;
            else if (today / 100 == installed / 100) newuser = false;
            else if (DayOf(today) is { } now && DayOf(installed) is { } first) newuser = now - first < 2;
            else Log.Error($"error {today} {installed}");
        }

        public bool Isnew => newuser;

        private static int? DayOf(int date) =>
            DateOnly.TryParseExact($"{date}", "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day.DayNumber : null;
    }
}
