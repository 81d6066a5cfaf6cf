/*
 * Sends the menu's start-up events and runs the mailbox button with its red mark. What has to
 * outlast a run, such as the time of a match in progress and the counters of the mark, is kept in
 * EasySave; the start is guarded by a static flag, because the menu starts again after matches.
 */
namespace HV;

public sealed partial class MainView
{
    private const string KilledKey = "ingameKillCount";
    private const int LongestStart = 15, KilledMinutes = 15, AttentionLevel = 5;

    private static bool startupTimeSent;

    private static void Report()
    {
        ReportStart();
        ReportKilledMatch();
    }

    private static void ReportStart()
    {
        if (startupTimeSent) return;
        startupTimeSent = true;
        // Whole seconds, capped: a start of 22.7 s is sent as 15.
        EventLog.LogEvent("startup", "time", Math.Min(LongestStart, (int)Clock.Real));
        if (!ABTest.ExtraLog) return;
        EventLog.LogEvent("sound_switch", "param", SoundEffect.Instance.SoundOn ? 1 : 0);
        EventLog.LogEvent("internet_type", "param", Device.Reachability);
    }

    /// <summary>The game ended in the middle of a match a short while ago.</summary>
    private static void ReportKilledMatch()
    {
        var began = EasySave.GetInt(KilledKey);
        // The stored time is in minutes, and 0 or less means that none is noted. A gap of 15
        // minutes still counts, 16 does not.
        if (began <= 0 || Utils.GetUtcTime() / 60 - began > KilledMinutes) return;
        EventLog.LogEvent("ingame_kill");
        if (EasySave.GetInt("match_completed_count") == 0) EventLog.LogEventOnce("first_match_ingame_kill", []);
        // Cleared after the report, so the same match is not counted again at the next start of
        // the menu.
        EasySave.SetInt(KilledKey, 0);
    }

    private void ShowMailBox()
    {
        var shown = PlayerSetting.GetMatchEndCount() >= ABTest.PromoteMailBoxLevel;
        mailBoxBtn.Owner.SetActive(shown);
        if (!shown) return;
        // The mark shows once the count has reached the stored level.
        RedMark.SetActive(EasySave.GetInt("markLvCount") >= EasySave.GetInt("delayMarkDisplayLevel"));
        mailBoxBtn.onClick.Add(OpenMailBox);
    }

    private void OpenMailBox()
    {
        RedMark.SetActive(false);
        AdsManager.currentPromoteProject.Position = AdsManager.PromotePosition.mailBox;
        ViewManager.Instance.OpenCover(WindowID.Win_MailBoxRoom, alwaysMatchWidth: true);
        // From now on the mark needs a count of 5, and the count starts again from 0.
        EasySave.SetInt("delayMarkDisplayLevel", AttentionLevel);
        EasySave.SetInt("markLvCount", 0);
    }
}
