/*
 * Shows the league's current round and leads on to the next match. Win_CompetitionResult opens it
 * after the league was reset.
 */
namespace HV;

/// <summary>The rounds of a league that begins again.</summary>
public sealed class Win_LeagueRound : WindowBase
{
    public GUILeagueRound leagueRound = null!;
    public CompetitionStage stage = null!;
    public Button btnContinue = null!;

    /// <param name="parameter">The league.</param>
    public override void OnOpen(object? parameter)
    {
        var league = (League)parameter!;
        EventLog.LogEventOnce("enter_view", "view", "league_round_info");
        stage.Show(league);
        leagueRound.Show(league, league.Round);
        btnContinue.onClick.Add(Close);
        // The next match is looked up at the press, not at opening, and after Close has been added
        // as the first step.
        btnContinue.onClick.Add(() => Win_Prematch.Open(league.GetNextMatch(), closeOther: true));
        this.PressOnBackKey(btnContinue);
    }
}
