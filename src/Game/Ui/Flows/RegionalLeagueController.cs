namespace HV;

/// <summary>The windows of a club career.</summary>
public sealed class RegionalLeagueController(RegionalLeague career) : IRegionalLeagueController
{
    public RegionalLeague RegionalLeague { get; } = career;

    /// <summary>Stand-in: leads straight to the hub.</summary>
    public void OnMatchExit(CupMatchBase match, bool isFake, bool inGame, bool isLastDay, ClubPlayer? AwardWinningPlayer) => OpenSeasonMainView(match);

    public void ShowNewSeasonView(FixtureListData fixtureList, bool isOnCreate) =>
        ViewManager.Instance.OpenWindow(WindowID.Win_ShowCups, parameter: fixtureList);

    public WindowBase? OpenSeasonMainView(CupMatchBase? cupMatch) => ViewManager.Instance.OpenWindow(WindowID.Win_Season, parameter: cupMatch);
}
