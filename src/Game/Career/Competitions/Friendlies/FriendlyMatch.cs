using Srv;

namespace HV;

/// <summary>A match outside every competition; it is never stored.</summary>
public sealed class FriendlyMatch(int id, MatchData matchData, IMatchManager matchManager) : CupMatchBase(id, matchData, matchManager)
{
    public override MatchType Type => MatchType.FIRENDLY;

    public override void Save() { }

    public override void OnMatchExit(MatchSettlementData data)
    {
        base.OnMatchExit(data);
        Win_Rating.CheckPopupRatingViewWhenMatchFinish(this);
    }
}
