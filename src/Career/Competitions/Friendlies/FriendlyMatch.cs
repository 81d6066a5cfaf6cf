using Srv;

namespace HV;

/// <summary>A match outside every competition; it is never stored.</summary>
public sealed class FriendlyMatch(int id, MatchData matchData, IMatchManager matchManager) : CupMatchBase(id, matchData, matchManager)
{
    static FriendlyMatch() => Loop.OnReset(static () => OnExit = null);

    /// <summary>The user has left a friendly, finished or not.</summary>
    public static event Action<CupMatchBase>? OnExit;

    public override MatchType Type => MatchType.FIRENDLY;
    public bool IsTeachingMatch { get; set; }

    public override void Save() { }

    public override void OnMatchExit(MatchSettlementData data)
    {
        base.OnMatchExit(data);
        OnExit?.Invoke(this);
    }
}
