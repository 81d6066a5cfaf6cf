namespace HV;

/// <summary>A league's table beside its rounds. As a page of another window it has neither head nor buttons.</summary>
public sealed class Win_LeagueInfo : WindowBase
{
    public GUIPointStatisticsBoard PointStatisticsBoard = null!;
    public GUILeagueRound LeagueRound = null!;
    public CompetitionBar? top;
    public Button? btnBack, btnContinue;
    public Label? leagueName;

    private League? league;

    public override void OnOpen(object? parameter)
    {
        EventLog.LogEventOnce("enter_view", "view", "league_info");
        btnBack?.onClick.Add(Close);
        btnContinue?.onClick.Add(Close);
        btnContinue?.onClick.Add(GoOn);
    }

    /// <param name="match">Its round is shown; without one the league's current round.</param>
    /// <param name="showBackBtn">The way leads back instead of on.</param>
    public Win_LeagueInfo Fill(IMatchManager competition, CupMatchBase? match, bool showBackBtn)
    {
        this.OfferOneWay(btnContinue, btnBack, isOnward: !showBackBtn);
        league = (League)competition;
        top?.Show(league);
        leagueName?.text = league.Name;
        PointStatisticsBoard.Show(league.Rank, league.UserTeamData, league);
        LeagueRound.Show(league, match?.round ?? league.Round);
        return this;
    }

    /// <summary>Runs after the window's own step.</summary>
    public Win_LeagueInfo SetNextAction(Action action)
    {
        btnContinue!.onClick.Add(action);
        return this;
    }

    public void hideBtns()
    {
        btnBack?.Owner.SetActive(false);
        btnContinue?.Owner.SetActive(false);
    }

    /// <summary>In a career the opener leads on.</summary>
    private void GoOn()
    {
        if (league is { RegionalLeague: null }) Win_Prematch.Open(league.GetNextMatch(), closeOther: true);
    }
}
