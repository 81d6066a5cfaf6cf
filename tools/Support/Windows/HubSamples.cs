using Support.Competitions;
using static Support.Windows.SampleCompetitions;

namespace Support.Windows;

/// <summary>A window about a season that is some weeks old.</summary>
internal abstract class SeasonSample : IWindowSample
{
    public abstract string Window { get; }
    public virtual string Name => Path.GetFileName(Window);

    protected static FixtureListData Club => League().RegionalLeague!.Calendar();
    protected static FixtureListData Master => Begun(isMaster: true, index: 1, matches: 6);

    public virtual object? Prepare() => Club;
    public virtual void Opened(WindowBase window) { }
}

internal sealed class SeasonHubSample : SeasonSample
{
    public override string Window => WindowID.Win_Season;
    public override object? Prepare() => Club.GetCurrentDayMatch();
}

internal sealed class MasterHubSample : SeasonSample
{
    public override string Window => WindowID.Win_MasterLeague;
    public override object? Prepare() => Master.GetCurrentDayMatch();
}

/// <summary>The last match has won the title, and a signing has left too little for the wages.</summary>
internal sealed class ChampionsHubSample : SeasonSample
{
    public override string Window => WindowID.Win_MasterLeague;
    public override string Name => "Win_MasterLeague.champion";

    public override object? Prepare()
    {
        var career = Begun(isMaster: true, index: 2).seasonInfo.PlaySeason((2, 0));
        var (account, scout) = (career.financialManager!, career.ScoutManager!);
        if (!scout.NewPlayerTip) scout.Sign(scout.GetCurrentPlayers()[0].Player, account.GetCurrentCoinNumber());
        // the user has been warned already
        account.DeficitTipFlag = account.InDeficitFlag = true;
        return career.Today();
    }
}

internal sealed class CalendarSample : SeasonSample
{
    public override string Window => WindowID.Win_SeasonCalendar;
}

internal sealed class PlayerRankSample : SeasonSample
{
    public override string Window => WindowID.Win_PlayerRank;
}

internal sealed class SeasonInfoSample : SeasonSample
{
    public override string Window => WindowID.Win_SeasonInfo;
}

/// <summary>On the way into a master league.</summary>
internal sealed class SeasonGateSample : SeasonSample
{
    public override string Window => WindowID.Win_SeasonInfo;
    public override string Name => "Win_SeasonInfo.master";
    public override object? Prepare() => Master;
    public override void Opened(WindowBase window) => ((Win_SeasonInfo)window).SetNextAction(static () => { });
}
