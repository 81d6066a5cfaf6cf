namespace HV;

/// <summary>A career over many seasons.</summary>
public sealed class RegionalLeague
{
    public string Nation => "";
    public int UserTeamId => -1;
    public DateTime CurrentDate => Utils.epochTime;
    public List<TeamsData> AllTeams { get; } = [];
    public MatchSnapshot MatchSnapshot { get; } = new(true, "");

    /// <summary>The calendar of the level that the user plays in.</summary>
    public FixtureListData? GetCurrentFixtureList() => null;

    public void OnMatchFinish(CupMatchBase.MatchSettlementData data) { }

    /// <param name="isFake">The match was simulated.</param>
    /// <param name="inGame">The user comes from the stadium.</param>
    public void OnMatchExit(CupMatchBase.MatchSettlementData data, bool isFake, bool inGame) { }
}
