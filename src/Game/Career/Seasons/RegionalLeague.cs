namespace HV;

/// <summary>A career over many seasons.</summary>
public sealed class RegionalLeague
{
    public string Nation => "";
    public int UserTeamId => -1;
    public bool IsMasterLeague => false;
    public DateTime CurrentDate => Utils.epochTime;
    public List<TeamsData> AllTeams { get; } = [];
    public MatchSnapshot MatchSnapshot { get; } = new(true, "");

    /// <summary>The calendar of the level that the user plays in.</summary>
    public FixtureListData? GetCurrentFixtureList() => null;

    /// <summary>0 is the top level.</summary>
    public int GetCurrentLeagueLevel() => 0;

    public void OnMatchFinish(CupMatchBase.MatchSettlementData data) { }

    /// <param name="isFake">The match was simulated.</param>
    /// <param name="inGame">The user comes from the stadium.</param>
    public void OnMatchExit(CupMatchBase.MatchSettlementData data, bool isFake, bool inGame) { }
}
