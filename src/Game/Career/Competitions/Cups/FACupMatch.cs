using Srv;

namespace HV;

public sealed class FACupMatch(int id, MatchData matchData, FACup cup, CupMatchBase? firstLeg) : CupMatchBase(id, matchData, cup, firstLeg)
{
    public override MatchType Type => MatchType.FACUP;
    public FACup Cup => (FACup)MatchManager;

    public override void Save() => Cup.SaveMatch(Id, this);

    public override void OnMatchExit(MatchSettlementData data) => Leave(data, isFake: false);

    public override void OnMatchFakeExit(MatchSettlementData data)
    {
        base.OnMatchFakeExit(data);
        Leave(data, isFake: true);
    }

    /// <summary>A career leads on by itself.</summary>
    private void Leave(MatchSettlementData data, bool isFake)
    {
        base.OnMatchExit(data);
        if (Cup.RegionalLeague == null) FACupManager.Instance.MatchLeft(this, isFake);
    }
}
