/*
 * Turns stored text values into the thresholds and conditions that decide which events are
 * reported. ParseOnNewValue is the entry after values change: it refills the two trigger lists and
 * opens the events for new users. That last step reads UserIntersectionCondition, whose first read
 * also builds the reverse map UserIntersectionEvent. ForgetEvents empties this shared state.
 */
namespace HV;

public static partial class ABTest
{
    private static readonly List<int> _earnDailyTrigger = [];
    private static readonly List<int> _troasTrigger = [];
    private static Dictionary<string, Dictionary<string, int>>? intersectionCondition;

    /// <summary>Daily revenue thresholds in millionths, and the event that reports them.</summary>
    public static IReadOnlyList<int> EarnDailyTrigger => _earnDailyTrigger;
    public static string EarnDailyEventName { get; private set; } = "";
    public static IReadOnlyList<int> EarnTroasTrigger => _troasTrigger;

    /// <summary>
    /// Parsed from the stored text at each access, so keep the result when using it repeatedly.
    /// </summary>
    public static Dictionary<string, Dictionary<int, string>> UserArriveProgressValue =>
        SerializeStringValueFromPrefs<Dictionary<string, Dictionary<int, string>>>(CONFIG_NAME.UserArriveProgressValue);

    /// <summary>For each counter, the combined conditions that use it.</summary>
    public static Dictionary<string, List<string>>? UserIntersectionEvent { get; private set; }

    /// <summary>Named conditions over several counters; read once a run.</summary>
    public static Dictionary<string, Dictionary<string, int>> UserIntersectionCondition
    {
        get
        {
            if (intersectionCondition != null) return intersectionCondition;
            intersectionCondition = SerializeStringValueFromPrefs<Dictionary<string, Dictionary<string, int>>>(CONFIG_NAME.UserIntersectionCondition);
            // Filled only here: UserIntersectionEvent stays null until the conditions have been
            // read once.
            UserIntersectionEvent ??= [];
            foreach (var (condition, counters) in intersectionCondition)
            {
                foreach (var (counter, threshold) in counters)
                {
                    // A threshold of 0 leaves the condition out of this counter's list, though the
                    // condition itself keeps the entry.
                    if (threshold == 0) continue;
                    if (!UserIntersectionEvent.TryGetValue(counter, out var users)) UserIntersectionEvent[counter] = users = [];
                    users.Add(condition);
                }
            }
            return intersectionCondition;
        }
    }

    public static void ParseOnNewValue()
    {
        ParseEarnDailyTrigger();
        ParseTroasTrigger();
        ParseNewUserLimitEventValue();
    }

    /// <summary>Thresholds joined by |, a semicolon and the event's name.</summary>
    private static void ParseEarnDailyTrigger()
    {
        // Cleared first, so an empty or faulty value leaves no thresholds and no name.
        _earnDailyTrigger.Clear();
        EarnDailyEventName = "";
        var value = ReadFromPrefs(CONFIG_NAME.EarnDailyTrigger);
        if (value.Length == 0) return;
        var parts = value.Split(';');
        var thresholds = new List<int>();
        // All runs TryAdd for its side effect and stops at the first bad piece; the local list
        // keeps half-read thresholds out of the shared one. For example, "0.5|2;name" gives 500000
        // and 2000000.
        if (parts.Length != 2 || !parts[0].Split('|').All(TryAdd))
        {
            Log.Error("failed to parse EarnDailyTrigger " + value);
            return;
        }
        if (parts[1].Trim().Length == 0) return;
        EarnDailyEventName = parts[1].Trim();
        _earnDailyTrigger.AddRange(thresholds);

        bool TryAdd(string piece)
        {
            if (!DoubleUS.TryParse(piece, out var amount)) return false;
            // The cast cuts off decimals, so .5 is added to round to the nearest millionth.
            thresholds.Add((int)(amount * 1_000_000 + .5));
            return true;
        }
    }

    private static void ParseTroasTrigger()
    {
        var value = ReadFromPrefs(CONFIG_NAME.EarnTroas).Trim();
        if (value.Length == 0)
        {
            Log.Warn("failed to parse EarnTroas empty");
            return;
        }
        // Comes after the check for an empty value, so an empty one keeps the thresholds read
        // earlier.
        _troasTrigger.Clear();
        foreach (var part in value.Split(';'))
        {
            if (IntUS.TryParse(part, out var threshold))
            {
                _troasTrigger.Add(threshold);
                continue;
            }
            // One bad part discards the whole list, including the parts already added.
            _troasTrigger.Clear();
            Log.Error("failed to parse EarnTroas " + value);
            return;
        }
    }

    /// <summary>On the day of installation, opens the events that only new users report.</summary>
    private static void ParseNewUserLimitEventValue()
    {
        // Builds one flag per threshold and per condition: group "goals" with threshold 5 gives
        // "goals_5_new".
        var flags = UserArriveProgressValue
            .Where(group => !group.Key.StartsWith("adsevent_lv_count", StringComparison.Ordinal))
            .SelectMany(group => group.Value.Keys.Select(threshold => $"{group.Key}_{threshold}_new"))
            .Concat(UserIntersectionCondition.Keys.Select(condition => condition + "_new"));
        // A flag that already has a value is left alone, so calling this again on the same day
        // does not reset it.
        foreach (var flag in flags)
            if (!EasySave.HasInt(flag) && PlayerSetting.GetCurrentDate() == EasySave.GetInt("install_date")) EasySave.SetInt(flag, 1);
    }

    private static void ForgetEvents()
    {
        _earnDailyTrigger.Clear();
        _troasTrigger.Clear();
        EarnDailyEventName = "";
        // Null makes the next read of UserIntersectionCondition parse again and rebuild the
        // reverse map.
        intersectionCondition = null;
        UserIntersectionEvent = null;
    }
}
