namespace HV;

/// <summary>Stand-in: the windows of a master league, still without those of money and growth.</summary>
public sealed class MasterLeagueController(RegionalLeague career) : IRegionalLeagueController
{
    public RegionalLeague RegionalLeague { get; } = career;

    public void OnMatchExit(CupMatchBase match, bool isFake, bool inGame, bool isLastDay, ClubPlayer? AwardWinningPlayer) => OpenSeasonMainView(match);

    public void ShowNewSeasonView(FixtureListData fixtureList, bool isOnCreate) => OpenSeasonMainView(fixtureList.GetCurrentDayMatch());

    public WindowBase? OpenSeasonMainView(CupMatchBase? cupMatch) => ViewManager.Instance.OpenWindow(WindowID.Win_MasterLeague, parameter: cupMatch);

    public void OnPayday() => RegionalLeague.UpdateToNextSeason(RegionalLeague.GetCurrentFixtureList()!);
}
