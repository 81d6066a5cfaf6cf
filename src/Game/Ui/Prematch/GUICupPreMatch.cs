/*
 * Prepares the shared match window for a standalone cup. Show stores the cup, lets the agent fill
 * in the teams and the Play button, then adds the cup's own quit and info clicks, which read the
 * stored cup later.
 */
namespace HV;

/// <summary>What the window before a match does for a standalone cup.</summary>
public sealed class GUICupPreMatch : Component
{
    public Win_Prematch agent = null!;

    private FACup faCup = null!;

    public void Show(FACup competition, CupMatchBase match)
    {
        faCup = competition;
        agent.ShowCompetitive(match);
        agent.btn_quit.onClick.Add(Quit);
        agent.btn_info.onClick.Add(() => ShowInfo(match));
    }

    private void Quit()
    {
        agent.ChangeHairRQ(Win_Prematch.HairCovered);
        if (faCup.CupStage(-1))
        {
            agent.CloseWindow();
            CupWindows.OpenHub(faCup);
        }
        else if (CupWindows.OpenGroups(faCup) is { } groups)
        {
            // This window stays open beneath the groups, so the first action has to bring the hair
            // back from HairCovered to HairInFront.
            groups.ShowHomeBtn().SetButtonAction(() => agent.ChangeHairRQ(Win_Prematch.HairInFront), () => WindowSteps.AskToLeave(agent, groups));
        }
    }

    /// <summary>
    /// When OpenStandings gives null, the round's results open instead; if that is null too, the
    /// hair stays visible.
    /// </summary>
    private void ShowInfo(CupMatchBase match) => agent.HideHairBelow(CupWindows.OpenStandings(faCup, match.round, afterMatch: false) ?? OpenRound(match));

    private Win_MatchResults? OpenRound(CupMatchBase match) =>
        ViewManager.Instance.OpenWindow<Win_MatchResults>(WindowID.Win_MatchResults)?.Fill(faCup, match).OnlyInform();
}
