/*
 * Reports a milestone when a stored counter reaches a configured limit, and remembers it under a
 * key so that it is sent once. CountUp raises a counter and then checks it twice:
 * RecordLimitAdsCountLog for limits on that counter alone, RecordMixedLimitAdsCountLog for
 * conditions that combine several. Both end in SendOnce, which sends to the platforms and sets the
 * mark.
 */
namespace HV;

public sealed partial class AdsManager
{
    private const string MatchesReached = "adsevent_lv_count", MatchesPassed = "adsevent_lv_count_over";
    private const int MicrosInHundredth = 10_000;

    /// <summary>A counter has grown: reports each of its milestones once for an installation.</summary>
    public static void RecordLimitAdsCountLog(string eventName)
    {
        if (eventName == "adsevent_lv")
        {
            // Two groups share the match count. With a limit of 5, the fifth match is due under
            // adsevent_lv_count5 and any later one under adsevent_lv_count_over5.
            var matches = PlayerSetting.GetMatchCount();
            Record(MatchesReached, limit => matches == limit ? $"{MatchesReached}{limit}" : null);
            Record(MatchesPassed, limit => matches > limit ? $"{MatchesPassed}{limit}" : null);
            return;
        }
        // Such a milestone also has to be enabled by a stored key: rv_count_5 is due only while
        // rv_count_5_new is not 0.
        Record(eventName, limit => IsReached(eventName, limit) && IsMarked($"{eventName}_{limit}_new") ? $"{eventName}_{limit}" : null);
    }

    /// <summary>The same for the conditions over several counters that use this one.</summary>
    public static void RecordMixedLimitAdsCountLog(string LimitEventName)
    {
        if (ABTest.UserIntersectionEvent?.GetValueOrDefault(LimitEventName) is not { } conditions) return;
        foreach (var condition in conditions)
        {
            if (!IsMarked(condition + "_new") || !ABTest.UserIntersectionCondition.TryGetValue(condition, out var limits)) continue;
            // Each counter must have reached its limit. An empty set is skipped explicitly, since
            // Any would find nothing against it.
            if (limits.Count == 0 || limits.Any(static pair => Counter(pair.Key) < pair.Value)) continue;
            // Sorted, so that the key does not depend on the order of the settings: rv_count 3 and
            // iv_count 5 give iv_count5_rv_count3. It is both the mark and the event's name, and
            // the condition's own name is passed as the tracker code.
            var key = string.Join('_', limits.Select(static pair => $"{pair.Key}{pair.Value}").Order(StringComparer.InvariantCulture));
            SendOnce(key, key, condition, 1);
        }
    }

    public static void SendLimitCountEventToAdsPlatform(string eventName, string trackerCode, int limitCount)
    {
        if (OutsideServices.Attribution.IsInitialized && !string.IsNullOrEmpty(trackerCode))
            OutsideServices.Attribution.Track(new AttributionEvent(trackerCode));
        if (OutsideServices.AppEvents.IsInitialized) OutsideServices.AppEvents.LogEvent($"{eventName}_{limitCount}");
        EventLog.LogEvent(eventName, "count", limitCount);
    }

    /// <summary>Adds 1 to a stored counter and looks at its milestones.</summary>
    internal static void CountUp(string counter)
    {
        // Stored first, because both checks read the counter from storage.
        EasySave.SetInt(counter, EasySave.GetInt(counter) + 1);
        RecordLimitAdsCountLog(counter);
        RecordMixedLimitAdsCountLog(counter);
    }

    /// <param name="markOf">The key that remembers a limit's milestone; none while it is not due.</param>
    private static void Record(string group, Func<int, string?> markOf)
    {
        if (ABTest.UserArriveProgressValue.GetValueOrDefault(group) is not { } milestones) return;
        foreach (var (limit, token) in milestones)
            if (markOf(limit) is { } mark) SendOnce(mark, group, token, limit);
    }

    private static void SendOnce(string mark, string eventName, string token, int count)
    {
        if (IsMarked(mark)) return;
        SendLimitCountEventToAdsPlatform(eventName, token, count);
        EasySave.SetInt(mark, 1);
    }

    private static bool IsReached(string counter, int limit) => counter switch
    {
        "time_spent" => Counter(counter) >= limit,
        "rv_count" or "iv_count" => Counter(counter) == limit,
        _ => false,
    };

    private static int Counter(string name) => name switch
    {
        MatchesReached => PlayerSetting.GetMatchCount(),
        "AdLTV_DayOne" => EasySave.GetInt("earn_newltv") / MicrosInHundredth,
        _ => EasySave.GetInt(name),
    };

    private static bool IsMarked(string key) => EasySave.GetInt(key) != 0;
}
