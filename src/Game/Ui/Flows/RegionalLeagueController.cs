namespace HV;

/// <summary>The windows of a club career. Its last match leads straight to the next season.</summary>
public sealed class RegionalLeagueController(RegionalLeague career) : CareerController(career, WindowID.Win_Season)
{
    public override void ShowNewSeasonView(FixtureListData fixtureList, bool isOnCreate) =>
        ViewManager.Instance.OpenWindow(WindowID.Win_ShowCups, parameter: fixtureList);

    protected override void AfterResults(CupMatchBase match, bool isFake, bool isLastDay)
    {
        if (isLastDay) RegionalLeague.UpdateToNextSeason(RegionalLeague.GetCurrentFixtureList()!);
        else base.AfterResults(match, isFake, isLastDay);
    }
}
