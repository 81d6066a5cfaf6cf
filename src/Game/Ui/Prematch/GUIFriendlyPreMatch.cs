/*
 * Sets up the shared match window for a friendly. Show stores the manager, fills in teams and
 * title, and InitButton adds the clicks. Play goes through the line-up, or straight to StartMatch
 * in the first friendly, while ChooseTeam replaces either side through the manager and has the
 * agent redraw.
 */
namespace HV;

/// <summary>What the window before a match does for a friendly: any two teams, no round, no injuries.</summary>
public sealed class GUIFriendlyPreMatch : Component
{
    public Win_Prematch agent = null!;

    private FriendlyMatchManager mgr = null!;

    public void Show(FriendlyMatchManager competition, CupMatchBase match)
    {
        mgr = competition;
        agent.UpdateTeamsInfo(match);
        agent.title.text = competition.Name;
        agent.round.Owner.SetActive(mgr.InTeaching);
        if (mgr.InTeaching) TellLevel();
        InitButton(match);
    }

    /// <summary>The settings may ask for another than the first friendly has.</summary>
    private void TellLevel()
    {
        agent.round.text = StringLoader.Instance.GetString("first_friendly");
        agent.ShowRoundLine();
    }

    private void InitButton(CupMatchBase match)
    {
        agent.btn_info.Owner.SetActive(false);
        agent.btnChooseMyTeam.Owner.SetActive(true);
        agent.btnChooseOppTeam.Owner.SetActive(true);
        agent.btn_quit.onClick.Add(() => agent.CloseWindow());
        agent.BtnPlay.onClick.Add(() => Play(match));
        agent.btnChooseMyTeam.onClick.Add(() => ChooseTeam(match, isHome: true));
        agent.btnChooseOppTeam.onClick.Add(() => ChooseTeam(match, isHome: false));
    }

    private void Play(CupMatchBase match)
    {
        // No injury check follows the line-up of a friendly, so it may close on continue; cups and
        // careers pass false because they can still refuse to start.
        if (agent.FirstFriendlyMatchFlag) StartMatch(match);
        else agent.OpenLineUp(closeWhenContinue: true)?.ShowContinueBtn().ShowBackBtn(nextAction: null).SetNextAction(() => StartMatch(match));
    }

    private void StartMatch(CupMatchBase match)
    {
        TestSample.matchData = match;
        agent.StartMatch(match);
    }

    private void ChooseTeam(CupMatchBase match, bool isHome)
    {
        var choice = ViewManager.Instance.OpenWindow<Win_ChooseLeagueClub>(WindowID.Win_Choose_LeagueClub, parameter: mgr);
        agent.HideHairBelow(choice);
        // The excluded team must be given before SelectTeam, which builds the groups from the
        // exclusions. With isHome true, awayId is barred and homeId is preselected.
        choice?
            .SetContinueAction(id =>
            {
                mgr.ChangeTeams(id, isHome);
                agent.ResetJersey(match);
                // Added only on a confirmed choice, so backing out does not move the focus to
                // Play. The chooser runs this action before it closes, so the handler is in time.
                choice.OnWindowClose += agent.FocusPlay;
            })
            .ExcludeTeam(isHome ? match.awayId : match.homeId)
            .SelectTeam(isHome ? match.homeId : match.awayId, mgr);
    }
}
