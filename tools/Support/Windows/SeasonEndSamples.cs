using static Support.Windows.SampleCompetitions;

namespace Support.Windows;

internal sealed class CareerPrematchSample : IWindowSample
{
    public string Window => WindowID.Win_Prematch;
    public string Name => "Win_Prematch.career";

    public object? Prepare() => Begun(isMaster: false);

    public void Opened(WindowBase window) => ((Win_Prematch)window).Fill(Begun(isMaster: false).GetCurrentDayMatch()!);
}

internal sealed class LeagueInfoSample : IWindowSample
{
    public string Window => WindowID.Win_LeagueInfo;

    public object? Prepare() => League();

    public void Opened(WindowBase window) => ((Win_LeagueInfo)window).Fill(League(), League().GetUserMatchByRound(5), showBackBtn: false);
}

internal sealed class LeagueRoundSample : IWindowSample
{
    public string Window => WindowID.Win_LeagueRound;

    public object? Prepare() => League();
}

/// <summary>A season in which everything was won.</summary>
internal sealed class SeasonResultSample : IWindowSample
{
    public string Window => WindowID.Win_CompetitionResult;
    public string Name => "Win_CompetitionResult.season";

    public object? Prepare() => Begun(isMaster: false);

    public void Opened(WindowBase window)
    {
        var level = Begun(isMaster: false);
        var text = StringLoader.Instance.GetString("champion");
        ((Win_CompetitionResult)window).Fill([.. level.fACups, level.league], level.seasonInfo, level, static () => { }, text);
    }
}

/// <summary>The champion of the lowest level goes up.</summary>
internal sealed class ChampionGoesUpSample : IWindowSample
{
    public string Window => WindowID.Win_CompetitionResult;
    public string Name => "Win_CompetitionResult.promoted";

    public object? Prepare() => Begun(isMaster: true);

    public void Opened(WindowBase window)
    {
        var level = Begun(isMaster: true);
        ((Win_CompetitionResult)window).Fill([level.league], level.seasonInfo, level, static () => { }, StringLoader.Instance.GetString("promotion"));
    }
}

/// <summary>The user's club goes up from the lowest level.</summary>
internal sealed class RelegationSample : IWindowSample
{
    public string Window => WindowID.Win_Relegation;

    public object? Prepare() => Begun(isMaster: true);

    public void Opened(WindowBase window)
    {
        var lower = Begun(isMaster: true);
        var career = lower.seasonInfo;
        var higher = career.GetFixtureListDatas()[1];
        ((Win_Relegation)window).Fill(higher.league, lower.league, FirstOf(lower), FirstOf(higher), higher, career.LeagueProtos);

        List<TeamsData> FirstOf(FixtureListData level) =>
            [.. level.league.leagueProto.OptionalTeams.Take(3).Select(id => career.TeamManager.GetTeamDataById(id)!)];
    }
}

internal sealed class ShowCupsSample : IWindowSample
{
    public string Window => WindowID.Win_ShowCups;

    public object? Prepare() => Begun(isMaster: false);
}

internal sealed class NewSeasonTipSample : IWindowSample
{
    public string Window => WindowID.Win_NewSeasonTip;

    public object? Prepare() => Begun(isMaster: true).seasonInfo;
}
