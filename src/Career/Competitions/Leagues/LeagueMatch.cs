/*
 * Ties a fixture to its League, which does the saving; leaving a match whose league has no
 * regional league raises LeagueManager's OnMatchLeft.
 */
using Srv;

namespace HV;

public sealed class LeagueMatch(int id, MatchData matchData, League league) : CupMatchBase(id, matchData, league)
{
    public override MatchType Type => MatchType.LEAGUE;

    public override void Save() => ((League)MatchManager).SaveMatch(Id, this);

    public override void OnMatchExit(MatchSettlementData data)
    {
        base.OnMatchExit(data);
        if (MatchManager.RegionalLeague == null) LeagueManager.Instance.MatchLeft(this);
    }
}
