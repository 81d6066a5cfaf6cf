namespace HV;

/// <summary>What the window before a match does for a fixture of a career, in its league or a cup.</summary>
public sealed class GUILeaguePreMatch : Component
{
    public Win_Prematch agent = null!;
    public Button btnCalendar = null!, BtnInfo = null!;

    public void Show(IMatchManager competition, CupMatchBase match)
    {
        var career = competition.RegionalLeague!;
        var level = career.GetCurrentFixtureList()!;
        // a new season's date moves up to its first match
        level.GetCurrentDay();
        agent.ShowCompetitive(match);
        agent.btn_quit.onClick.Add(() => Quit(career, match));
        btnCalendar.onClick.Add(() => ViewManager.Instance.OpenWindow(WindowID.Win_SeasonCalendar, parameter: level));
        BtnInfo.onClick.Add(() => ViewManager.Instance.OpenWindow(WindowID.Win_SeasonInfo, parameter: level));
        foreach (var unused in (Button[])[btnCalendar, BtnInfo, agent.btnSetting, agent.btn_info]) unused.Owner.SetActive(false);
    }

    public void Hide() => btnCalendar.Owner.SetActive(false);

    /// <summary>The round's fixtures lie between the match and the career's hub.</summary>
    private void Quit(RegionalLeague career, CupMatchBase match)
    {
        agent.CloseWindow();
        ViewManager.Instance.OpenWindow<Win_MatchResults>(WindowID.Win_MatchResults)?.Fill(match)
            .SetNextAction(() => Win_Prematch.Open(match, closeOther: false))
            .SetBackAction(() => career.Controller.OpenSeasonMainView(match));
    }
}
