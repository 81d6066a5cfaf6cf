namespace EngineMessages;

/// <summary>
/// The counters of a match, as messages and interrupted matches list them: the home team's in the order of <see cref="TeamStats"/>,
/// then the away team's.
/// </summary>
public static class TeamCounters
{
    public static readonly TeamStats[] All = Enum.GetValues<TeamStats>();

    /// <summary>Each team has half of the list, which is shorter when it was stored before a counter was added. That one begins at 0.</summary>
    public static int Of(IReadOnlyList<int> list, int team, TeamStats counter)
    {
        var perTeam = list.Count / 2;
        return (int)counter < perTeam ? list[team * perTeam + (int)counter] : 0;
    }
}
