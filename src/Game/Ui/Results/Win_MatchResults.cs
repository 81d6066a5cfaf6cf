namespace HV;

/// <summary>The fixtures and scores of one round. As a page of another window it has neither head nor buttons.</summary>
public sealed class Win_MatchResults : WindowBase
{
    public RoundPage page = null!;
    public CompetitionBar? top;
    public Label? CupName;
    public StringID? title;
    public Button? btn_next, btnBack;

    private bool showRating;
    private Action? ownStep;

    public override void OnOpen(object? parameter)
    {
        EventLog.LogEventOnce("enter_view", "view", "match_results");
        this.OfferOneWay(btn_next, btnBack, isOnward: true);
        btn_next?.onClick.Add(Close);
        btn_next?.onClick.Add(() => ownStep?.Invoke());
    }

    public Win_MatchResults Fill(CupMatchBase match) =>
        match.Type == CupMatchBase.MatchType.LEAGUE ? Fill((League)match.MatchManager, match) : Fill((FACup)match.MatchManager, match);

    public Win_MatchResults Fill(League league, CupMatchBase match)
    {
        Show(league, league.RoundName(match.round), league.GetMatchByRound(match.round));
        ownStep = null;
        return this;
    }

    public Win_MatchResults Fill(FACup cup, CupMatchBase match)
    {
        var round = cup.RoundName(match.round);
        if (!cup.CupStage(match.round)) round = $"{StringLoader.Instance.GetString("group_stage")}    {round}";
        Show(cup, round, RoundPage.FixturesOf(cup, match.round));
        // in a career the opener leads on
        ownStep = cup.RegionalLeague == null ? () => ShowStandings(cup, match) : null;
        return this;
    }

    /// <summary>Runs after the window's own step.</summary>
    public Win_MatchResults SetNextAction(Action action)
    {
        btn_next!.onClick.Add(action);
        return this;
    }

    /// <summary>Offers a way back; the action runs once the window is closed.</summary>
    public Win_MatchResults SetBackAction(Action action)
    {
        btnBack!.Owner.SetActive(true);
        btnBack.onClick.Add(Close);
        btnBack.onClick.Add(action);
        this.PressOnBackKey(btnBack);
        return this;
    }

    /// <summary>The window is looked at and closed; nothing follows.</summary>
    public Win_MatchResults OnlyInform()
    {
        this.OfferOneWay(btn_next, btnBack, isOnward: false);
        btnBack!.onClick.Add(Close);
        return this;
    }

    /// <summary>The match was played, so the user may be asked for a rating on his way on.</summary>
    public void MarkCehckRating() => showRating = true;

    private void Show(IMatchManager competition, string round, List<CupMatchBase> fixtures)
    {
        top?.Show(competition);
        title?.SetString(fixtures.Exists(static fixture => fixture.isFinished) ? "results" : "fixtures");
        CupName?.text = competition.Name;
        page.Show(competition, round, fixtures);
    }

    private void ShowStandings(FACup cup, CupMatchBase match)
    {
        if (CupWindows.OpenStandings(cup, match.round, afterMatch: true) is { } standings) standings.OnWindowClose += () => GoOn(cup, match);
        else GoOn(cup, match);
    }

    private void GoOn(FACup cup, CupMatchBase match)
    {
        Win_Prematch.Open(cup.IsFinish() ? match : cup.GetNextMatch(), closeOther: false);
        if (showRating) Win_Rating.CheckPopupRatingViewWhenMatchFinish(match);
    }
}
