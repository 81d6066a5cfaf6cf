/*
 * Turns the course of a match into logged events and stored counters. Start, End and Result send
 * the events, most of them also in a variant through LogEventOnce, while the other methods only
 * keep stored numbers up to date. The match itself comes from the static members of TestSample or
 * as an argument, and the engine's counters come from MatchNumbers.
 */
using static HV.TestSample;

namespace HV;

/// <summary>What analytics and the counters of adverts learn of a match.</summary>
internal static class MatchReports
{
    /// <summary>So many seconds of this run of the game are in the stored time already.</summary>
    private static int lastActiveOfUserTimes;

    /// <summary>
    /// The stored time outlives a reset but the part already counted must not, so it starts again
    /// at 0.
    /// </summary>
    static MatchReports() => Loop.OnReset(static () => lastActiveOfUserTimes = 0);

    public static void Start()
    {
        EventLog.LogEventOnce("enter_view", "view", "game");
        EventLog.LogEventOnce("match_start_first", "progress", MatchManager.Round);
        EventLog.LogEvent("level_start", "progress", MatchManager.Round);
        PlayerSetting.AddMatchCount();
        // still there at the next start, it tells that the game was ended in the middle of a match
        EasySave.SetInt("ingameKillCount", Utils.GetUtcTime() / 60);
    }

    public static void CountTimeSpent()
    {
        // The total of this run, with ads added and time in the background taken off. Only the
        // growth is stored: calls at 100 and 160 seconds add 100 and then 60.
        var seconds = Halvorine._adTime + (int)Clock.Real - Halvorine._backStageTime;
        EasySave.SetInt("time_spent", EasySave.GetInt("time_spent") + seconds - lastActiveOfUserTimes);
        lastActiveOfUserTimes = seconds;
        AdsManager.RecordLimitAdsCountLog("time_spent");
        AdsManager.RecordMixedLimitAdsCountLog("time_spent");
    }

    public static void CountGoal()
    {
        // Goals are counted apart for each kind of competition, for example under "goalCount_ml".
        var counter = "goalCount" + MatchManager.GetLogTag();
        EasySave.SetInt(counter, EasySave.GetInt(counter) + 1);
    }

    public static void EndKillWatch() => EasySave.SetInt("ingameKillCount", 0);

    public static void End(TestSample match)
    {
        // Seen from the user's side, at home or away: a 1:3 defeat gives -2, which is reported as
        // -1, a draw as 0 and a win as 1.
        var lead = match.Socres[match.UserTeamId] - match.Socres[match.OpponentId];
        List<EventLog.Param> result = [new("progress", MatchManager.Round), new("result", Math.Sign(lead))];
        EventLog.LogEventOnce("match_end_first", result);
        EventLog.LogEvent("match_end", result);
        EventLog.LogEvent("match_end_new", [.. result, new("match_type", MatchManager.GetLogTagNumValue())]);
        PlayerSetting.AddMatchEndCount();
        EasySave.SetInt("markLvCount", EasySave.GetInt("markLvCount") + 1);
        AdsManager.RecordLimitAdsCountLog("adsevent_lv");
        AdsManager.RecordMixedLimitAdsCountLog("adsevent_lv_count");
    }

    /// <summary>
    /// The numbers must have come from the engine before; until then they hold zeros and a
    /// possession of 50.
    /// </summary>
    public static void Result(TestSample match, MatchNumbers numbers)
    {
        var (own, other) = (numbers.Of(match.UserTeamId, ""), numbers.Of(match.OpponentId, "_opp"));
        List<EventLog.Param> result =
        [
            new("posession", numbers.Possession),
            .. own, new("Ability", matchData!.UserTeam?.Ability * 100 ?? 0),
            .. other, new("Ability_opp", matchData.Opponent?.Ability * 100 ?? 0),
            new("Match_difficult", (int)(match.tuning.match_difficult * 10)),
        ];
        EventLog.LogEventOnce("match_info_first", result);
        EventLog.LogEvent("match_info", result);
        // Place 0 holds the goals only because MatchNumbers lists that counter first.
        if (MatchManager.RegionalLeague is { IsMasterLeague: true } career)
            EventLog.LogEvent("ML_Game_Score", [own[0], other[0], new("level", career.GetCurrentLeagueLevel())]);
    }
}
