namespace HV;

/// <summary>What the line-up must know of a match in progress.</summary>
public sealed class IngameTacticsData
{
    /// <summary>So many players a team may change in a match.</summary>
    public const int limit = 5;

    /// <summary>By database id.</summary>
    public Dictionary<int, InGamePlayer> inGamePlayers { get; } = [];

    public int UserSubstitutionsCounter { get; set; }

    /// <summary>Asked to leave and to come on; they wait for the next dead ball.</summary>
    public HashSet<int> UserPendingOutPlayer { get; } = [];
    public HashSet<int> UserPendingInPlayer { get; } = [];

    public int OppSubstitutionsCounter { get; set; }
    public HashSet<int> OppPendingOutPlayer { get; } = [];

    /// <summary>Proposed to the user, who has not agreed.</summary>
    public List<(int Out, int In)> toBeConfirmedMsg { get; } = [];
}
