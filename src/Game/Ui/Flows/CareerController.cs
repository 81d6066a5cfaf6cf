/*
 * Leads from a finished match to the career's hub through a chain of windows, each step getting
 * the next as a callback. OnMatchExit starts it, at once or when the main scene has loaded;
 * BeforeResults comes first, then the league table or the cup's windows, and AfterResults opens
 * the hub. An override of BeforeResults has to call its action, or the chain stops there.
 */
namespace HV;

/// <summary>The way from a match back to the hub, which all careers share.</summary>
public abstract class CareerController(RegionalLeague career, string hub) : IRegionalLeagueController
{
    public RegionalLeague RegionalLeague { get; } = career;

    public void OnMatchExit(CupMatchBase match, bool isFake, bool inGame, bool isLastDay, ClubPlayer? AwardWinningPlayer)
    {
        if (AwardWinningPlayer != null && inGame)
        {
            // the stadium has shown the score, even of a simulated match
            SceneHelper.OnMainSceneLoaded += Results;
            return;
        }
        if (isFake) WindowChain.Show(WindowID.Win_FakeMatchResult, match, Results);
        else Results();
        // Not reached when the results wait for the main scene, so in that case the prize timeline
        // stays in the list.
        SceneHelper.TimelineBeforeMainMenu.Remove(ScenePath.prizeTimeline);

        void Results() => BeforeResults(() => ShowResults(match, isLastDay, () => AfterResults(match, isFake, isLastDay)));
    }

    public abstract void ShowNewSeasonView(FixtureListData fixtureList, bool isOnCreate);

    public WindowBase? OpenSeasonMainView(CupMatchBase? cupMatch) => ViewManager.Instance.OpenWindow(hub, parameter: cupMatch);

    protected virtual void BeforeResults(Action results) => results();

    protected virtual void AfterResults(CupMatchBase match, bool isFake, bool isLastDay)
    {
        OpenSeasonMainView(match);
        // Simulated matches do not count towards the rating question.
        if (!isFake) Win_Rating.CheckPopupRatingViewWhenMatchFinish(match);
    }

    private static void ShowResults(CupMatchBase match, bool isLastDay, Action next)
    {
        // Whatever is not a cup shows one table and goes on; a cup shows the round, then the
        // standings, then End.
        if (match.MatchManager is not FACup cup)
        {
            WindowChain.Show<Win_LeagueInfo>(
                WindowID.Win_LeagueInfo, (table, then) => table.Fill(match.MatchManager, match, showBackBtn: false).SetNextAction(then), next);
            return;
        }
        WindowChain.Show<Win_MatchResults>(WindowID.Win_MatchResults, (round, then) => round.Fill(cup, match).SetNextAction(then), Standings);

        void Standings() => CupWindows.OpenStandings(cup, match.round, afterMatch: true).Then(End);

        // on the last day the season's result tells it
        void End()
        {
            // The competition's result appears only once the cup is finished, and before the last
            // day; otherwise the chain goes straight on.
            if (!cup.IsFinish() || isLastDay) next();
            else WindowChain.Show<Win_CompetitionResult>(WindowID.Win_CompetitionResult, (result, then) => result.Fill(cup, match).Then(then), next);
        }
    }
}
