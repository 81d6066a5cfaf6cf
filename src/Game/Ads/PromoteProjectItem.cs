namespace HV;

/// <summary>Another game of the house, with a tracker token for each place that promotes it.</summary>
public record struct PromoteProjectItem(
    string simpleName,
    string fullName,
    string mailBoxTrackerToken,
    string matchEndTrackerToken,
    string appopenTrackerToken,
    AdsManager.PromotePosition Position,
    int projectIdx);
