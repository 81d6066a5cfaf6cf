using Support.Competitions;
using static Support.Windows.SampleCompetitions;

namespace Support.Windows;

/// <summary>Two cups under way.</summary>
internal sealed class SavedCupsSample : IWindowSample
{
    private FACup[]? cups;

    public string Window => WindowID.Win_Archives;

    public object? Prepare() => cups ??= [Cups.Begin(WorldCup, wins: 4), Cups.Begin(NationsCup, wins: 1)];

    public void Opened(WindowBase window) => ((Win_Archives)window).FillCup(IsActivityCup: false);
}

internal sealed class SavedWomensCupSample : IWindowSample
{
    private FACup? cup;

    public string Window => WindowID.Win_Archives;
    public string Name => "Win_Archives.women";

    public object? Prepare() => cup ??= Cups.Begin(WomensCup, wins: 2);

    public void Opened(WindowBase window) => ((Win_Archives)window).FillCup(IsActivityCup: true);
}

internal sealed class SavedMasterLeaguesSample : IWindowSample
{
    public string Window => WindowID.Win_Archives;
    public string Name => "Win_Archives.master";

    public object? Prepare() => Begun(isMaster: true);

    public void Opened(WindowBase window) => ((Win_Archives)window).FillMasterLeague();
}

internal sealed class ChooseCupSample : IWindowSample
{
    public string Window => WindowID.Win_Choose_League;

    public void Opened(WindowBase window) => ((Win_ChooseLeague)window).Fill(MatchManagerType.FACup);
}

internal sealed class ChooseCareerSample : IWindowSample
{
    public string Window => WindowID.Win_Choose_League;
    public string Name => "Win_Choose_League.career";

    public void Opened(WindowBase window) => ((Win_ChooseLeague)window).FillSimpleLeague();
}

internal sealed class ChooseMasterLeagueSample : IWindowSample
{
    public string Window => WindowID.Win_Choose_League;
    public string Name => "Win_Choose_League.master";

    public void Opened(WindowBase window) => ((Win_ChooseLeague)window).FillMasterLeague();
}

internal sealed class ChooseYearsSample : IWindowSample
{
    public string Window => WindowID.Win_ChooseYears;

    public void Opened(WindowBase window) => ((Win_ChooseYears)window).Fill(FACupManager.Instance.GetProtoByType(WorldCup)!, static _ => { });
}

internal sealed class CupTeamPickSample : IWindowSample
{
    private FACup? cup;

    public string Window => WindowID.Win_Choose_LeagueClub;
    public string Name => "Win_Choose_LeagueClub.cup";

    public object? Prepare() => cup ??= NewCup(WomensCup);
}

internal sealed class CareerTeamPickSample : IWindowSample
{
    public string Window => WindowID.Win_Choose_LeagueClub;
    public string Name => "Win_Choose_LeagueClub.career";

    public object? Prepare() => Level(isMaster: false, index: 2);
}

internal sealed class MasterLeagueClubSample : IWindowSample
{
    public string Window => WindowID.Win_ChooseMasterLeagueClub;

    public object? Prepare() => Level(isMaster: true, index: 0);
}
