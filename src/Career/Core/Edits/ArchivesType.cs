namespace HV;

/// <summary>What the user can edit; each value is also the base of its keys.</summary>
public enum ArchivesType
{
    Cup = 100000,
    League = 200000,
    Team = 10000000,
    Player = 50000000,
    TeamNameAbbr = 100000000,

    /// <summary>Only an upper bound.</summary>
    Max = 150000000,
}
