/*
 * A cup match that saves itself through its cup and, when it is left outside a career, passes the
 * way it was left to FACupManager, whose OnMatchLeft event tells the listeners.
 */
using Srv;

namespace HV;

public sealed class FACupMatch(int id, MatchData matchData, FACup cup, CupMatchBase? firstLeg) : CupMatchBase(id, matchData, cup, firstLeg)
{
    public override MatchType Type => MatchType.FACUP;
    public FACup Cup => (FACup)MatchManager;

    public override void Save() => Cup.SaveMatch(Id, this);

    public override void OnMatchExit(MatchSettlementData data) => Leave(data, CupExit.Played);
    public override void OnMatchFakeExit(MatchSettlementData data) => Leave(data, CupExit.Simulated);

    /// <summary>Leads straight to the results of the round, on any day.</summary>
    public void OnMatchFakeExit(MatchSettlementData data, bool checkLastDay) => Leave(data, CupExit.Unannounced);

    /// <summary>A career leads on by itself.</summary>
    private void Leave(MatchSettlementData data, CupExit exit)
    {
        // A match that wasn't played runs both base handlers, the fake one first; a played one
        // runs only OnMatchExit.
        if (exit != CupExit.Played) base.OnMatchFakeExit(data);
        base.OnMatchExit(data);
        if (Cup.RegionalLeague == null) FACupManager.Instance.MatchLeft(this, exit);
    }
}
