/*
 * Reports a match's start, activity and end to the event log and keeps the stored counters that go
 * with them. ReportStart leaves a nonzero mark in ingameKillCount, which stays until EndKillWatch
 * sets it to 0.
 */
namespace HV;

public sealed partial class TestSample
{
    private const float ActiveSeconds = 60;

    /// <summary>So many seconds of this run of the game are in the stored time already.</summary>
    private static int lastActiveOfUserTimes;

    private void SendActiveEvent()
    {
        if (!gameOver) EventLog.LogEvent("match_active");
    }

    private static void ReportStart()
    {
        EventLog.LogEventOnce("enter_view", "view", "game");
        EventLog.LogEventOnce("match_start_first", "progress", MatchManager.Round);
        EventLog.LogEvent("level_start", "progress", MatchManager.Round);
        PlayerSetting.AddMatchCount();
        // still there at the next start, it tells that the game was ended in the middle of a match
        EasySave.SetInt("ingameKillCount", Utils.GetUtcTime() / 60);
    }

    private static void CountTimeSpent()
    {
        // Only the growth since the last call is added: with 100 counted before and 160 now,
        // time_spent gains 60. The last value is static, so a later match does not count the same
        // seconds again.
        var seconds = Halvorine._adTime + (int)Clock.Real - Halvorine._backStageTime;
        EasySave.SetInt("time_spent", EasySave.GetInt("time_spent") + seconds - lastActiveOfUserTimes);
        lastActiveOfUserTimes = seconds;
        AdsManager.RecordLimitAdsCountLog("time_spent");
        AdsManager.RecordMixedLimitAdsCountLog("time_spent");
    }

    private static void EndKillWatch() => EasySave.SetInt("ingameKillCount", 0);

    private void ReportEnd()
    {
        // The sign is seen from the user's team: 1 against 3 gives -1, a draw 0, a win 1.
        List<EventLog.Param> result = [new("progress", MatchManager.Round), new("result", Math.Sign(Socres[UserTeamId] - Socres[OpponentId]))];
        EventLog.LogEventOnce("match_end_first", result);
        EventLog.LogEvent("match_end", result);
        EventLog.LogEvent("match_end_new", [.. result, new("match_type", MatchManager.GetLogTagNumValue())]);
        PlayerSetting.AddMatchEndCount();
        EasySave.SetInt("markLvCount", EasySave.GetInt("markLvCount") + 1);
        AdsManager.RecordLimitAdsCountLog("adsevent_lv");
        AdsManager.RecordMixedLimitAdsCountLog("adsevent_lv_count");
    }
}
