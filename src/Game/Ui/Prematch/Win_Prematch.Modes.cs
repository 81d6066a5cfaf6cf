/*
 * Adapts the match window to its competition and guards the way into the match. ShowMode hands the
 * fixture to the helper for a friendly, career or cup; the last two first pass through
 * PrepareCompetitive, and their helpers call back into ShowCompetitive. Its Play click opens the
 * line-up, whose continue action, StartWhenFit, decides whether the match begins. The instance
 * methods rely on the match that Fill stores before it calls ShowMode.
 */
namespace HV;

public sealed partial class Win_Prematch
{
    private const float PanelDrop = 60, KitButtonsY = -260;

    /// <summary>Shows a fixture; without one nothing opens.</summary>
    public static void Open(CupMatchBase? match, bool closeOther)
    {
        if (match == null) Log.Warn("There is no fixture to play.");
        else ViewManager.Instance.OpenWindow<Win_Prematch>(WindowID.Win_Prematch, closeOther)?.Fill(match);
    }

    /// <summary>What cups and careers share: the names, and the way to the match, which an injured starter bars.</summary>
    internal void ShowCompetitive(CupMatchBase match)
    {
        UpdateTeamsInfo(match);
        title.text = mgr.Name;
        round.text = mgr.RoundName(match.round);
        BtnPlay.onClick.Add(() =>
        {
            // The line-up stays open on continue because StartWhenFit may still refuse; Start
            // closes it itself.
            if (OpenLineUp(closeWhenContinue: false) is not { } lineUp) return;
            if (match.UserTeam!.HasInjuredPlayer(false)) lineUp.ShowRecoverInjury();
            lineUp.ShowContinueBtn().ShowBackBtn(nextAction: null).SetNextAction(() => StartWhenFit(lineUp));
        });
    }

    /// <summary>Brings down the panel, whose upper line lies beyond the window's edge.</summary>
    internal void ShowRoundLine() => matchInfoPanel.Rect.AnchoredPosition -= new Vector2(0, PanelDrop);

    internal Win_Formation? OpenLineUp(bool closeWhenContinue)
    {
        if (ViewManager.Instance.OpenWindow<Win_Formation>(WindowID.Win_Formation) is not { } lineUp) return null;
        lineUp.Fill(changeFormationAction: null, match.UserTeam!, match.Opponent!, showOppFormation: !match.isFinished, closeWhenContinue).SetMatchManager(mgr);
        // The line-up may have changed the teams, so they are drawn again when it closes.
        // ResetJersey skips this once the stadium is loading.
        lineUp.OnWindowClose += () => ResetJersey(match);
        return lineUp;
    }

    /// <summary>
    /// With no injured starter the match begins at once. With one, a team that still has a fit
    /// eleven only gets a message and stays in the line-up; a team without one is asked, and Start
    /// is the action passed to that question.
    /// </summary>
    private void StartWhenFit(Win_Formation lineUp)
    {
        var team = match.UserTeam!;
        if (!team.HasInjuredPlayer(starter: true)) Start();
        else if (team.HasFitEleven) Win_Confirm.Tell("injured_tip");
        else WindowSteps.Ask("too_few_fit", Start);

        void Start()
        {
            lineUp.Close();
            TestSample.matchData = match;
            StartMatch(match);
        }
    }

    private void ShowMode()
    {
        ChangeColor(mgr.RegionalLeague != null ? CompetitionLook.ColorOf(mgr) : CompetitionLook.LeagueColor);
        if (mgr is FriendlyMatchManager friendlies)
        {
            EventLog.LogEventOnce("enter_view", "view", "friendly_prematch");
            FirendlyPreMatch.Show(friendlies, match);
            return;
        }
        // Friendlies have returned by now, so this runs for the other competitions only, and
        // before their helpers add the clicks.
        PrepareCompetitive();
        if (mgr.RegionalLeague != null)
        {
            EventLog.LogEventOnce("enter_view", "view", "league_prematch");
            LeaguePreMatch.Show(mgr, match);
            return;
        }
        LeaguePreMatch.Hide();
        if (mgr is FACup cup) ShowCup(cup);
        else btn_quit.onClick.Add(Close);
    }

    private void PrepareCompetitive()
    {
        AdsManager.Instance.ReportFillRate(mgr is FACup ? 1 : 0);
        // The move is relative: a panel at 0 goes to -60, and a second call would take it to -120.
        // Friendlies return before this and make their own call while teaching, so the panel moves
        // once at most per ShowMode.
        ShowRoundLine();
        foreach (var kit in (RectTransform[])[btnHomeJersey.Owner.Rect, btnAwayJersey.Owner.Rect])
            kit.AnchoredPosition = kit.AnchoredPosition with { Y = KitButtonsY };
        TrophyPicGenerater.Instance.GetProfilePic(CompetitionLook.TrophyOf(mgr), static (_, _) => { });
        var reward = Get<RewardWithVideo>()!;
        // Cleared first, so that one video does not also run skips added earlier.
        reward.OnVideoSucceed.Clear();
        reward.OnVideoSucceed.Add(() =>
        {
            Close();
            MatchSkip.Simulate(match);
        });
    }

    private void ShowCup(FACup cup)
    {
        EventLog.LogEventOnce("enter_view", "view", "prematch");
        // A finished cup has no match to prepare, so the result replaces this window. Returning
        // here also keeps the cup from being noted as the last played.
        if (cup.IsFinish())
        {
            Close();
            ViewManager.Instance.OpenWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)?.Fill(cup, match);
            return;
        }
        CupPreMatch.Show(cup, match);
        UserTeamArchives.LastPlayed = Srv.GameMode.WorldCup;
        FACupManager.Instance.LastPlayedCup = cup;
        Get<RewardWithVideo>()!.SetTunnel(VideoTunnel.Skip_CupMatch);
        WomenWorldCup.SetActive(FACupManager.Instance.IsActivityCup(cup));
    }
}
